#pragma once

#include "engine/input/Touch.h"
#include "engine/stage/Node.h"

namespace engine {

/// A node as large as the window that can take touches.
///
/// Its position is its lower-left corner, while it scales and turns around its middle.
class Layer : public Node {
public:
    Layer();
    ~Layer() override;
    bool init() { return true; }

    enum class TouchMode {
        Sets,      ///< `touchesBegan` and its siblings: all fingers that nobody has claimed
        OneByOne,  ///< `ccTouchBegan` and its siblings: each finger apart, to be claimed
    };

    /// Both may be switched at any time. A layer that is switched off gets "cancelled" for its fingers.
    virtual void setTouchEnabled(bool enabled);
    [[nodiscard]] bool isTouchEnabled() const { return m_touchEnabled; }
    virtual void setTouchMode(TouchMode mode);
    [[nodiscard]] TouchMode getTouchMode() const { return m_touchMode; }
    void setTouchPriority(int priority);
    [[nodiscard]] int getTouchPriority() const { return m_touchPriority; }

    /// Registers the layer with its mode and priority, swallowing what it claims. Called when the layer
    /// enters with touches on, and when they are switched on.
    virtual void registerWithTouchDispatcher();

    void onEnter() override;
    void onExit() override;
    void visit(Renderer& renderer) override;

    /// Whether a point of the world is inside the clip rectangle that the layer was last drawn under on the
    /// screen; true before its first time.
    [[nodiscard]] bool isInDrawnClip(Point world) const { return !m_clipped || m_drawnClip.contains(world); }

    /// True claims the finger: the other three then follow for it.
    virtual bool ccTouchBegan(Touch* touch, Event* event);
    virtual void ccTouchMoved(Touch* touch, Event* event);
    virtual void ccTouchEnded(Touch* touch, Event* event);
    virtual void ccTouchCancelled(Touch* touch, Event* event);

    virtual void touchesBegan(TouchSet* touches, Event* event);
    virtual void touchesMoved(TouchSet* touches, Event* event);
    virtual void touchesEnded(TouchSet* touches, Event* event);
    virtual void touchesCancelled(TouchSet* touches, Event* event);

private:
    Rect m_drawnClip;
    bool m_clipped = false;
    bool m_touchEnabled = false;
    TouchMode m_touchMode = TouchMode::Sets;
    int m_touchPriority = 0;
};

}  // namespace engine
