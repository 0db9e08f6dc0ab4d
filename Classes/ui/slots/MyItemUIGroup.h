#pragma once

#include "Classes/data/BattleItem.h"
#include "Classes/ui/controls/CCGridView.h"
#include "Classes/ui/slots/MyItemUIGroupBase.h"

/// A scrolling grid of slots. A touch on an item focuses it and shows the board; one on an empty slot clears
/// the focus and the board.
///
///     class PropGrid : public MyItemUIGroup {
///         void updateData() override { setData(finance().getAllProps(), true); }
///     };
///
/// Slots are reused while it scrolls. The focus belongs to an item, and stays with it through new data.
class MyItemUIGroup : public CCGridView,
                      public CCGridViewDelegate,
                      public CCGridViewDataSource,
                      public MyItemUIGroupBase {
public:
    /// It has at least so many rows, and more when the items need them.
    bool init(engine::Size viewSize, int rows, int columns);

    /// Stays where it is scrolled to, with the focus on the same item. With `copy` the group has items of its
    /// own, whose counts a screen may change without touching the bag.
    virtual void setData(std::shared_ptr<BattleItems> items, bool copy);
    void reloadUIData() override;
    [[nodiscard]] const BattleItems& getItems() const { return *m_items; }
    [[nodiscard]] int getDataSize() const override { return static_cast<int>(m_items->size()); }
    /// Null while it is not in view.
    [[nodiscard]] MyItemUI* slotAt(int index) const;

    /// Whether the first item gets the focus that is expected. Off at first.
    void setFocusesFirst(bool focuses) { m_focusesFirst = focuses; }
    void setActiveUI(MyItemUI* slot) override;
    /// Scrolls there when the slot is not in view.
    void setActiveUIByIndex(int index) override;
    void unFocusAll() override;
    /// -1 for none.
    [[nodiscard]] int getActiveIndex() const { return m_activeIndex; }

    unsigned numberOfRowsInGridView() override;
    unsigned numberOfColumnsInGridView() override { return static_cast<unsigned>(m_columns); }
    engine::Size rowSizeForGridView(CCGridView* /*grid*/) override { return m_rowSize; }
    /// Override it for another class of slot.
    engine::Node* createCellView(unsigned index, unsigned column) override;
    void updateGridViewCellAtIndex(CCGridView* grid, CCGridViewCell* cell, unsigned index) override;
    bool gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                engine::Event* event, int index) override;

protected:
    /// For locks and other marks: the slot has just got its item, or none, and is not focused yet.
    virtual void decorate(MyItemUI& /*slot*/) {}

private:
    /// The focus goes where its item is among these, or away with it. The board is told of that.
    void followFocus(const BattleItems& items);

    std::shared_ptr<BattleItems> m_items = std::make_shared<BattleItems>();
    engine::Size m_rowSize;
    int m_leastRows = 0;
    int m_columns = 1;
    int m_activeIndex = -1;
    bool m_focusesFirst = false;
};
