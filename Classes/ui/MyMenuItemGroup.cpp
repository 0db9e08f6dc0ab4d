/*
 * Finds the button under a finger and carries it through press, release and activation. The list
 * and the pressed button are weak references, so each use checks that the button still exists.
 * Both the beginning and the end of a touch go through `ccTouchCancelled`, which clears the
 * pressed state.
 */
#include "Classes/ui/MyMenuItemGroup.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/CCScaleButton.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/utils/ViewUtil.h"

#include <algorithm>

namespace {

/// How far beside a button a finger still hits it, as a share of its size.
constexpr float kReach = 0.3f;

}  // namespace

void MyMenuItemGroup::addMenuItem(CCScaleButton* button) {
    // Entries of buttons that are gone are cleared out here, so the list does not grow without
    // end.
    std::erase_if(m_buttons, [](const auto& each) { return !each; });
    m_buttons.emplace_back(button);
}

void MyMenuItemGroup::removeMenuItem(CCScaleButton* button) {
    const auto found = std::find(m_buttons.begin(), m_buttons.end(), button);
    if (found != m_buttons.end()) m_buttons.erase(found);
}

CCScaleButton* MyMenuItemGroup::hitTest(engine::Point point) const {
    for (const engine::WeakRef<CCScaleButton>& button : m_buttons) {
        if (!button || !button->isVisible()) continue;
        const engine::Size size = button->getContentSize();
        // Widened on all sides: a button of 100 by 50 is hit in an area of 160 by 80 that begins
        // at (-30, -15) in its own space.
        const engine::Rect area(pointInSize(size, -kReach, -kReach), size * (1 + 2 * kReach));
        if (area.contains(button->convertToNodeSpace(point))) return button.get();
    }
    return nullptr;
}

bool MyMenuItemGroup::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    ccTouchCancelled(touch, event);  // a row of a list never hears the end of a touch that became a drag
    CCScaleButton* button = hitTest(touch->getLocation());
    if (!button || !button->isEnabled()) return false;
    SoundManager::sharedManager()->playSoundEffect(sound_click);
    m_pressed = button;
    button->selected();
    return true;
}

void MyMenuItemGroup::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // Taken before the cancel clears `m_pressed`, and strong, so that the button outlives its own
    // handler.
    const engine::Ref<CCScaleButton> pressed = m_pressed.get();
    ccTouchCancelled(touch, event);
    if (pressed && pressed->isEnabled() && hitTest(touch->getLocation())) pressed->activate();
}

void MyMenuItemGroup::ccTouchCancelled(engine::Touch*, engine::Event*) {
    if (m_pressed) m_pressed->unselected();
    m_pressed = nullptr;
}
