#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

#include <optional>

class CCSequenSprite;
class Thrown;
class WarTrail;

/// Follows a projectile of the battle and shows its hit. A new one is an id and a look, listed in `kLooks`.
///
/// It is the projectile's listener: within one frame that may hit and fly again as another's shot.
class ThrownEffect : public WarEffect, private EntityListener {
public:
    struct Look;

    /// The effect for a projectile; none when such a one is not drawn.
    [[nodiscard]] static std::optional<Id> getId(const Thrown& thrown, int spellId);

    ThrownEffect(WarEffectManager& manager, Id kind);
    ~ThrownEffect() override;

    void start(Thrown& thrown);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;

    void showSprite();
    void updatePosition();
    void onTargetFinish() override;
    void hitTarget(engine::Point at, bool isTargetOnLeft);

    const Look& m_look;
    Thrown* m_thrown = nullptr;
    // Each only where the look has one
    engine::Ref<CCSequenSprite> m_sprite;
    std::optional<WarFigure> m_figure;
    engine::Ref<WarTrail> m_trail;
};
