/*
 * Plays a row of frames at a point, once or in a loop while a target lasts. start puts the sprite
 * among the manager's nodes and listens to the target; finish undoes both, whether update found
 * the sprite stopped or the target ended.
 */
#include "Classes/war/ui/SequenSpriteEffect.h"

#include "Classes/war/ui/WarEffectManager.h"

SequenSpriteEffect::SequenSpriteEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_sprite(engine::make<CCSequenSprite>()) {
    m_sprite->setChangeTime(kFrameTime);
}

void SequenSpriteEffect::start(engine::Point at, bool flip, const SequenceImageData& frames, Entity* target) {
    WarEffect::start();
    m_target = target;
    if (target) target->listener = this;
    m_sprite->setImageData(frames);
    m_sprite->setLoop(target != nullptr);
    m_sprite->active(true);
    m_sprite->setPosition(at);
    m_sprite->setFlipX(flip);
    m_effects.addSpriteNode(m_sprite);
}

void SequenSpriteEffect::update(float dt) {
    if (!m_sprite->isPlaying()) return finish();
    m_sprite->update(dt);
}

void SequenSpriteEffect::finish() {
    WarEffect::finish();
    // Forgets the target before anything else could ask for it, so a second finish does not touch
    // an entity that may be gone.
    if (Entity* target = std::exchange(m_target, nullptr)) target->listener = nullptr;
    m_sprite->removeFromParent();
}
