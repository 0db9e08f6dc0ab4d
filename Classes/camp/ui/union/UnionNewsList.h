#pragma once

#include "Classes/camp/ui/union/UnionNewsItem.h"
#include "Classes/ui/controls/ListOf.h"

/// The union's news, each in a row of its own height.
class UnionNewsList : public ListOf<UnionNewsItem, std::shared_ptr<AlliaEventsData::EventItem>> {
public:
    [[nodiscard]] static UnionNewsList* create(engine::Size size) {
        return engine::make<UnionNewsList>(size);
    }
    bool init(engine::Size size);

    /// Measures each event once, and stays where it is scrolled to.
    void setData(const AlliaEventsData& events);

    engine::Size rowSizeForGridViewIndex(CCGridView* grid, unsigned row) override;

private:
    void fill(UnionNewsItem& row, const std::shared_ptr<AlliaEventsData::EventItem>& event) override {
        row.setdata(*event);
    }

    std::vector<float> m_heights;
};
