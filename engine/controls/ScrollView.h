#pragma once

#include "engine/actions/Action.h"
#include "engine/base/Delegate.h"
#include "engine/base/Geometry.h"
#include "engine/stage/Layer.h"

#include <cstdint>
#include <functional>
#include <vector>

namespace engine {

class ScrollView;

/// Told what happens to a scroll view. Not owned, see `Delegate`.
class ScrollViewDelegate {
public:
    virtual ~ScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(ScrollView* /*view*/) {}
    /// Never called here: only the game's own views zoom.
    virtual void scrollViewDidZoom(ScrollView* /*view*/) {}
};

/// A window onto a larger container, which follows one finger, coasts when let go in motion, and springs back
/// from beyond its ends.
///
/// The content offset is the container's position. At rest it lies between (view size - container size) and
/// 0 on each axis; content shorter than the view rests at its start: its left, and its top.
class ScrollView : public Layer {
public:
    enum class Direction { Horizontal, Vertical, Both };

    /// Without a container it gets an empty layer, whose children fade with the view.
    bool init(Size viewSize, Node* container = nullptr);

    /// The view is its content size.
    void setViewSize(Size size) { setContentSize(size); }
    [[nodiscard]] Size getViewSize() const { return getContentSize(); }
    /// Takes the place of the old one, at offset 0, anchored at its lower-left corner.
    void setContainer(Node* container);
    [[nodiscard]] Node* getContainer() const { return m_container; }

    void setDirection(Direction direction) { m_direction = direction; }
    [[nodiscard]] Direction getDirection() const { return m_direction; }
    /// May be dragged beyond its ends. On by default.
    void setBounceable(bool bounceable) { m_bounceable = bounceable; }
    [[nodiscard]] bool isBounceable() const { return m_bounceable; }
    /// Draws only within the view. On by default.
    void setClipping(bool clipping) { m_clipping = clipping; }
    void setDelegate(ScrollViewDelegate* delegate) { m_delegate = delegate; }

    [[nodiscard]] Point getContentOffset() const { return m_container->getPosition(); }
    /// At once, or sliding there in 0.15 s.
    void setContentOffset(Point offset, bool animated = false);
    void setContentOffsetInDuration(Point offset, float seconds);
    /// Changes the content or its offset without ending the coasting, as every new offset else does.
    void changeUnderWay(const std::function<void()>& change);
    [[nodiscard]] Point minContainerOffset() const;
    [[nodiscard]] Point maxContainerOffset() const { return {}; }

    /// True from the first move beyond the dead zone until the finger is lifted.
    [[nodiscard]] bool isTouchMoved() const { return m_touchMoved; }

    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchMoved(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

    void visit(Renderer& renderer) override;

protected:
    /// After every change of the offset; tells the delegate.
    virtual void didScroll();
    /// Where the content may rest that is nearest to this offset.
    [[nodiscard]] virtual Point restingOffset(Point offset) const;
    /// Asked after each frame of coasting, with the units of the next: too slow, or too far beyond an end.
    [[nodiscard]] virtual bool isCoastingOver(Point speed) const;
    /// The fingers on this view, also those handed over by hand.
    [[nodiscard]] int countFingers() const;

private:
    void moveContainer(Point offset);
    void stopMoving();
    void startCoasting();
    void coast(float seconds);
    void glide(float seconds);
    void settle();
    void forget(const Touch* touch);

    Ref<Node> m_container;
    Delegate<ScrollViewDelegate> m_delegate;
    Direction m_direction = Direction::Both;
    std::vector<Ref<Touch>> m_fingers;
    Point m_touchPoint;  // of the only finger, in the view's space
    Point m_lastMove;    // per frame, while coasting
    bool m_isCoasting = false;
    std::int64_t m_lastMoveTime = 0;
    Ref<Action> m_gliding;
    bool m_bounceable = true;
    bool m_clipping = true;
    bool m_touchMoved = false;
};

}  // namespace engine
