#pragma once

#include "Classes/war/BattleEntity.h"
#include "Classes/war/SpellEffect.h"

/// A spell from its cast until it takes effect, once.
class SpellEntity : public BattleEntity {
public:
    SpellEntity(SpellCast cast, const SpellEffect& effect) : m_cast(std::move(cast)), m_effect(effect) {}

    void update(float dt) override;

private:
    SpellCast m_cast;
    const SpellEffect& m_effect;
    float m_elapsed = 0;
    bool m_started = false;
};
