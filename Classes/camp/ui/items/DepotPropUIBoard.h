#pragma once

#include "Classes/ui/slots/ItemDetailBoard.h"

/// The board of a prop or a material, which is used or sold. A tap on the picture of a material or a skill
/// book tells where more of it is found.
class DepotPropUIBoard : public ItemDetailBoard {
public:
    bool init();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void showButtons(MyItemUIEx& action) override;
    [[nodiscard]] bool isOnIcon(const engine::Touch& touch);

    RectTextButton* m_use = nullptr;
    RectTextButton* m_sell = nullptr;
};
