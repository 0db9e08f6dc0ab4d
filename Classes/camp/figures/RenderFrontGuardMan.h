#pragma once

#include "Classes/camp/figures/RenderUnitOut.h"

/// The pikeman who trains at the dummy. After ten seconds he makes four walks in "patrol_layout", and
/// returns.
class RenderFrontGuardMan : public RenderUnitOut {
public:
    /// He is seen at once.
    bool init(CampForeground* foreground);

    void showAttack() override;
    void onKeyPoint(const std::string& state) override;
    void onOver(const std::string& state) override;

    [[nodiscard]] engine::Point getAttackLocation() const { return m_attackLocation; }

private:
    void toNextPatrol() override;
    void toNextState() override;

    engine::Rect m_range;
    engine::Point m_attackLocation;
    int m_patrolCount = 0;  // walks begun since his last training
};
