/*
 * Registers a node of the window's size with the touch dispatcher while it is on stage with
 * touches on. The flag and the priority may be set off stage too, and take effect when `onEnter`
 * registers the layer. Drawing notes the clip rectangle, against which `isInDrawnClip` later tests
 * points. The touch handlers here claim no finger and do nothing, so a subclass overrides those it
 * needs.
 */
#include "engine/stage/Layer.h"

#include "engine/draw/Renderer.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"

namespace engine {
namespace {

TouchDispatcher& dispatcher() {
    return Director::shared().getTouchDispatcher();
}

}  // namespace

Layer::Layer() {
    setAnchorPoint({0.5f, 0.5f});
    setAnchorCounted(false);
    Node::setContentSize(Director::shared().getWindowSize());
}

Layer::~Layer() {
    // Somebody may have registered it while it was not on stage.
    dispatcher().remove(this);
}

void Layer::setTouchEnabled(bool enabled) {
    if (m_touchEnabled == enabled) return;
    m_touchEnabled = enabled;
    // Off stage only the flag changes: `onEnter` reads it and registers then.
    if (!isRunning()) return;
    if (enabled) {
        registerWithTouchDispatcher();
    } else {
        dispatcher().remove(this);
    }
}

void Layer::setTouchMode(TouchMode mode) {
    m_touchMode = mode;
}

void Layer::setTouchPriority(int priority) {
    m_touchPriority = priority;
    if (isRunning() && m_touchEnabled) registerWithTouchDispatcher();
}

void Layer::registerWithTouchDispatcher() {
    dispatcher().add(this, m_touchPriority);
}

void Layer::onEnter() {
    if (m_touchEnabled) registerWithTouchDispatcher();
    Node::onEnter();
}

void Layer::onExit() {
    dispatcher().remove(this);
    Node::onExit();
}

void Layer::visit(Renderer& renderer) {
    // Drawing to anything but the screen leaves the remembered clip alone, so points are still
    // tested against what the player sees.
    if (renderer.isOnScreen()) {
        m_drawnClip = renderer.getClip();
        // The whole view takes fingers on its very edge too.
        m_clipped = m_drawnClip != Rect({}, Director::shared().getWindowSize());
    }
    Node::visit(renderer);
}

bool Layer::ccTouchBegan(Touch*, Event*) {
    return false;
}
void Layer::ccTouchMoved(Touch*, Event*) {}
void Layer::ccTouchEnded(Touch*, Event*) {}
void Layer::ccTouchCancelled(Touch*, Event*) {}

void Layer::touchesBegan(TouchSet*, Event*) {}
void Layer::touchesMoved(TouchSet*, Event*) {}
void Layer::touchesEnded(TouchSet*, Event*) {}
void Layer::touchesCancelled(TouchSet*, Event*) {}

}  // namespace engine
