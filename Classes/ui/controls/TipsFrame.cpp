/*
 * Sizes a nine-slice frame to the text it holds and plays a timed show of it. init makes the frame
 * and the label first, because setString, which does the measuring, needs both. show drives the
 * whole appearance with one sequence of actions whose last step is endCallback. Nothing here
 * removes the node afterwards, so it can be shown again.
 */
#include "Classes/ui/controls/TipsFrame.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/sprites/NineSlice.h"

#include <algorithm>

namespace {

constexpr float kFontSize = 20;
constexpr float kTextWidth = 200;
constexpr float kSideMargin = 20;
constexpr float kTopMargin = 15;
constexpr float kBottomMargin = 50;  // with the frame's tail
constexpr float kFadeInTime = 0.1f;  // seconds
constexpr float kStayTime = 2.5f;
constexpr float kFadeOutTime = 1;

}  // namespace

TipsFrame* TipsFrame::create(const std::string& text, bool fromRight) {
    return engine::make<TipsFrame>(text, fromRight);
}

bool TipsFrame::init(const std::string& text, bool fromRight) {
    const ImageData& image = fromRight ? image_bubble_tip_board_fromright : image_bubble_tip_board_fromleft;
    m_frame = UIHelper::createNineSlice(image, {44, 42, 1, 1});
    m_frame->setAnchorPoint({});
    addChild(m_frame);
    m_label = MyLabel::create("", kFontSize, false, kTextWidth);
    m_label->setAnchorPoint({0, 1});
    addChild(m_label, 1);
    setString(text);
    setCascadeOpacity(true);
    setVisible(false);
    return true;
}

void TipsFrame::setString(const std::string& text) {
    m_label->setString(text);
    const engine::Size label = m_label->getRealSize();
    // A label 180 wide and 60 high asks for 220 by 125; the size of image_talkFrame_My is the
    // lower limit for short texts.
    const engine::Size size{
        std::max(label.width + 2 * kSideMargin, static_cast<float>(image_talkFrame_My.w)),
        std::max(label.height + kTopMargin + kBottomMargin, static_cast<float>(image_talkFrame_My.h))};
    setContentSize(size);
    m_frame->setContentSize(size);
    m_label->setPosition({kSideMargin, size.height - kTopMargin});
}

void TipsFrame::show() {
    using namespace engine;
    // A sequence still running would fade the new show out early and call endCallback once more.
    stopAllActions();
    setVisible(true);
    setOpacity(0);
    runAction(make<Sequence>(make<FadeIn>(kFadeInTime), make<Delay>(kStayTime), make<FadeOut>(kFadeOutTime),
                             make<Call>(this, &TipsFrame::endCallback)));
}
