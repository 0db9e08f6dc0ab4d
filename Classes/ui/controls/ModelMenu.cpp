/*
 * Claims every touch, but tells the base menu how one ended only if it began on an item, which
 * `m_onItem` remembers.
 */
#include "Classes/ui/controls/ModelMenu.h"

bool ModelMenu::init() {
    setAnchorCounted(true);
    return Menu::init();
}

bool ModelMenu::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    m_onItem = Menu::ccTouchBegan(touch, event) ? touch : nullptr;
    return true;
}

void ModelMenu::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (m_onItem == touch) Menu::ccTouchEnded(touch, event);
}

void ModelMenu::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    if (m_onItem == touch) Menu::ccTouchCancelled(touch, event);
}
