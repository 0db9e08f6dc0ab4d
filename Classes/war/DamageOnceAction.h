#pragma once

#include "Classes/war/SkillAction.h"

class AbilityType;

/// A hit: whether it lands, how hard, and what follows from it.
///
/// The order of the steps is that of the draws from the battle's generator, which replays depend on.
class DamageOnceAction : public OneTimeSkillAction {
public:
    /// `kind` is one of `SkillActionManager::DamageKind`.
    void start(Unit* source, Unit* target, float damage, int kind, float delay, int effect);

protected:
    using OneTimeSkillAction::start;
    void doAction() override;

private:
    /// Immune, blocked or dodged; the target's listener is told which.
    bool isAverted();
    void startHitEffects(bool critical);
    void startSuspend(AbilityType* ability, bool critical);

    float m_damage = 0;
    int m_kind = 0;
};
