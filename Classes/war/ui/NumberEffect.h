#pragma once

#include "Classes/ui/controls/MyNumber.h"
#include "Classes/war/ui/WarEffect.h"

/// A number that fades away in a second of the battle's time.
class NumberEffect : public WarEffect {
public:
    NumberEffect(WarEffectManager& manager, Id kind);

    void start(engine::Point at, int value);
    void update(float dt) override;
    void finish() override;

private:
    using WarEffect::start;

    engine::Ref<MyNumber> m_number;
    float m_left = 0;  ///< seconds
};
