#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// One pack of the top-up: its diamonds, its bonus and its price.
class StoreDiamondBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "diamond_board";

    [[nodiscard]] static StoreDiamondBoard* create() { return engine::make<StoreDiamondBoard>(); }
    bool init();
    /// By the pack's index in `VoxPaymentManager`. Once for each board.
    void setData(int index);
    void setSelected(bool selected) { m_frame->setVisible(selected); }

    /// Has the platform sell the pack by one of the ways to pay. Does nothing for a way that there is not.
    static void pay(int index, int way = 0);

private:
    engine::Node* m_frame = nullptr;
};
