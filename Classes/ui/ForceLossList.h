#pragma once

#include "Classes/configs/TypeCountData.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class ClassAvatar;
class MyLabel;

/// A kind of soldier, and how many of them have fallen.
class ForceLossItem : public MyWidgetLayer {
public:
    [[nodiscard]] static ForceLossItem* create() { return engine::make<ForceLossItem>(); }
    bool init();

    void setData(const ClassType_CountData& loss);

private:
    ClassAvatar* m_avatar = nullptr;
    MyLabel* m_count = nullptr;
};

/// The losses of a fight, side by side in a strip that is one portrait high.
class ForceLossList : public ListOf<ForceLossItem, ClassType_CountData> {
public:
    [[nodiscard]] static ForceLossList* create(float width) { return engine::make<ForceLossList>(width); }
    bool init(float width);

    /// With `setUpdateSizeByContentEnabled`, losses that need less than its width stand still in the middle
    /// of its parent.
    void setData(std::vector<ClassType_CountData> losses);
    [[nodiscard]] engine::Size getSize() const { return getViewSize(); }

private:
    float m_fullWidth = 0;
};
