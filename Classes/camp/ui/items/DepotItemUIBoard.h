#pragma once

#include "Classes/camp/ui/items/CoveringBoard.h"

/// The board of a piece of equipment: one in the bag is put on or sold, a worn one taken off.
class DepotItemUIBoard : public CoveringBoard {
public:
    bool init(engine::Node* outline);
    [[nodiscard]] RectTextButton* getLoadBtn() const { return m_load; }

private:
    void showButtons(MyItemUIEx& action) override;

    RectTextButton* m_load = nullptr;
    RectTextButton* m_unload = nullptr;
    RectTextButton* m_sell = nullptr;
};
