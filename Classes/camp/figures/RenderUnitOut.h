#pragma once

#include "Classes/camp/figures/RenderCampUnit.h"

class CampForeground;

/// A figure on the camp's open ground. It stops before it would run into a building or another figure.
///
/// It is not seen before `appear`. `UnitOutManager` holds and updates it.
class RenderUnitOut : public RenderCampUnit {
public:
    enum UnitOutType {
        kFreeWalker = 0,  ///< strolls about once its path has ended
        kPathWalker = 1,  ///< leaves the camp then
        kAttacker = 2,
    };

    bool init(CampForeground* foreground, ClassType* type);
    /// Puts it on the first place of the path, which must have one.
    void appear(UnitOutType type, std::vector<engine::Point> path);
    [[nodiscard]] bool getIsInited() const { return !m_path.empty(); }
    [[nodiscard]] UnitOutType getUnitOutType() const { return m_type; }

    [[nodiscard]] engine::Size getSize() const;
    /// The ground that it takes.
    [[nodiscard]] engine::Size getCoverSize() const;
    [[nodiscard]] engine::Rect getCoverAt(engine::Point feet) const;

    void update(float seconds) override;
    void onOver(const std::string& state) override;
    void showClick() override;
    virtual void showAttack() {}

    /// For a point of the world. Only heroes can be touched.
    [[nodiscard]] virtual bool hitTest(engine::Point /*point*/) const { return false; }
    virtual void onClick() {}

protected:
    void toNextState() override;
    void toNextPatrol() override;
    /// It leaves a stand only where that animation ends.
    void updateStandState() override {}
    [[nodiscard]] CampForeground* getForeground() const { return m_foreground; }

private:
    void standOrPatrol();
    [[nodiscard]] bool isStepBlocked(engine::Point from, engine::Point to) const;

    CampForeground* m_foreground = nullptr;
    std::vector<engine::Point> m_path;
    std::size_t m_pathIndex = 1;  // of the point to which he walks next
    UnitOutType m_type = kFreeWalker;
};
