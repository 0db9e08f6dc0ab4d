#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <memory>

class ActivityData;

/// The title of an event's notice, with a badge until it has been read.
class ActivityItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "activity_board";

    bool init();
    void setData(const std::shared_ptr<const ActivityData>& activity);
    void setSelected(bool selected);

private:
    MyLabel* m_name = nullptr;
    engine::Node* m_selectedBack = nullptr;
    engine::Node* m_plainBack = nullptr;
};
