#pragma once

#include "Classes/ui/controls/CCGridViewDataSource.h"

/// Told of fingers on the cells of a grid. Not owned, see `engine::Delegate`.
class CCGridViewDelegate : public engine::TableViewDelegate {
public:
    /// False: it hears no more of this finger.
    virtual bool gridViewCellTouchBegan(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                        int /*index*/) {
        return true;
    }
    /// These three come with the cell and the index that the finger landed on, however far it has gone; a
    /// reused cell may show something else by then.
    virtual void gridViewCellTouchMoved(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                        int /*index*/) {}
    virtual void gridViewCellTouchEnded(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                        int /*index*/) {}
    virtual void gridViewCellTouchCancelled(CCGridView*, CCGridViewCell*, engine::Touch*, engine::Event*,
                                            int /*index*/) {}
};

/// A table whose rows hold equal cells side by side. Most screens want `ListOf`, which is its own data
/// source and delegate.
///
/// Vertical and filled from the top unless told otherwise; it shows its rows after `reloadData`. In a
/// horizontal grid the rows stand side by side.
class CCGridView : public engine::TableView {
public:
    bool init(CCGridViewDataSource* source, engine::Size viewSize, engine::Node* container = nullptr);

    void setDelegate(CCGridViewDelegate* delegate);

    /// `reloadData` that stays as far from the start as it was.
    void reloadInPlace();
    /// Shows the cell's row first, or the grid's end where that comes sooner.
    virtual void goToIndex(int index);
    /// Null while its row is not in view.
    [[nodiscard]] CCGridViewCell* gridCellAtIndex(unsigned index) const;

    /// Off, it takes no fingers at all.
    void setScrollEnabled(bool enabled) { m_scrollEnabled = enabled; }
    [[nodiscard]] bool getScrollEnabled() const { return m_scrollEnabled; }
    /// False keeps the grid still while a finger that landed on the cell moves.
    virtual bool gridViewMoveEnabled(CCGridViewCell* /*cell*/) { return true; }
    /// A wish to the subclass: be no larger than the content.
    void setUpdateSizeByContentEnabled(bool enabled) { m_updateSizeByContent = enabled; }
    [[nodiscard]] bool getUpdateSizeByContentEnabled() const { return m_updateSizeByContent; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    struct Press {
        engine::Ref<engine::Touch> finger;
        engine::Ref<CCGridViewCell> cell;
        int index = -1;
    };

    [[nodiscard]] unsigned countColumns() const;
    /// Without a cell when the finger is on none.
    [[nodiscard]] Press pressOf(engine::Touch* touch) const;
    /// Ends the press when it is this finger's.
    [[nodiscard]] Press takePress(const engine::Touch* touch);

    engine::Delegate<CCGridViewDataSource> m_gridSource;
    engine::Delegate<CCGridViewDelegate> m_gridDelegate;
    Press m_press;  // only one that the delegate has accepted
    bool m_scrollEnabled = true;
    bool m_updateSizeByContent = false;
};
