#pragma once

#include "Classes/utils/TouchAble.h"
#include "Classes/utils/TrickBezier.h"
#include "Classes/war/PickItem.h"
#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

class RedBluePickItem;
class WarTrail;

/// A potion on the field. It fades while it lies there; a tap asks the battle for it, and once that has given
/// it, it flies to the left hero, bursts and posts `Msg_PickItem`.
class RedBluePickEffect : public WarEffect,
                          public TouchAble,
                          private PickItemListener,
                          private EntityListener {
public:
    RedBluePickEffect(WarEffectManager& manager, Id kind);
    ~RedBluePickEffect() override;

    void start(RedBluePickItem& item);
    void update(float dt) override;
    void finish() override;
    void touchDown(const engine::Point& point) override;

private:
    enum Phase { kLying, kFlying, kHit };

    using WarEffect::start;
    void onItemExecuted() override { toFlyToTarget(); }
    void onTargetFinish() override { finish(); }
    void forgetItem();
    void toFlyToTarget();
    void toHitTarget();
    [[nodiscard]] engine::Point getHeroPoint() const;

    WarFigure m_ball;
    engine::Ref<WarTrail> m_trail;
    TrickBezier m_flight;
    Phase m_phase = kLying;
    RedBluePickItem* m_item = nullptr;  ///< while it lies: the battle is done with it before the burst
};
