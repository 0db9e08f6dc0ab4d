#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <memory>

class CallingUnitExData;
class ClassAvatar;

/// One class in the queue: how many are ordered, and how many more or fewer the player wants.
class WarriorCalling : public MyWidgetLayer {
public:
    /// The first of the queue is larger, and shows how far its next soldier is.
    bool init(bool isFirst);
    void setData(std::shared_ptr<const CallingUnitExData> units);

    void update(float seconds) override;

private:
    void showCounts(int ordered, int change);

    std::shared_ptr<const CallingUnitExData> m_units;
    ClassAvatar* m_avatar = nullptr;
    engine::Node* m_shade = nullptr;  // null in all but the first
};
