/*
 * Lays out the deployment bar, the buttons and the line-up panel, and gives each touch to one
 * owner. `ccTouchBegan` finds the owner and keeps the finger, moves go on to the bar alone, and
 * the end either presses a button or, if it was a tap, shows a unit or totem. One finger is
 * followed at a time, through `m_finger` and `m_owner`. `enter` sets `m_isLocked`, after which the
 * bar takes no new touches and clearing is refused.
 */
#include "Classes/war/ui/PrepareUI.h"

#include "assets/catalogue.h"
#include "Classes/configs/LayoutEditType.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/FightLayout_Editor.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderTotem.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/UnitInfoBox.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/ui/WarHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

namespace {

constexpr int kDesignWidth = 960;
constexpr float kSlideTime = 0.3f;
/// Further to the right, the screen is still sliding in.
constexpr float kLargestOffset = 10;

/// A figure stands a little above its cell.
RenderUnit* findFigure(engine::Point point) {
    constexpr int kQuarterCell = WarHelper::kGridSize / 4;
    // The point is lowered by a quarter of a cell before the search, so that a tap on the part of
    // a figure above its cell still finds it.
    return RenderUnitHelper::findTouchUnit({point.x, point.y - kQuarterCell});
}

Bonus* findTotem(const RenderArmy& army, engine::Point point) {
    // The right totem is asked only if the left one was not hit.
    Bonus* left = army.getLeftTotem()->checkTouch(point);
    return left ? left : army.getRightTotem()->checkTouch(point);
}

}  // namespace

bool PrepareUI::init(WarController* controller) {
    MyWidgetLayer::init("ui_war_prepare.json");
    m_controller = controller;
    // The order matters: the bar is built from a pointer to the manager, and `addBar` needs the
    // bar.
    m_manager.emplace(controller);
    m_bar.emplace(getDragUIManager());
    addLineupPanel();
    addBar();
    addConfirmButtons();
    return true;
}

void PrepareUI::refresh() {
    m_bar->onArmyChanged();
}

CCScaleButton* PrepareUI::createBoardButton(const ImageData& icon, Handler handler) {
    CCScaleButton* button = CCScaleButton::create(image_ui_closebtn_board, std::move(handler));
    UIHelper::addNodeToCenter(button, UIHelper::createSprite(icon));
    return button;
}

CCScaleButton* PrepareUI::addBoardButton(const std::string& name, const ImageData& icon, Handler handler) {
    CCScaleButton* button = put(name, createBoardButton(icon, std::move(handler)));
    // Buttons in this group get their touches through `findOwner`, not by themselves.
    getMyMenuItemGroup()->addMenuItem(button);
    return button;
}

void PrepareUI::keepAtRightEdge(engine::Node* widget) {
    // On a screen 1136 wide the widget moves 176 to the right; at the design width it stays. The
    // shift is added to the present position, so a second call would move it again.
    widget->setPositionX(widget->getPosition().x +
                         static_cast<float>(UIHelper::getVisibleWidth() - kDesignWidth));
}

void PrepareUI::addLineupPanel() {
    setBackground("layout_alter", image_ui_layoutbtn_board);
    keepAtRightEdge(getLayoutAlter());
    // Side by side, so each takes its own touches.
    m_switchButton = addButton("switch", image_ui_switch_layout_board, {this, &PrepareUI::slidePanel});
    m_readButton = addButton("read_layout", image_ui_layout_readbtn,
                             [this] { openlayoutEditer(&LayoutEditType::let_read); });
    m_saveButton = addButton("save_layout", image_ui_layout_savebtn,
                             [this] { openlayoutEditer(&LayoutEditType::let_save); });
}

void PrepareUI::addBar() {
    m_bar->initLayout(widget("dragui_layout"));
    addBoardButton("switch_layout", image_ui_button_changerow, [this] { m_bar->switchUnitUIs(); });
    addBoardButton("delete_layout", image_ui_button_deletelayout, {this, &PrepareUI::askToClear});
}

void PrepareUI::addConfirmButtons() {
    keepAtRightEdge(widget("right"));
    setBackground("right_underline", image_ui_num_board);
    m_backButton = addBoardButton("quit", image_ui_closebtn, {this, &PrepareUI::back});
    m_enterButton = addBoardButton("enter", image_ui_button_confirm, {this, &PrepareUI::enter});
}

void PrepareUI::activeConfirmButton(bool active) {
    m_enterButton->setVisible(active);
    m_backButton->setVisible(active);
}

void PrepareUI::toNormal() {
    MyWidgetLayer::toNormal();
    m_bar->toNormal();
}

// --- Buttons ---

void PrepareUI::enter() {
    // Ignored while the bar is in any state but normal, such as during a drag, or while no unit is
    // placed.
    if (m_bar->getState() != DragUICreator::kNormal || m_controller->getLayout().empty()) return;
    // Locked before the event is posted, so that whoever handles it already finds the formation
    // fixed.
    m_isLocked = true;
    EventUtil::postEvent(MyProtocal::Msg_Start);
}

void PrepareUI::back() {
    if (m_bar->getState() == DragUICreator::kNormal) m_controller->quitWar();
}

void PrepareUI::askToClear() {
    if (m_isLocked) return;
    // Nothing is cleared yet; `onClearAnswered` does that, and only for the OK button.
    MyMessageBox::showConfirm("", LOC_STR("str_confirm_to_clean_armys"), {this, &PrepareUI::onClearAnswered});
}

void PrepareUI::onClearAnswered(int button, void* /*value*/) {
    if (button == BoxAnswer::kOk) m_controller->resetLayout({});
}

void PrepareUI::slidePanel() {
    using namespace engine;
    // Flipped first, so below it means where the panel is going. It starts out, so the first press
    // slides it to the right and turns the button to 180 degrees.
    m_isPanelOut = !m_isPanelOut;
    // The three buttons stay off until the slide is over. The move is relative, and a press
    // halfway would start a second one on top of it.
    disableButton();
    // The distance is the part of the panel to the right of the switch button, which thus stays in
    // reach. With a panel 300 wide and a button that ends at 60, it is 240.
    const float way = getLayoutAlter()->getWidth() - widget("switch")->getBoundingBox().maxX();
    getLayoutAlter()->runAction(make<Sequence>(make<MoveBy>(kSlideTime, Point{m_isPanelOut ? -way : way, 0}),
                                               make<Call>(this, &PrepareUI::enableButton)));
    m_switchButton->runAction(make<RotateTo>(kSlideTime, m_isPanelOut ? 0.0f : 180.0f));
}

void PrepareUI::setPanelEnabled(bool enabled) {
    for (CCScaleButton* button : {m_switchButton, m_readButton, m_saveButton})
        button->setEnabled(enabled);
}

void PrepareUI::openlayoutEditer(const LayoutEditType* type) {
    openDialog<FightLayout_Editor>(type, m_controller);
}

// --- Touches ---

bool PrepareUI::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    if (getState() != kNormal) return false;
    // A new finger takes over from the one before. The old touch has to be cancelled before
    // `findOwner` starts the next.
    cancelTouch();
    // This is where the layer's own origin lies in the world, not the finger: at 11 the touch is
    // refused, at 10 it is taken.
    if (convertToWorldSpace({}).x > kLargestOffset) return false;
    m_owner = findOwner(touch, event);
    if (m_owner != kNobody) m_finger = touch;
    return m_owner != kNobody;
}

PrepareUI::Owner PrepareUI::findOwner(engine::Touch* touch, engine::Event* event) {
    const engine::Point point = touch->getLocation();
    // The first to accept gets the touch, and the order decides where things overlap: bar,
    // buttons, figures, totems. The bar and the button group begin their own handling when asked,
    // so neither may be asked after another has accepted.
    if (!m_isLocked && m_bar->touchBegin(point)) return kBar;
    if (getMyMenuItemGroup()->ccTouchBegan(touch, event)) return kButtons;
    if (findFigure(point)) return kUnit;
    return findTotem(*m_controller->getRenderArmy(), point) ? kTotem : kNobody;
}

void PrepareUI::ccTouchMoved(engine::Touch* touch, engine::Event* /*event*/) {
    // For buttons, units and totems a move changes nothing here; whether it was a drag is judged
    // at the end.
    if (m_finger == touch && m_owner == kBar) m_bar->touchMove(touch->getLocation());
}

void PrepareUI::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    if (m_finger != touch) return;
    // Finger and owner are cleared before any handler runs, since a button may change the screen
    // or call `cancelTouch`. The owner lives on in the local copy.
    m_finger = nullptr;
    const Owner owner = std::exchange(m_owner, kNobody);
    // If the layer has left its normal state since the touch began, the touch is dropped without
    // effect.
    if (getState() != kNormal) return;
    if (owner == kButtons) return getMyMenuItemGroup()->ccTouchEnded(touch, event);
    m_bar->touchEnd();
    // A drag ends here; only a tap goes on to show information.
    if (UIHelper::isTouchDraged(touch)) return;

    const engine::Point point = touch->getLocation();
    if (owner == kTotem) return checkShowTotem(point);
    // The unit is looked up again where the finger was lifted, and nothing is shown if none is
    // there. In the bar the point is taken as it is, while on the field it is lowered as in
    // `findFigure`.
    if (RenderUnit* view = owner == kBar ? RenderUnitHelper::findTouchUnit(point) : findFigure(point))
        showUnitInfo(view);
}

void PrepareUI::ccTouchCancelled(engine::Touch* touch, engine::Event* /*event*/) {
    if (m_finger == touch) cancelTouch();
}

void PrepareUI::cancelTouch() {
    m_bar->touchCancel();
    // The group is handed the finger, so this must come before `m_finger` is cleared.
    getMyMenuItemGroup()->ccTouchCancelled(m_finger, nullptr);
    m_finger = nullptr;
    m_owner = kNobody;
}

void PrepareUI::showUnitInfo(RenderUnit* view) {
    UnitInfoBox::show(view->getLogicUnit(), m_controller);
}

void PrepareUI::checkShowTotem(engine::Point point) {
    m_controller->showTotemInfo(point, m_controller);
}
