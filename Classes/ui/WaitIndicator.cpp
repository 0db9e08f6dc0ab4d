/*
 * Keeps one waiting overlay at most and puts it on the current scene. showWaiting() adds it and
 * holds the touches at once, while show() makes the veil visible after s_delay seconds. Both
 * hide() and onExit() undo this.
 */
#include "Classes/ui/WaitIndicator.h"

#include "assets/catalogue.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/UIHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Scene.h"

using engine::make;

namespace {

// Weak, so the scene decides how long the indicator lives; once it is gone, getInstance() makes
// another.
engine::WeakRef<WaitIndicator> g_indicator;

}  // namespace

WaitIndicator* WaitIndicator::getInstance() {
    if (!g_indicator) g_indicator = make<WaitIndicator>();
    return g_indicator.get();
}

bool WaitIndicator::init() {
    m_veil = make<engine::ColorLayer>(engine::Color4B{100, 100, 100, 100});
    m_veil->setVisible(false);
    addChild(m_veil);
    m_spinner = UIHelper::createSprite(image_loading);
    // The spinner is a child of the veil, so hiding the veil hides both.
    UIHelper::addNodeToCenter(m_veil, m_spinner);
    return true;
}

void WaitIndicator::showWaiting() {
    engine::Scene* scene = UIHelper::getScene();
    if (!scene) return;
    WaitIndicator* indicator = getInstance();
    // Drops a show() still pending from an earlier call; otherwise the old delay would go on
    // running beside the new one.
    indicator->stopAllActions();
    if (!indicator->getParent()) scene->addChild(indicator, SceneOrder::kWaiting);
    if (s_delay > 0) {
        indicator->runAction(make<engine::Sequence>(make<engine::Delay>(s_delay),
                                                    make<engine::Call>(indicator, &WaitIndicator::show)));
    } else {
        indicator->show();
    }
    indicator->m_touchHold.hold();
}

void WaitIndicator::hideWaiting() {
    s_delay = 1;
    if (g_indicator) g_indicator->hide();
}

bool WaitIndicator::isWaiting() {
    return g_indicator && g_indicator->getParent();
}

void WaitIndicator::show() {
    // A second call must not start another rotation on top of the first.
    if (isSeen()) return;
    m_veil->setVisible(true);
    m_spinner->runAction(make<engine::Forever>(
        make<engine::Sequence>(make<engine::RotateBy>(0.4f, 180.0f), make<engine::RotateBy>(0.8f, 180.0f))));
}

void WaitIndicator::hide() {
    m_veil->setVisible(false);
    m_touchHold.release();
    // Comes last: nothing here owns the indicator, so losing its parent may destroy it.
    removeFromParent();
}

// Reached as well when the scene goes without hide(), and the touches must be given back then too.
void WaitIndicator::onExit() {
    m_veil->setVisible(false);
    m_touchHold.release();
    TouchShield::onExit();
}
