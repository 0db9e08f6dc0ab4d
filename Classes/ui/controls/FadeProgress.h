#pragma once

#include "Classes/ui/controls/MultiProgress.h"
#include "engine/actions/Action.h"

/// A bar of health: what is lost stays behind the value for a moment and melts away. Hidden once it is set
/// to 0 or less.
class FadeProgress : public MultiProgress {
public:
    static FadeProgress* addToParent(engine::Node* parent, const ImageData& front, const ImageData& back,
                                     float max, bool labelValueVisible = false, bool clipAndFlip = false);

    void setValue(float value);

protected:
    void adjustChilds() override;
};

/// Takes an amount from the margin of a `FadeProgress`, little by little. Several may run side by side.
class MarginFadeBy : public engine::Action {
public:
    [[nodiscard]] static MarginFadeBy* create(float seconds, float amount);
    bool init(float seconds, float amount);

    [[nodiscard]] Action* clone() const override;
    void startWithTarget(engine::Node* target) override;
    void update(float t) override;

private:
    FadeProgress* m_bar = nullptr;
    float m_amount = 0;
    float m_lastTime = 0;
};
