#pragma once

#include "Classes/ui/slots/MyItemUI.h"

/// A slot of the store.
class StoreItemUI : public MyItemUI {
public:
    [[nodiscard]] static StoreItemUI* create(MyItemUIGroupBase* group) {
        return engine::make<StoreItemUI>(group);
    }
    bool init(MyItemUIGroupBase* group) override;

    /// Locks what is above the player's level, and darkens what is sold out.
    void showAvailability();
    [[nodiscard]] engine::Node* getSoldOutSprite() const { return m_soldOut; }

    /// Only skills run out: the hero learns each once.
    [[nodiscard]] static bool isSoldOut(const BattleItem& ware);

private:
    [[nodiscard]] MyItemUIEx* createItemUIEx() override;

    engine::Node* m_soldOut = nullptr;
};
