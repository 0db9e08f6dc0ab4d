/*
 * Shows a picture that swells under a finger and calls a handler when the finger lifts on it.
 * setScale records the resting scale, and selected and unselected both work from that record, so
 * repeated presses do not add up. ccTouchBegan remembers the finger in m_finger, and only that
 * finger's end can lead to activate.
 */
#include "Classes/ui/controls/CCScaleButton.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"

CCScaleButton::CCScaleButton() {
    setTouchMode(TouchMode::OneByOne);
    setAnchorCounted(true);
    setContentSize({});
    // The picture is a child, so colour and opacity set on the button have to be passed down.
    setCascadeColor(true);
    setCascadeOpacity(true);
}

CCScaleButton* CCScaleButton::create(const ImageData& image, Handler handler) {
    return engine::make<CCScaleButton>(image, std::move(handler));
}

CCScaleButton* CCScaleButton::create(const ImageData& image, bool nineSlice, engine::Size size,
                                     const engine::Rect& capInsets) {
    return engine::make<CCScaleButton>(image, nineSlice, size, capInsets);
}

bool CCScaleButton::init(const ImageData& image, Handler handler) {
    return initWithNormalSprite(UIHelper::createSprite(image), std::move(handler));
}

bool CCScaleButton::init(const ImageData& image, bool nineSlice, engine::Size size,
                         const engine::Rect& capInsets) {
    // Without nineSlice, the size and the insets are ignored.
    return nineSlice ? initWithNormalSprite(UIHelper::createNineSlice(image, capInsets, size)) : init(image);
}

bool CCScaleButton::initWithNormalSprite(engine::Node* sprite, Handler handler) {
    setTarget(std::move(handler));
    setNormalImage(sprite);
    return true;
}

void CCScaleButton::setNormalImage(engine::Node* image) {
    if (image == m_image) return;
    removeChild(m_image);
    m_image = image;
    // Without a picture the button keeps its last size.
    if (!image) return;
    image->setAnchorPoint({0, 0});
    addChild(image, -1);
    setContentSize(image->getContentSize());
}

void CCScaleButton::setNormalImage(const ImageData& image) {
    setNormalImage(UIHelper::createSprite(image));
}

void CCScaleButton::setNormalSpriteFrame(engine::SpriteFrame* frame) {
    if (frame) setNormalImage(engine::Sprite::fromFrame(frame));
}

void CCScaleButton::setScale(float scale) {
    m_restingScale = scale;
    Layer::setScale(scale);
}

engine::Rect CCScaleButton::rect() const {
    const engine::Point anchor = getAnchorPoint();
    return {getPosition() - pointInSize(getContentSize(), anchor.x, anchor.y), getContentSize()};
}

void CCScaleButton::selected() {
    // Goes to the base class because the button's own setScale would record the grown value as the
    // resting one. At rest 0.5 and a factor of 1.15 show 0.575.
    Layer::setScale(m_restingScale * m_scaleParam);
}

void CCScaleButton::unselected() {
    Layer::setScale(m_restingScale);
}

void CCScaleButton::activate() {
    // The handler may drop the last other reference to the button.
    const engine::Ref<CCScaleButton> held = this;
    m_handler(this);
}

bool CCScaleButton::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    if (!isVisible() || !m_enabled || !UIHelper::hitTest(touch->getLocation(), this)) return false;
    // A later finger takes over: after A and then B, lifting A only shrinks the button, and
    // lifting B can choose it.
    m_finger = touch;
    SoundManager::sharedManager()->playSoundEffect(sound_click);
    selected();
    return true;
}

void CCScaleButton::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // Noted first, because ccTouchCancelled clears m_finger. The button is also back at its
    // resting scale before the hit test.
    const bool isLastFinger = m_finger == touch;
    ccTouchCancelled(touch, event);
    if (isLastFinger && m_enabled && UIHelper::hitTest(touch->getLocation(), this)) activate();
}

void CCScaleButton::ccTouchCancelled(engine::Touch* touch, engine::Event*) {
    if (m_finger == touch) m_finger = nullptr;
    unselected();
}
