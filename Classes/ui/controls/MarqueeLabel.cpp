/*
 * Slides a label to and fro inside a clipped box when its text is too wide. `updateScrollEnabled`
 * measures the text and decides whether to clip and scroll, and `toMoveFinish` relies on that
 * decision, so it has to run afterwards. A new text goes through the same two steps, the second
 * after a short delay.
 */
#include "Classes/ui/controls/MarqueeLabel.h"

#include "Classes/ui/controls/MyLabel.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

namespace {

constexpr float kSlideTime = 10;  // seconds from one end to the other
constexpr float kRestartDelay = 0.1f;

}  // namespace

MarqueeLabel* MarqueeLabel::create(const std::string& text, float width, float fontSize, bool bitmapFont) {
    return engine::make<MarqueeLabel>(text, width, fontSize, bitmapFont);
}

bool MarqueeLabel::init(const std::string& text, float width, float fontSize, bool bitmapFont) {
    setCascadeOpacity(true);
    setContentSize({width, 0});
    m_label = MyLabel::create(text, fontSize, bitmapFont);
    m_label->setAnchorPoint({});
    addChild(m_label);
    updateScrollEnabled();
    toMoveFinish();
    return true;
}

void MarqueeLabel::setString(const std::string& text) {
    // The old slide repeats forever towards an end measured for the old text, and would go on
    // moving the new one.
    m_label->stopAllActions();
    m_label->setPosition({});
    m_label->setString(text);
    updateScrollEnabled();
    // Drops a start still waiting from an earlier call, so the delay counts from the latest text.
    unschedule(&MarqueeLabel::toScheduleMoveFinish);
    scheduleOnce(&MarqueeLabel::toScheduleMoveFinish, kRestartDelay);
}

void MarqueeLabel::updateScrollEnabled() {
    const engine::Size text = m_label->getRealSize();
    // The width stays as given; only the height follows the text.
    setContentSize({getContentSize().width, text.height});
    m_scrolling = text.width > getContentSize().width;
    setClipAble(m_scrolling);
}

void MarqueeLabel::toMoveFinish() {
    using namespace engine;
    if (!m_scrolling) return;
    // Negative, as the text is wider than the box: 320 in 200 gives -120, which brings the right
    // ends together.
    const Point end{getContentSize().width - m_label->getRealSize().width, 0};
    m_label->runAction(
        make<Forever>(make<Sequence>(make<MoveTo>(kSlideTime, end), make<MoveTo>(kSlideTime, Point{}))));
}
