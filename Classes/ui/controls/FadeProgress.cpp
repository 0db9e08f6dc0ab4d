/*
 * Shows a loss as a margin behind the value and melts it away. `setValue` adds the loss to the
 * margin and starts one `MarginFadeBy` for just that amount; each action then takes its own share
 * from the margin that all of them have in common.
 */
#include "Classes/ui/controls/FadeProgress.h"

#include "engine/actions/Flow.h"
#include "engine/base/Log.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr float kMeltTime = 0.8f;  // seconds
constexpr float kMeltEase = 10;    // it lingers, then goes at once
constexpr float kTrace = 1e-5f;    // of the maximum: what rounding leaves of a melted margin

}  // namespace

FadeProgress* FadeProgress::addToParent(engine::Node* parent, const ImageData& front, const ImageData& back,
                                        float max, bool labelValueVisible, bool clipAndFlip) {
    auto* bar = engine::make<FadeProgress>(parent->getContentSize(), front, &back, max, labelValueVisible,
                                           clipAndFlip);
    bar->setLabelMarginVisible(false);
    parent->addChild(bar);
    return bar;
}

void FadeProgress::setValue(float value) {
    if (value == getCur()) {
        // A bar that is set to 0 while already at 0 must still be hidden.
        if (value <= 0) setVisible(false);
        return;
    }
    // From 80 to 50 the margin grows by 30; a rise adds nothing and leaves a margin that is still
    // melting.
    const float lost = std::max(0.0f, getCur() - value);
    MultiProgress::setValue(value, getMargin() + lost);
    if (lost > 0) {
        runAction(engine::make<engine::Ease>(MarginFadeBy::create(kMeltTime, lost), engine::Ease::Curve::In,
                                             kMeltEase));
    }
    setVisible(value > 0);
}

void FadeProgress::adjustChilds() {
    // Unlike in the base, the value does not include the margin: at 50 with a margin of 30 the
    // front ends at 50 and the back at 80.
    const float whole = std::trunc(getCur());
    show(whole, whole + getMargin());
}

MarginFadeBy* MarginFadeBy::create(float seconds, float amount) {
    return engine::make<MarginFadeBy>(seconds, amount);
}

bool MarginFadeBy::init(float seconds, float amount) {
    setDuration(seconds);
    m_amount = amount;
    return true;
}

engine::Action* MarginFadeBy::clone() const {
    return create(getDuration(), m_amount);
}

void MarginFadeBy::startWithTarget(engine::Node* target) {
    Action::startWithTarget(target);
    m_lastTime = 0;
    m_bar = dynamic_cast<FadeProgress*>(target);
    if (!m_bar) engine::Log::assertion("the target is no FadeProgress", __FILE__, __func__, __LINE__);
}

void MarginFadeBy::update(float t) {
    if (!m_bar) return;
    // Takes only the share since the last update, so that actions side by side add up: with an
    // amount of 30, going from 0.5 to 0.6 takes 3.
    const float left = m_bar->getMargin() - (t - std::exchange(m_lastTime, t)) * m_amount;
    m_bar->setMargin(left > kTrace * m_bar->getMax() ? left : 0);
}
