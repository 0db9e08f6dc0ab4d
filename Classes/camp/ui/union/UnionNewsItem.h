#pragma once

#include "Classes/data/AlliaEventsData.h"
#include "Classes/ui/MyWidgetLayer.h"

/// One thing that has happened in the union, as a sentence. The row is as high as that needs.
class UnionNewsItem : public MyWidgetLayer {
public:
    using EventItem = AlliaEventsData::EventItem;
    static constexpr char kLayout[] = "news_item";
    static constexpr float _fontSize = 20;

    /// Empty when the event lacks what its sentence is about.
    [[nodiscard]] static std::string getItemString(const EventItem& event);
    /// Sets the sentence to measure it: keep the result.
    [[nodiscard]] static engine::Size getItemSize(const EventItem& event);

    bool init();
    void setdata(const EventItem& event);

private:
    engine::NineSlice* m_back = nullptr;
    MyLabel* m_sentence = nullptr;
};
