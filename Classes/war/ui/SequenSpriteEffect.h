#pragma once

#include "Classes/utils/render/CCSequenSprite.h"
#include "Classes/war/ui/WarEffect.h"

/// A few frames at a point: blood, sparks, a magic hit.
class SequenSpriteEffect : public WarEffect, private EntityListener {
public:
    static constexpr float kFrameTime = 0.06f;

    SequenSpriteEffect(WarEffectManager& manager, Id kind);

    /// Plays once or, with a target, until that finishes. It becomes the target's listener.
    void start(engine::Point at, bool flip, const SequenceImageData& frames, Entity* target);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;
    void onTargetFinish() override { finish(); }

    engine::Ref<CCSequenSprite> m_sprite;
    Entity* m_target = nullptr;
};
