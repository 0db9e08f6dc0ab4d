#include "Classes/camp/ui/social/chat/ChatShowItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/chat/ChatColors.h"
#include "Classes/camp/ui/social/chat/ChatLines.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ui/Fights.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"

namespace {

constexpr float kFontSize = 20;
constexpr float kIndent = 20;
constexpr float kGap = 10;
constexpr float kBelowHeading = 6;
constexpr float kRowWidth = 100;
constexpr float kWidestName = 220;

MyLabel* createName(const std::string& name, engine::Color3B color) {
    MyLabel* label = MyLabel::create(name, kFontSize);
    label->setMaxWidth(kWidestName);
    label->setColor(color);
    return label;
}

engine::Color3B bodyColor(bool isSelf) {
    return isSelf ? ChatColors::kOwnText : ChatColors::kOtherText;
}

}  // namespace

bool ChatShowItem::init(const std::string& name, const std::string& text, std::int64_t time, float width,
                        bool isSelf) {
    MyLabel* body = MyLabel::create(text, kFontSize, false, width);
    body->setColor(bodyColor(isSelf));
    const float height = body->getContentSize().height;
    addAt(body, kIndent, height / 2);
    addHeading(name, time, height, isSelf);
    return true;
}

bool ChatShowItem::init(const std::string& name, const Json::Value& content, std::int64_t time, bool isSelf) {
    const Json::Value& left = JsonUtil::member(content, SPara::kLeftName);
    const Json::Value& right = JsonUtil::member(content, SPara::kRightName);
    if (!left.isString() || !right.isString()) return false;
    m_replay = content;

    const auto line = static_cast<float>(image_chat_video_icon.h);
    float x = addAt(UIHelper::createSprite(image_chat_video_icon), kIndent + kGap, line);
    x = addAt(createName(left.asString(), bodyColor(isSelf)), x + kGap, line);
    x = addAt(UIHelper::createSprite(image_vs), x + kGap, line);
    x = addAt(createName(right.asString(), bodyColor(isSelf)), x + kGap, line);

    const auto height = static_cast<float>(image_chat_video_bg.h);
    m_replayBoard = UIHelper::createNineSlice(image_chat_video_bg, {x - kGap, height});
    addAt(m_replayBoard, kIndent, line);
    m_replayBoard->setZOrder(-1);
    addHeading(name, time, height, isSelf);
    return MyWidgetLayer::init();
}

bool ChatShowItem::init(std::int64_t time) {
    MyLabel* date = MyLabel::create(formatLocalTime(time, "%Y-%m-%d"), kFontSize);
    setContentSize(date->getContentSize());
    UIHelper::addNodeToLeftCenter(this, date);
    return true;
}

void ChatShowItem::addHeading(const std::string& name, std::int64_t time, float bodyHeight, bool isSelf) {
    const engine::Color3B color = isSelf ? ChatColors::kOwnName : ChatColors::kOtherName;
    // An empty label has no height, and who is a friend no more has no name.
    MyLabel* sender = createName(name.empty() ? " " : name, color);
    const float height = sender->getContentSize().height;
    const float line = bodyHeight + kBelowHeading + height / 2;
    const float x = addAt(sender, 0, line);
    if (time >= 0) addAt(createName(formatLocalTime(time, "%H:%M:%S"), color), x + kGap, line);
    setContentSize({kRowWidth, line + height / 2});
}

float ChatShowItem::addAt(engine::Node* node, float x, float y) {
    const float width = node->getContentSize().width;
    node->setPosition({x + width / 2, y});
    node->setCascadeOpacity(true);
    addChild(node);
    return x + width;
}

// The list behind it gets the finger too, and scrolls.
void ChatShowItem::registerWithTouchDispatcher() {
    engine::Director::shared().getTouchDispatcher().add(this, getTouchPriority(), false);
}

bool ChatShowItem::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return canTouch() && UIHelper::hitTest(touch->getLocation(), m_replayBoard);
}

void ChatShowItem::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    if (UIHelper::hitTest(touch->getLocation(), m_replayBoard) && !UIHelper::isTouchDraged(touch))
        Fights::watchReplay(m_replay, false);
}
