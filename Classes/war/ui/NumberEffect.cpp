/*
 * Shows one number and lowers its opacity with the time left. The same label serves each run:
 * `start` resets and attaches it, `finish` takes it off.
 */
#include "Classes/war/ui/NumberEffect.h"

#include "Classes/war/ui/WarEffectManager.h"

NumberEffect::NumberEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_number(MyNumber::create(0, 24)) {}

void NumberEffect::start(engine::Point at, int value) {
    WarEffect::start();
    m_left = 1;
    m_number->setNumber(value);
    m_number->setPosition(at);
    m_number->setOpacity(255);
    // `m_number` holds a reference, so the label outlives its removal in `finish`.
    m_effects.addChild(m_number, WarEffectManager::kNumbersZ);
}

void NumberEffect::update(float dt) {
    m_left -= dt;
    // Tested before the opacity is set, which would otherwise turn negative. With 0.5 seconds left
    // it is 127.
    if (m_left <= 0) return finish();
    m_number->setOpacity(static_cast<int>(255 * m_left));
}

void NumberEffect::finish() {
    WarEffect::finish();
    m_number->removeFromParent();
}
