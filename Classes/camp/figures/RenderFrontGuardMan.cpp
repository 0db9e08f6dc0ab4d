/*
 * Alternates between blows at the dummy and a round of walks, with `m_patrolCount` telling the two
 * apart. `onOver` ends the training and begins the first walk; each later call of `toNextPatrol`
 * raises the count until it sends him back, and `toNextState` then starts the blows again. Other
 * parts of the camp learn of hits and of the end of training through events.
 */
#include "Classes/camp/figures/RenderFrontGuardMan.h"

#include "Classes/camp/CampForeground.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/UnitConfig.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/MyProtocal.h"

namespace {

constexpr float kReach = 80;
constexpr float kTrainingSeconds = 10;
constexpr int kWalks = 4;

}  // namespace

bool RenderFrontGuardMan::init(CampForeground* foreground) {
    ClassType* type = &ClassType::pikeman_none;
    if (!RenderUnitOut::init(foreground, type)) return false;
    const UnitConfig* config = BattleConfigs::sharedConfigs()->getUnitConfig(type->toUnitType());
    if (config && !config->attackTimings.empty())
        getUnit()->setKeyPointTime(static_cast<float>(config->attackTimings.front()));
    getUnit()->setKeyPointEnabled(true);

    m_range = foreground->widget("patrol_layout")->getBoundingBox();
    const engine::Rect dummy = foreground->widget("attackwood")->getBoundingBox();
    // He stands to the right of the dummy, level with its foot: if it spans 100 to 160, its middle
    // is 130 and he stands at 210. `showAttack` therefore turns him to the left.
    m_attackLocation = {dummy.midX() + kReach, dummy.minY()};
    // Must follow the line above, since the place is his whole path and he begins to strike there
    // at once.
    appear(kAttacker, {m_attackLocation});
    return true;
}

void RenderFrontGuardMan::showAttack() {
    play(CampUnit::kAttack);
    getUnit()->updateOrientation(true);
}

void RenderFrontGuardMan::onKeyPoint(const std::string& state) {
    if (state == CampUnit::kAttack) EventUtil::postEvent(MyProtocal::kAttackWood);
}

void RenderFrontGuardMan::onOver(const std::string& state) {
    RenderUnitOut::onOver(state);
    // Tested only where an attack animation ends, so a blow is not cut short and training may run
    // somewhat over ten seconds.
    if (state != CampUnit::kAttack || getUnit()->getCurStateTotalDuration() <= kTrainingSeconds) return;
    EventUtil::postEvent(MyProtocal::kStopAttackingWood);
    showPatrol();
}

void RenderFrontGuardMan::toNextPatrol() {
    // Calls 1 to 4 are free walks, and the fifth goes back. If that one is blocked, the next call
    // counts 6, is set to 4 and walks freely, and the call after it counts 5 and tries again.
    if (++m_patrolCount == kWalks + 1) return walkTo(m_attackLocation);
    // Somebody bars his way back, and may wait for him to go: he makes one more walk before he tries again.
    if (m_patrolCount > kWalks) m_patrolCount = kWalks;
    walkTo({randomFloat(m_range.minX(), m_range.maxX()), randomFloat(m_range.minY(), m_range.maxY())});
}

void RenderFrontGuardMan::toNextState() {
    // A count of 5 here means that he has arrived at the dummy.
    if (m_patrolCount <= kWalks) return showStand();
    m_patrolCount = 0;
    showAttack();
}
