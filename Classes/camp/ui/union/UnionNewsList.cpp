/*
 * Gives each piece of news a row height measured beforehand.
 */
#include "Classes/camp/ui/union/UnionNewsList.h"

namespace {

constexpr float kPitch = 1.1f;

}  // namespace

bool UnionNewsList::init(engine::Size size) {
    return ListOf::init(size, {.layout = UnionNewsItem::kLayout, .pitch = kPitch});
}

void UnionNewsList::setData(const AlliaEventsData& events) {
    // The heights must be complete, and in the order of the events, before `updateData` puts the
    // rows in, since the grid asks for them by row number.
    m_heights.clear();
    for (const auto& event : events.getItems())
        m_heights.push_back(UnionNewsItem::getItemSize(*event).height);
    updateData({events.getItems().begin(), events.getItems().end()});
}

engine::Size UnionNewsList::rowSizeForGridViewIndex(CCGridView* grid, unsigned row) {
    const engine::Size plain = rowSizeForGridView(grid);
    // A measured height of 70 gives a row of 77; a row without a measurement gets the plain size.
    return row < m_heights.size() ? engine::Size{plain.width, m_heights[row] * kPitch} : plain;
}
