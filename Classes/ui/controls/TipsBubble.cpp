/*
 * Lays a label over a picture of a bubble; both are made once in init, and later calls change only
 * the text, the bubble's opacity and the node's visibility.
 */
#include "Classes/ui/controls/TipsBubble.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

namespace {

constexpr float kFontSize = 28;
constexpr float kTextLift = 10;  // the bubble's tail is below

}  // namespace

TipsBubble* TipsBubble::create(const std::string& text) {
    return engine::make<TipsBubble>(text);
}

bool TipsBubble::init(const std::string& text) {
    m_bubble = ResourceDataHelper::createSpirte(image_camp_bubble);
    setContentSize(m_bubble->getContentSize());
    UIHelper::addNodeToCenter(this, m_bubble);
    m_label = MyLabel::create(text, kFontSize, true);
    // The offset starts from the bubble's centre, so the text sits 10 above the middle of the
    // node.
    m_label->setPosition(m_bubble->getPosition() + engine::Point{0, kTextLift});
    addChild(m_label, 1);
    hide();
    return true;
}

void TipsBubble::setString(const std::string& text) {
    m_label->setString(text);
}

void TipsBubble::setStringByKey(const std::string& key) {
    m_label->setStringByKey(key);
}
