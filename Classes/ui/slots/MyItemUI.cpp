/*
 * Draws one item in a square and moves it through the states idle, focus, drag, drift and
 * switchable. `setDataContext` is the way in: it clears the slot, picks an action object by the
 * item's kind, and lets that object draw back through `setUIEmpty`, `attachUISprite` and
 * `showCount`. A grid slot and a worn slot are set up by different methods, and a worn one has no
 * count, level or separate empty back, so code shared by both has to allow for null there. For a
 * drag, `dragMove` starts it and `restorePos` ends it with a short flight home.
 */
#include "Classes/ui/slots/MyItemUI.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/slots/GiftItemUIEx.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/slots/MyItemUIGroupBase.h"
#include "Classes/ui/slots/PropItemUIEx.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

#include <cmath>

using engine::make;

namespace {

// The item's back lies below 0, and its quality at 0.
constexpr int kIconZ = 1;
constexpr int kFrameZ = 3;
constexpr int kFocusZ = 10;
constexpr int kLevelZ = 100;
constexpr int kMarkZ = 1000;

constexpr float kLockScale = 0.7f;
constexpr float kDriftSeconds = 0.2f;

engine::Action* pulse(float seconds, float up, float down) {
    return make<engine::Forever>(
        make<engine::Sequence>(make<engine::ScaleTo>(seconds, up), make<engine::ScaleTo>(seconds, down)));
}

/// Tells of an icon's arrival, with a value that it holds meanwhile.
class Arrival : public engine::Node {
public:
    bool init(Handler handler, engine::Object* value) {
        m_handler = std::move(handler);
        m_value = value;
        return true;
    }
    void tell() {
        // Leaving the parent may drop the last reference to this node, while the handler and its
        // value are still to be read from it.
        const engine::Ref<Arrival> held = this;
        removeFromParent();
        m_handler(m_value);
    }

private:
    Handler m_handler;
    engine::Ref<engine::Object> m_value;
};

}  // namespace

MyItemUI::MyItemUI() = default;
MyItemUI::~MyItemUI() = default;

bool MyItemUI::init(MyItemUIGroupBase* group) {
    m_group = group;
    setRootLayout("myItemUI");
    m_emptyBack = createEmptyBack();
    UIHelper::addNodeToCenter(this, m_emptyBack);
    UIHelper::addNodeToCenter(getRootWidget(), UIHelper::createSprite(image_ui_item_grayboard), -1);
    UIHelper::addNodeToCenter(getRootWidget(), UIHelper::createSprite(image_ui_commonframe_big), kFrameZ);

    addPicture("count", image_ui_num_board);
    m_count = addNumber("count_value", 22);
    widget("count")->setZOrder(kMarkZ);
    m_level = LevelUI::create(0);
    UIHelper::addNodeToTopCenter(getRootWidget(), m_level, kLevelZ);
    // Starts out empty; the marks and the back are brought into line here, so this has to follow
    // the creation of both the back and the root widget.
    setNoItemData();
    return true;
}

bool MyItemUI::initWorn(MyItemUIGroupBase* group) {
    m_group = group;
    // Has to be set before `createEmptyBack`, which chooses its picture by it.
    m_isWorn = true;
    setRootLayout("edit_item");
    UIHelper::addNodeToCenter(getRootWidget(), createEmptyBack(), -1);
    UIHelper::addNodeToCenter(getRootWidget(), UIHelper::createSprite(image_ui_commonframe_coarse), kFrameZ);
    // Made ahead of time, so that `showFocusFrame` finds it and does not make the big frame of a
    // grid slot.
    m_focusFrame = UIHelper::createSprite(image_ui_sel_yellow_small);
    return true;
}

engine::Node* MyItemUI::createEmptyBack() {
    return UIHelper::createSprite(m_isWorn ? image_ui_board_bg_small : image_ui_item_empty);
}

// --- The item ---

void MyItemUI::setDataContext(std::shared_ptr<BattleItem> item) {
    // The old action has to let go first. It may live on in a board, and while it still knew the
    // slot, a later refresh of it would draw the old item over the new one.
    if (m_action) m_action->leaveSlot();
    setNoItemData();
    m_item = std::move(item);
    // `m_item` is already in place, because `createItemUIEx` reads its kind and the new action
    // takes its item from this slot.
    m_action = m_item ? createItemUIEx() : nullptr;
    refreshUI();
}

void MyItemUI::setNoItemData() {
    setUIEmpty(true);
    setLocked(false, false);
    setEquipSkill(false);
}

MyItemUIEx* MyItemUI::createItemUIEx() {
    switch (kindOf(*m_item)) {
        case ItemKind::Equipment:
            return make<EquipItemUIEx>(this);
        case ItemKind::Totem:
            return createTotemItemUIEx(this);
        case ItemKind::Gift:
            return make<GiftItemUIEx>(this);
        case ItemKind::Prop:
            return make<PropItemUIEx>(this);
        case ItemKind::Skill:
            return createSkillItemUIEx(this);
        case ItemKind::Other:
            break;
    }
    return make<MyItemUIEx>(this);
}

void MyItemUI::refreshUI() {
    if (m_action) m_action->refreshData();
}

void MyItemUI::setUIEmpty(bool empty) {
    // A worn slot looks the same filled or empty, and its `m_emptyBack` is null.
    if (m_isWorn) return;
    m_emptyBack->setVisible(empty);
    getRootWidget()->setVisible(!empty);
}

void MyItemUI::attachUISprite() {
    // Every refresh comes through here, so the old icon goes first; otherwise icons would pile up.
    detachUISprite();
    m_icon = m_action ? m_action->createUISprite() : nullptr;
    if (m_icon) UIHelper::addNodeToCenter(getRootWidget(), m_icon, kIconZ);
}

void MyItemUI::detachUISprite() {
    if (m_icon) std::exchange(m_icon, nullptr)->removeFromParent();
}

// --- Marks ---

void MyItemUI::showCount(bool shown) {
    if (!m_count) return;
    widget("count")->setVisible(shown);
    if (shown && m_item) m_count->setNumber(m_item->getCount());
}

void MyItemUI::setLocked(bool locked, bool animate) {
    if (m_lock) std::exchange(m_lock, nullptr)->removeFromParent();
    if (!locked) return;
    // Unlocking does not bring the count back; that is left to the next `refreshData` of the
    // action.
    showCount(false);
    m_lock = UIHelper::createSprite(image_ui_lock);
    m_lock->setScale(kLockScale);
    UIHelper::addNodeToLeftBottom(this, m_lock, kMarkZ);
    // The lock swings between scales 0.77 and 0.63, 0.4 seconds each way.
    if (animate) m_lock->runAction(pulse(0.4f, kLockScale * 1.1f, kLockScale * 0.9f));
}

void MyItemUI::setEquipSkill(bool shown) {
    if (m_equipMark) std::exchange(m_equipMark, nullptr)->removeFromParent();
    if (!shown) return;
    m_equipMark = UIHelper::createSprite(image_ui_skill_equip);
    UIHelper::addNodeToLeftBottom(this, m_equipMark, kMarkZ);
    m_equipMark->setPosition(m_equipMark->getPosition() + engine::Point{10, 10});
}

// --- States ---

void MyItemUI::showFocusFrame(int z) {
    if (!m_focusFrame) m_focusFrame = UIHelper::createNineSlice(image_ui_sel_yellow_big, getContentSize());
    // `setUIState` has taken the frame off already, but a state hook can also be called directly,
    // while the frame still has a parent.
    m_focusFrame->removeFromParent(false);
    UIHelper::addNodeToCenter(getRootWidget(), m_focusFrame, z);
}

void MyItemUI::toIdelState() {
    m_uiState = kIdle;
    if (m_action) m_action->toIdelState();
}

void MyItemUI::toFocusState() {
    showFocusFrame(kFocusZ);
    m_uiState = kFocus;
    if (m_action) m_action->toFocusState();
}

void MyItemUI::toDragState() {
    m_uiState = kDrag;
    // At 0 the frame lies beneath the icon, which is at 1; with the focus it lies above it.
    showFocusFrame(0);
}

void MyItemUI::toSwitchAbleState() {
    // Takes off an earlier arrow before the only reference to it is overwritten.
    removeArrowEffect();
    m_switchArrow = UIHelper::createSprite(image_small_arrow);
    m_switchArrow->setPosition({getContentSize().width / 2, getContentSize().height});
    addChild(m_switchArrow, kFocusZ);
    m_switchArrow->runAction(pulse(0.3f, 1.2f, 1));
    m_uiState = kSwitchAble;
}

// --- Dragging ---

void MyItemUI::dragMove(int x, int y) {
    if (isEmpty() || isStateOnDragOrDrift()) return;
    const engine::Point away = getScreenPoint() - engine::Point{static_cast<float>(x), static_cast<float>(y)};
    // The distance is taken from the slot's lower left corner, not from where the touch began, and
    // one axis is enough. For a side of 100, a distance of 67 gives 100 and is not yet beyond; 68
    // gives 102 and starts the drag.
    const auto isBeyond = [](float distance, float side) {
        return std::abs(std::trunc(distance * 1.5f)) > side;
    };
    if (isBeyond(away.x, getContentSize().width) || isBeyond(away.y, getContentSize().height))
        setUIState(kDrag);
}

void MyItemUI::restorePos() {
    if (!isStateOnDrag()) return;
    // Drifting is set before the flight, so that `dragMove` refuses a new drag until
    // `removeItemMoveTexture` makes the slot idle.
    toDriftState();
    restoreNormalPos(*this, *this, {this, &MyItemUI::removeItemMoveTexture});
}

void MyItemUI::restoreNormalPos(MyItemUI& moving, const MyItemUI& target, Handler arrived,
                                engine::Object* value) {
    // The target's corner as seen from the moving slot. When both are the same slot, as in
    // `restorePos`, this is zero and the icon returns to the middle of its own square.
    const engine::Point way = moving.convertToNodeSpace(target.getScreenPoint());
    const engine::Size size = moving.getContentSize();
    if (moving.m_icon) {
        moving.m_icon->runAction(
            make<engine::MoveTo>(kDriftSeconds, way + engine::Point{size.width / 2, size.height / 2}));
    }
    // The time is kept by a node of its own and not by the icon, so the handler is called even if
    // the slot has no icon or the icon is replaced on the way.
    auto* arrival = make<Arrival>(std::move(arrived), value);
    moving.addChild(arrival);
    arrival->runAction(make<engine::Sequence>(make<engine::Delay>(kDriftSeconds),
                                              make<engine::Call>(arrival, &Arrival::tell)));
}
