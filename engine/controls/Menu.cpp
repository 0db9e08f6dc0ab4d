/*
 * A landing finger picks the item under it, and lifting chooses that item only if a second hit
 * test still finds it; a cancelled touch forgets it.
 */
#include "engine/controls/Menu.h"

namespace engine {

bool MenuItem::init(Size size, const Chosen& chosen) {
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    m_chosen = chosen;
    return true;
}

bool Menu::init() {
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

MenuItem* Menu::itemAt(const Touch* touch) const {
    MenuItem* topmost = nullptr;
    for (const Ref<Node>& child : getChildren()) {
        auto* item = dynamic_cast<MenuItem*>(child.get());
        if (!item || !item->isEnabled() || !item->isVisible()) continue;
        if (!Rect({}, item->getContentSize()).contains(item->convertToNodeSpace(touch->getLocation())))
            continue;
        // Equal orders go to the later child: of orders 0, 1 and 1, the third is returned.
        if (!topmost || item->getZOrder() >= topmost->getZOrder()) topmost = item;
    }
    return topmost;
}

bool Menu::ccTouchBegan(Touch* touch, Event* /*event*/) {
    if (!isVisible()) return false;
    m_touched = itemAt(touch);
    return m_touched;
}

void Menu::ccTouchEnded(Touch* touch, Event* /*event*/) {
    // Cleared before the callback runs; the local reference keeps the item alive even if the
    // callback removes it.
    const Ref<MenuItem> item = std::exchange(m_touched, nullptr);
    if (item && itemAt(touch) == item) item->choose();
}

void Menu::ccTouchCancelled(Touch* /*touch*/, Event* /*event*/) {
    m_touched = nullptr;
}

}  // namespace engine
