/*
 * Passes one finger at a time on to another layer. The beginning of a touch fixes both the finger
 * and its receiver, and the moves, the end or the cancel go to that same receiver even if another
 * layer is named meanwhile. The touch handlers forward to the dispatch methods, which share `tell`
 * for the call itself.
 */
#include "guidance/MyTouchDispatchLayer.h"

bool MyTouchDispatchLayer::init(engine::Layer* layer) {
    m_defaultLayer = layer;
    return engine::Layer::init();
}

void MyTouchDispatchLayer::onEnter() {
    engine::Layer::onEnter();
    enableTouch(true);
}

void MyTouchDispatchLayer::enableTouch(bool enabled) {
    if (enabled) setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(enabled);
}

bool MyTouchDispatchLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // A hidden layer lets the touch go by. A visible one claims it even while another finger is
    // being handed on.
    if (!isVisible()) return false;
    dispatchTouchBegan(touch, event);
    return true;
}

void MyTouchDispatchLayer::ccTouchMoved(engine::Touch* touch, engine::Event* event) {
    dispatchTouchMoved(touch, event);
}

void MyTouchDispatchLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    dispatchTouchEnded(touch, event);
}

void MyTouchDispatchLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    dispatchTouchCancelled(touch, event);
}

template <class Single, class Set>
void MyTouchDispatchLayer::tell(engine::Touch* touch, engine::Event* event, Single single, Set set) {
    const engine::Ref<engine::Layer> receiver = m_receiver.get();  // the touch may close it
    // If the receiver has gone, the rest of the touch reaches nobody, rather than a layer that
    // never heard it begin.
    if (!receiver) return;
    if (receiver->getTouchMode() == TouchMode::OneByOne) {
        (receiver.get()->*single)(touch, event);
    } else {
        // A receiver in another mode listens through the set handlers, so the one touch is wrapped
        // in a set.
        auto* touches = engine::make<engine::TouchSet>();
        touches->add(touch);
        (receiver.get()->*set)(touches, event);
    }
}

engine::Layer* MyTouchDispatchLayer::getReceiver() const {
    const bool isNamed = m_touchProcessLayer && m_touchProcessLayer->isRunning();
    return (isNamed ? m_touchProcessLayer : m_defaultLayer).get();
}

void MyTouchDispatchLayer::dispatchTouchBegan(engine::Touch* touch, engine::Event* event) {
    if (m_touch) return;
    m_touch = touch;
    m_receiver = getReceiver();
    tell(touch, event, &Layer::ccTouchBegan, &Layer::touchesBegan);
}

void MyTouchDispatchLayer::dispatchTouchMoved(engine::Touch* touch, engine::Event* event) {
    if (touch == m_touch) tell(touch, event, &Layer::ccTouchMoved, &Layer::touchesMoved);
}

void MyTouchDispatchLayer::dispatchTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (!touch || touch != m_touch) return;
    // Frees the place before the receiver is told, so a new finger can begin even during that
    // call. The local reference keeps this one alive until the call returns.
    const engine::Ref<engine::Touch> ended = std::move(m_touch);
    tell(ended, event, &Layer::ccTouchEnded, &Layer::touchesEnded);
}

void MyTouchDispatchLayer::dispatchTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (!touch || touch != m_touch) return;
    const engine::Ref<engine::Touch> cancelled = std::move(m_touch);
    tell(cancelled, event, &Layer::ccTouchCancelled, &Layer::touchesCancelled);
}
