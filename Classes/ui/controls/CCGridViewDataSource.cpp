/*
 * Answers a table's questions about rows with a grid's answers about cells. A row is either
 * dequeued or built by createRow, which makes the cells and their content; both kinds then pass
 * through updateGridViewCellAtIndex. Data therefore belongs in that update, since createCellView
 * is not called again for a reused row.
 */
#include "Classes/ui/controls/CCGridViewDataSource.h"

#include "Classes/ui/controls/CCGridView.h"
#include "Classes/ui/UIHelper.h"

namespace {

constexpr int kCellTag = 100;

}  // namespace

void CCGridViewCell::setContent(engine::Node* content) {
    // m_content already holds the new node, so passing the same one again removes it and adds it
    // back without losing it.
    removeChild(std::exchange(m_content, content));
    if (!content) return;
    setContentSize(content->getContentSize());
    addChild(content);
}

CCGridViewCell* CCGridViewDataSource::gridViewCellAtIndex(CCGridView* /*grid*/, unsigned index,
                                                          unsigned column) {
    auto* cell = engine::make<CCGridViewCell>();
    cell->setContent(createCellView(index, column));
    if (engine::Node* content = cell->getContent()) updateCellViewPosition(content, index, column);
    return cell;
}

void CCGridViewDataSource::updateCellViewPosition(engine::Node* content, unsigned /*index*/,
                                                  unsigned /*column*/) {
    UIHelper::setNodeToCenter(content->getParent(), content);
}

engine::Size CCGridViewDataSource::tableCellSizeForIndex(engine::TableView* table, unsigned row) {
    // The cast requires that only a CCGridView uses this source.
    return rowSizeForGridViewIndex(static_cast<CCGridView*>(table), row);
}

unsigned CCGridViewDataSource::numberOfCellsInTableView(engine::TableView* /*table*/) {
    return numberOfRowsInGridView();
}

engine::TableCell* CCGridViewDataSource::tableCellAtIndex(engine::TableView* table, unsigned row) {
    auto* grid = static_cast<CCGridView*>(table);
    engine::TableCell* cells = m_reused ? grid->dequeueCell() : nullptr;
    if (!cells) cells = createRow(grid, row);
    unsigned index = row * numberOfColumnsInGridView();
    for (const engine::Ref<engine::Node>& child : cells->getChildren()) {
        if (auto* cell = dynamic_cast<CCGridViewCell*>(child.get()))
            updateGridViewCellAtIndex(grid, cell, index);
        // Children that are no grid cells count too, so position and index stay in step.
        ++index;
    }
    return cells;
}

engine::TableCell* CCGridViewDataSource::createRow(CCGridView* grid, unsigned row) {
    auto* cells = engine::make<engine::TableCell>();
    const unsigned columns = numberOfColumnsInGridView();
    // In a row 330 wide, three cells of 80 leave 90 free. With the margin that is 3 gaps of 30 and
    // cells at 15, 125 and 235; without it, 2 gaps of 45 and cells at 0, 125 and 250.
    const unsigned gaps = m_leftMargin ? columns : columns - 1;
    float width = 0;
    float gap = 0;
    for (unsigned column = 0; column < columns; ++column) {
        CCGridViewCell* cell = gridViewCellAtIndex(grid, row * columns + column, column);
        // The first cell's width stands for all in the row.
        if (column == 0) {
            width = cell->getContentSize().width;
            const float free = rowSizeForGridViewIndex(grid, row).width - static_cast<float>(columns) * width;
            gap = gaps > 0 ? free / static_cast<float>(gaps) : 0;
        }
        const float x = (width + gap) * static_cast<float>(column) + (m_leftMargin ? gap / 2 : 0);
        cell->setPosition({x, static_cast<float>(m_offsetY)});
        cells->addChild(cell, 0, kCellTag);
    }
    return cells;
}
