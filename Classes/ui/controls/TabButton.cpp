/*
 * Builds a tab from two backs laid over each other and opens or closes it by swapping their
 * visibility, so no node is made or removed after init.
 */
#include "Classes/ui/controls/TabButton.h"

#include "assets/ImageData.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

bool TabButton::init(const ImageData& closedBack, const ImageData& openBack, bool shown, engine::Node* face,
                     float shift) {
    setContentSize(ResourceDataHelper::getTextureRect(closedBack).size);
    setCascadeOpacity(true);
    if (shown) {
        m_closedBack = ResourceDataHelper::createSpirte(closedBack);
        m_openBack = ResourceDataHelper::createSpirte(openBack);
        UIHelper::addNodeToCenter(this, m_closedBack);
        UIHelper::addNodeToCenter(this, m_openBack);
    }
    UIHelper::addNodeToCenter(this, face);
    // The shift comes after the centring, which sets the position it starts from.
    face->setPositionX(face->getPositionX() + shift);
    setActivated(false);
    return true;
}

void TabButton::setActivated(bool activated) {
    m_activated = activated;
    // Without shown backs both pointers stay null and only the flag changes.
    if (!m_openBack) return;
    m_openBack->setVisible(activated);
    m_closedBack->setVisible(!activated);
}

bool TabButton::hitTest(engine::Point inWorld) const {
    return isVisible() && UIHelper::hitTest(inWorld, this);
}
