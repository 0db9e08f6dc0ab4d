#pragma once

#include "engine/stage/Layer.h"

/// A layer over the whole screen that takes every touch, and hands one at a time to another layer.
///
/// That layer hears of a finger from its beginning to its end or cancel, or not at all.
class MyTouchDispatchLayer : public engine::Layer {
public:
    /// `layer` gets the touches while no other is named. Not held; may be null.
    virtual bool init(engine::Layer* layer);
    void onEnter() override;
    void enableTouch(bool enabled);

    /// Not held. Null, and a layer that has left the stage, mean the one given to `init`.
    [[nodiscard]] engine::Layer* getTouchProcessLayer() const { return m_touchProcessLayer.get(); }
    virtual void setTouchProcessLayer(engine::Layer* layer) { m_touchProcessLayer = layer; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    /// The first child that is a T, or null.
    template <class T>
    [[nodiscard]] static T* getNodeFromParent(const engine::Node* parent) {
        if (!parent) return nullptr;
        for (const engine::Ref<engine::Node>& child : parent->getChildren()) {
            if (auto* found = dynamic_cast<T*>(child.get())) return found;
        }
        return nullptr;
    }

protected:
    /// Does nothing while another finger is being handed on.
    void dispatchTouchBegan(engine::Touch* touch, engine::Event* event);
    /// These do nothing for any other finger.
    void dispatchTouchMoved(engine::Touch* touch, engine::Event* event);
    void dispatchTouchEnded(engine::Touch* touch, engine::Event* event);
    void dispatchTouchCancelled(engine::Touch* touch, engine::Event* event);
    /// The finger that is being handed on, or null.
    [[nodiscard]] engine::Touch* getDispatchedTouch() const { return m_touch; }
    /// Who gets the next finger; may be null.
    [[nodiscard]] engine::Layer* getReceiver() const;

private:
    template <class Single, class Set>
    void tell(engine::Touch* touch, engine::Event* event, Single single, Set set);

    engine::WeakRef<engine::Layer> m_defaultLayer;
    engine::WeakRef<engine::Layer> m_touchProcessLayer;
    engine::WeakRef<engine::Layer> m_receiver;  // who has heard the beginning of m_touch
    engine::Ref<engine::Touch> m_touch;
};
