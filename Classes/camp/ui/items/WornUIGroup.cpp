/*
 * Keeps a few fixed slots in step with what the player has on, and moves the focus among them.
 * getWorn() of the derived class supplies each slot's item by index, when the slot is added and
 * again at each refill(). A touch takes the focus from the grid beside it.
 */
#include "Classes/camp/ui/items/WornUIGroup.h"

#include <algorithm>

bool WornUIGroup::init() {
    MyWidgetLayer::init("skill_edit_group2");
    for (const char* name : {"icon_1", "icon_2", "icon_3"})
        addSlot(name, engine::make<WornItemUI>(this));
    return true;
}

void WornUIGroup::addSlot(const std::string& widgetName, MyItemUI* slot) {
    // The index is the count before the push, so the first slot gets 0 and m_slots[i] has index i.
    slot->setIndex(static_cast<int>(m_slots.size()));
    slot->setShowBtn(false);
    slot->setDataContext(getWorn(m_slots.size()));
    m_slots.push_back(put(widgetName, slot));
}

void WornUIGroup::refill() {
    for (std::size_t index = 0; index < m_slots.size(); ++index)
        m_slots[index]->setDataContext(getWorn(index));
    MyItemUI* focused = getActiveUI();
    if (!focused) return;
    setActiveUI(focused->isEmpty() ? nullptr : focused);
    if (getActiveUI()) return;
    // The focused slot has lost its item: the board is told, and a new focus is asked for, which
    // updateData() gives to the first filled slot.
    if (MyItemUIBoard* board = getMyUIBoard()) board->onItemGone();
    expectFocus();
}

void WornUIGroup::updateData() {
    // The slots are filled anew first, as the search below judges them by their present items.
    refill();
    const auto filled = std::ranges::find_if_not(m_slots, &MyItemUI::isEmpty);
    if (!getActiveUI() && expectsFocus() && filled != m_slots.end()) setActiveUI(*filled);
}

int WornUIGroup::checkTargetIndex(const BattleItem&) const {
    const auto empty = std::ranges::find_if(m_slots, &MyItemUI::isEmpty);
    return empty == m_slots.end() ? -1 : (*empty)->getIndex();
}

MyItemUI* WornUIGroup::findFilledSlot(engine::Point point) const {
    const auto found = std::ranges::find_if(
        m_slots, [point](const MyItemUI* slot) { return !slot->isEmpty() && slot->hitTest(point); });
    return found == m_slots.end() ? nullptr : *found;
}

bool WornUIGroup::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    // Empty slots do not take the touch, so it is left to others.
    MyItemUI* slot = canTouch() ? findFilledSlot(touch->getLocation()) : nullptr;
    if (!slot) return false;
    // A grid that kept its focus would put its item back on the board when it scrolls.
    if (MyItemUIGroupBase* grid = getMySwitchUIGroup()) grid->setActiveUI(nullptr);
    setActiveUI(slot);
    return true;
}

void WornUIGroup::ccTouchEnded(engine::Touch*, engine::Event*) {
    if (MyItemUIBoard* board = getMyUIBoard()) board->setVisible(true);
}
