#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <array>

/// The score of a fight: three places, of which the first so many hold a mark.
class PumkinScore : public MyWidgetLayer {
public:
    [[nodiscard]] static PumkinScore* create(int score) { return engine::make<PumkinScore>(score); }
    bool init(int score);

    /// From 0 to 3.
    void setScore(int score);

private:
    std::array<engine::Node*, 3> m_marks{};
};
