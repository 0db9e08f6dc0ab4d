/*
 * Keeps a scrolling grid of item slots in step with a list of items, and the focus with its item.
 * New data first moves the focus index to where the focused item now lies, then swaps the list and
 * redraws. Filling a cell hands its slot the item, the index and, where it matches the focus
 * index, the mark again. A touch, a jump to an index and a redraw thus all set the focus through
 * the same `setActiveUI`.
 */
#include "Classes/ui/slots/MyItemUIGroup.h"

#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroGiftItem.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/data/TotemItem.h"
#include "Classes/ui/WidgetJsonStorage.h"

#include <algorithm>

namespace {

// Row height in slot heights: a slot 100 high gets a row of 110.
constexpr float kRowPitch = 1.1f;

/// A copy of the first of these classes that the item is of.
template <class Class, class... Others>
std::shared_ptr<BattleItem> copyAs(const BattleItem& item) {
    // The classes are tried in order, so one that others derive from must come after them. The
    // last is taken without a test: an item of none of the earlier classes is copied as a plain
    // `BattleItem` and loses what its own class adds.
    if constexpr (sizeof...(Others) > 0) {
        if (!dynamic_cast<const Class*>(&item)) return copyAs<Others...>(item);
    }
    return std::make_shared<Class>(static_cast<const Class&>(item));
}

std::shared_ptr<BattleItems> copyAll(const BattleItems& items) {
    auto copies = std::make_shared<BattleItems>();
    // Empty entries stay as null, so that an item has the same index in the copy as in the source.
    for (const std::shared_ptr<BattleItem>& item : items) {
        copies->push_back(
            item ? copyAs<HeroEquipItem, TotemItem, HeroSpellItem, HeroGiftItem, BattleItem>(*item)
                 : nullptr);
    }
    return copies;
}

}  // namespace

bool MyItemUIGroup::init(engine::Size viewSize, int rows, int columns) {
    // The sizes are set before `CCGridView::init`, which is handed this object and can ask it for
    // them. At least one column is kept, whatever the caller gives.
    m_leastRows = std::max(rows, 0);
    m_columns = std::max(columns, 1);
    m_rowSize = {viewSize.width,
                 WidgetJsonStorage::shareLayoutStorage()->getWidgetSize("myItemUI").height * kRowPitch};
    setIsReusedCell(true);
    if (!CCGridView::init(this, viewSize)) return false;
    setDelegate(this);
    setCascadeOpacity(true);
    reloadData();
    return true;
}

void MyItemUIGroup::setData(std::shared_ptr<BattleItems> items, bool copy) {
    // A null list counts as an empty one, so `m_items` can be read without a check everywhere
    // else.
    if (!items) items = std::make_shared<BattleItems>();
    // Must come before `m_items` is replaced: the focused item is looked up in the old list.
    followFocus(*items);
    m_items = copy ? copyAll(*items) : std::move(items);
    // Read before the redraw, which can pass through `activate` and so clear the expectation.
    const bool takesFirst = m_focusesFirst && m_activeIndex < 0 && expectsFocus();
    reloadUIData();
    if (takesFirst) setActiveUIByIndex(0);
}

void MyItemUIGroup::followFocus(const BattleItems& items) {
    if (m_activeIndex < 0) return;
    const auto index = static_cast<std::size_t>(m_activeIndex);
    const std::shared_ptr<BattleItem> focused = (*m_items)[index];
    const auto isFocused = [&focused](const auto& item) {
        return item && focused && item->isSameAs(*focused);
    };
    if (index < items.size() && isFocused(items[index])) return;  // of several stacks it is this one
    const auto found = std::ranges::find_if(items, isFocused);
    // With the focus on 5 and its item now at 3, the index becomes 3. If the item has gone and
    // `m_focusesFirst` is on, index 4 of ten stays 4 among the nine left, and the redraw focuses
    // the item there. Index 9 would lie past the end, so the focus is cleared and `setData` starts
    // again at 0.
    if (found != items.end()) {
        m_activeIndex = static_cast<int>(found - items.begin());
    } else if (!m_focusesFirst || index >= items.size()) {  // else the next one takes its place
        MyItemUIGroup::setActiveUI(nullptr);
        if (MyItemUIBoard* board = getMyUIBoard()) board->onItemGone();
        // Comes after `setActiveUI(nullptr)`, which ends in `activate` and would clear the
        // expectation again.
        expectFocus();
    }
}

void MyItemUIGroup::reloadUIData() {
    changeUnderWay([this] { reloadInPlace(); });
}

MyItemUI* MyItemUIGroup::slotAt(int index) const {
    // A negative index is caught before the cast, which would turn -1 into a huge unsigned number.
    const CCGridViewCell* cell = index < 0 ? nullptr : gridCellAtIndex(static_cast<unsigned>(index));
    return cell ? cell->getContent<MyItemUI>() : nullptr;
}

// --- The focus ---

void MyItemUIGroup::setActiveUI(MyItemUI* slot) {
    // The index outlasts the slot: the base class marks the slot drawn now, while this number
    // finds the item again when a cell is refilled.
    m_activeIndex = slot ? slot->getIndex() : -1;
    MyItemUIGroupBase::setActiveUI(slot);
}

void MyItemUIGroup::setActiveUIByIndex(int index) {
    if (index < 0 || index >= getDataSize()) return;
    // After scrolling the slot is looked up again. Should there still be none, the null clears the
    // focus.
    if (!slotAt(index)) goToIndex(index);
    setActiveUI(slotAt(index));
}

void MyItemUIGroup::unFocusAll() {
    // The focused item may be out of view, and have no slot.
    if (m_activeIndex < 0 && !getActiveUI()) return;
    MyItemUIGroup::setActiveUI(nullptr);
    if (MyItemUIBoard* board = getMyUIBoard()) board->restore();
}

bool MyItemUIGroup::gridViewCellTouchBegan(CCGridView*, CCGridViewCell* cell, engine::Touch*, engine::Event*,
                                           int) {
    MyItemUI* slot = cell->getContent<MyItemUI>();
    if (!slot || slot->isEmpty()) {
        unFocusAll();
        return true;
    }
    // A worn piece that kept its focus would put itself back on the board that both share.
    if (MyItemUIGroupBase* partner = getMySwitchUIGroup()) partner->setActiveUI(nullptr);
    setActiveUI(slot);
    if (MyItemUIBoard* board = getMyUIBoard()) board->setVisible(true);
    return true;
}

// --- The cells ---

unsigned MyItemUIGroup::numberOfRowsInGridView() {
    return static_cast<unsigned>(std::max(m_leastRows, UIHelper::calRowCount(getDataSize(), m_columns)));
}

engine::Node* MyItemUIGroup::createCellView(unsigned /*index*/, unsigned /*column*/) {
    return MyItemUI::create(this);
}

void MyItemUIGroup::updateGridViewCellAtIndex(CCGridView*, CCGridViewCell* cell, unsigned index) {
    MyItemUI* slot = cell->getContent<MyItemUI>();
    if (!slot) return;
    // A reused slot loses the mark; the index keeps the focus, and the board its item.
    if (slot == getActiveUI()) MyItemUIGroupBase::setActiveUI(nullptr);
    // Cells beyond the last item, as the least number of rows can bring, get null and are drawn
    // empty.
    slot->setDataContext(index < m_items->size() ? (*m_items)[index] : nullptr);
    // Needed before `setActiveUI` below, which stores the slot's own index as the focus; a reused
    // slot would still carry its former one.
    slot->setIndex(static_cast<int>(index));
    decorate(*slot);
    if (slot->getIndex() == m_activeIndex && !slot->isEmpty()) setActiveUI(slot);
}
