#pragma once

#include "Classes/war/UnitListener.h"

class RenderUnit;
class WarEffectManager;

/// Turns what happens to a unit into its view's animations, and into effects and sounds.
class RenderUnitListener : public UnitListener {
public:
    /// The view owns it.
    explicit RenderUnitListener(RenderUnit& view) : m_view(view) {}

    [[nodiscard]] RenderUnit* getRenderUnit() const { return &m_view; }

    void onStartFight() override {}
    void onStateChange(Unit::State now, Unit::State before) override;
    void onDoAttack() override;
    void onDamage(Unit* attacker, int amount, bool critical) override;
    void onHealth(int amount) override;
    void onWeakenSuspend() override;
    void onAddEffect(int effectId, Entity* cause) override;
    std::pair<float, float> getUnitEffectPoint(Unit* attacker) override;

private:
    void onSuspended();
    void onDead();
    void showNumber(int value, bool critical);
    [[nodiscard]] WarEffectManager& effects() const;

    RenderUnit& m_view;
};
