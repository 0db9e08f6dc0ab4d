#pragma once

#include "Classes/ui/controls/MyScroller.h"

class MyScrollView;

/// Told what happens to a scroll view. Not owned, see `engine::Delegate`.
class MyScrollViewDelegate {
public:
    virtual ~MyScrollViewDelegate() = default;
    virtual void scrollViewDidScroll(MyScrollView* /*view*/) {}
    virtual void scrollViewDidZoom(MyScrollView* /*view*/) {}
    /// A child of the container was tapped.
    virtual void scrollViewDidClick(engine::Node* /*child*/) {}
};

/// A window onto a text or a panel that is too large for its place. For rows of one kind see `ListOf`.
///
///     m_scroll = MyScrollView::addTo(widget, label);  // vertical, as large as the widget
///     ...
///     label->setString(text);
///     m_scroll->scrollToTop();
///
/// It follows one finger, which those behind it get as well. Whenever it scrolls it shows the container's
/// children that are in view and hides the others. Its own content size is that of the view.
class MyScrollView : public engine::ScrollView {
public:
    /// Scrolls in both directions. Without a container it gets an empty layer.
    [[nodiscard]] static MyScrollView* create(engine::Size viewSize, engine::Node* container = nullptr);
    /// A vertical view that fills the parent and shows the container's top.
    static MyScrollView* addTo(engine::Node* parent, engine::Node* container = nullptr);
    bool init(engine::Size viewSize, engine::Node* container) {
        return initWithViewSize(viewSize, container);
    }
    bool initWithViewSize(engine::Size viewSize, engine::Node* container);

    void setDelegate(MyScrollViewDelegate* delegate) { m_delegate = delegate; }
    /// On at first. Off, the content does not coast when it is let go.
    void setStopAtInsets(bool stops) { m_stopAtInsets = stops; }

    // --- Content ---
    /// Of the view alone.
    void setViewSize(engine::Size size);
    /// Of the view and the container both.
    void setContentSize(engine::Size size) override;
    /// Takes the place of the old one and of the bars; null is an empty layer.
    void setContainer(engine::Node* container);
    /// Adds to the container, anchored at the lower-left corner.
    using ScrollView::addChild;
    void addChild(engine::Node* child, int z, int tag) override;
    /// At the right or the lower edge, in place of the one there.
    void setScroller(MyScroller* bar);

    /// Shows the content's top left; call it after the container has changed its size.
    void scrollToTop();
    /// Shows its lower left.
    void reset_ContainerPos() { setContentOffset({}); }

    /// Whether a child of the container is in view, at least in part.
    [[nodiscard]] bool isNodeVisible(const engine::Node* child) const;
    /// In world space.
    [[nodiscard]] engine::Rect getViewRect() const;

    /// Rests the timers and actions of the bars, the container and its children.
    void pause(engine::Object* sender = nullptr);
    void resume(engine::Object* sender = nullptr);

    // --- Zoom, around the middle of the view. Its limits are 1 and 1 ---
    void setZoomScale(float scale, bool animated = false);
    void setZoomScaleInDuration(float scale, float seconds);
    [[nodiscard]] float getZoomScale() const { return getContainer()->getScale(); }

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void didScroll() override;
    [[nodiscard]] bool isCoastingOver(engine::Point speed) const override;

private:
    void updateChildrenVisiblity();
    void updateBars();
    void setResting(bool resting);
    void tap(engine::Point place);

    engine::Delegate<MyScrollViewDelegate> m_delegate;
    engine::Ref<MyScroller> m_horizontalBar;
    engine::Ref<MyScroller> m_verticalBar;
    engine::Ref<engine::Touch> m_finger;
    bool m_stopAtInsets = true;
};
