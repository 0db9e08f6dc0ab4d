#pragma once

#include "Classes/ui/slots/ItemDetailBoard.h"

class RewardPair;

/// Describes the focused ware of the store, names its price and sells it.
class StoreUIBoard : public ItemDetailBoard {
public:
    [[nodiscard]] static StoreUIBoard* create(bool sellsSkills) {
        return engine::make<StoreUIBoard>(sellsSkills);
    }
    bool init(bool sellsSkills);

    /// The button that buys; hidden while the ware cannot be had.
    [[nodiscard]] RectTextButton* getSellBtn() const { return m_buy; }

private:
    void showButtons(MyItemUIEx& action) override;
    void showPrice(const Price& price);

    RectTextButton* m_buy = nullptr;
    MyLabel* m_bought = nullptr;
    RewardPair* m_price = nullptr;
};
