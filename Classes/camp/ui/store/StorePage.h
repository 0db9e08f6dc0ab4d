#pragma once

#include "Classes/camp/ui/store/StoreUIBoard.h"
#include "Classes/camp/ui/store/StoreUIGroup.h"

/// A page of the store: the wares, and beside them the board on which one is bought.
class StorePage : public MyWidgetLayer {
public:
    static constexpr int kColumns = 3;

    [[nodiscard]] StoreUIGroup* getGrid() const { return m_grid; }
    [[nodiscard]] StoreUIBoard* getUIBoard() const { return m_board; }

protected:
    /// The grid has at least so many rows.
    bool init(int rows, bool sellsSkills);

private:
    StoreUIGroup* m_grid = nullptr;
    StoreUIBoard* m_board = nullptr;
};
