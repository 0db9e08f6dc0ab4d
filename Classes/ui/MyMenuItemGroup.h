#pragma once

#include "Classes/ui/TouchGroup.h"

#include <vector>

class CCScaleButton;

/// Buttons that click when they are pressed, and are hit from a little way off too. It does not hold them;
/// one that is gone is left out.
class MyMenuItemGroup : public TouchGroup {
public:
    void addMenuItem(CCScaleButton* button);
    void removeMenuItem(CCScaleButton* button);
    void removeAll() { m_buttons.clear(); }

    /// The first button at or near this point of the world, or null. Only a button's own visibility counts,
    /// not that of its widget.
    [[nodiscard]] CCScaleButton* hitTest(engine::Point point) const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch*, engine::Event*) override {}
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    std::vector<engine::WeakRef<CCScaleButton>> m_buttons;
    engine::WeakRef<CCScaleButton> m_pressed;
};
