#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "mystery/MysteryScroll.h"

class MysteryJointLayer;

/// The landscape of the mystery land with its nodes. One finger drags it sideways, and it scrolls by itself
/// to the node that comes next.
class MysteryMapLayer : public MyWidgetLayer {
public:
    bool init();
    /// Scrolls when another node is the next.
    void refresh() override;
    [[nodiscard]] float getTotalWidth() const { return m_scroll.landWidth; }

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void addLandscape();
    [[nodiscard]] float getPositionForNextNode() const;
    void updateViewPosition();
    void easeMove();

    int m_shownNode = 0;
    MysteryScroll m_scroll;
    engine::Node* m_content = nullptr;
    MysteryJointLayer* m_joints = nullptr;

    engine::Ref<engine::Touch> m_finger;
    float m_lastMove = 0;
    float m_dragged = 0;
};
