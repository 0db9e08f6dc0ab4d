/*
 * Runs a dialog from its layout through fading in, normal use and fading out to its removal. The
 * init methods build board, close button and title; open puts the dialog into the scene and starts
 * the fade, whose last step calls toNormal. Closing likewise ends in toFinish, which removes the
 * dialog and tells its handlers. During both fades a shield lies over the content. The m_isOpen
 * flag pairs the open and close events, also when the dialog is removed without being closed.
 */
#include "Classes/ui/CloseButtonDialog.h"

#include "assets/catalogue.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/Shade.h"
#include "Classes/ui/TouchShield.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <limits>

using engine::make;
using Curve = engine::Ease::Curve;

namespace {

constexpr float kDesignHeight = 640;
constexpr int kCloseButtonZ = 100;
constexpr int kTitleZ = 1000;
constexpr float kTitleSize = 24;
constexpr float kTitleMargins = 40;
// Shared by both fades, so that starting one can stop the other.
constexpr int kFadingTag = 7001;

engine::Action* scaleTo(float seconds, float scale, Curve curve) {
    return make<engine::Ease>(make<engine::ScaleTo>(seconds, scale), curve);
}

}  // namespace

bool CloseButtonDialog::init(const std::string& layout, const std::string& titleKey) {
    // Must be set before init(), because createRootWidget reads it.
    m_layout = layout;
    if (!init()) return false;
    if (!titleKey.empty()) setTitleByKey(titleKey);
    return true;
}

bool CloseButtonDialog::init() {
    MyWidgetLayer::init();
    WidgetLayout* root = createRootWidget();
    // Without its layout the dialog cannot be built, and the failure is passed on to the caller.
    if (!root) return false;
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    // Centres the board: on a screen 768 high it is raised by (768 - 640) / 2 = 64.
    setPosition(
        {(screen.width - root->getWidth()) / 2, root->getPositionY() + (screen.height - kDesignHeight) / 2});
    setRootLayout(root, true);

    setContentBackground();
    if (const WidgetLayout* grid = findWidget("backGrid")) {
        m_backGrid =
            put("backGrid", UIHelper::createNineSlice(image_ui_board_background_deep, grid->getContentSize()),
                Align::Center, -1);
    }
    addCloseButton();
    addTitle();

    setVisible(false);
    setZOrder(SceneOrder::kDialog);
    setTag(kTag);
    return true;
}

WidgetLayout* CloseButtonDialog::createRootWidget() {
    return UIHelper::getWidgetLayout(m_layout, true, getLayoutMap());
}

CCScaleButton* CloseButtonDialog::createCloseBtn() {
    return CCScaleButton::create(image_ui_closebtn_board);
}

void CloseButtonDialog::setContentBackground() {
    // Else the buttons and badges behind it would pass for its own.
    addShade(getRootWidget());
    m_contentBg = UIHelper::setUIBoardBackground4090(getRootWidget());
}

void CloseButtonDialog::addCloseButton() {
    m_closeButton = createCloseBtn();
    // A subclass may return null to go without the button, which is why the fades check for it
    // too.
    if (!m_closeButton) return;
    m_closeButton->setTarget(this, &CloseButtonDialog::closeCallback);
    m_closeButton->setTouchEnabled(true);
    UIHelper::addNodeToCenter(m_closeButton, UIHelper::createSprite(image_ui_closebtn));
    UIHelper::addNodeToRightTop(getRootWidget(), m_closeButton, kCloseButtonZ);
    // A layout can name its own place for the button; otherwise it stays in the upper right
    // corner.
    if (const WidgetLayout* place = findWidget("closeBtn")) {
        const engine::Rect box = place->getBoundingBox();
        m_closeButton->setPosition({box.midX(), box.midY()});
    }
}

void CloseButtonDialog::addTitle() {
    WidgetLayout* panel = findWidget("titlePanel");
    if (!panel) return;
    m_titleBg = UIHelper::setBackground(panel, image_ui_alterlayout_title);
    m_titleBg->setContentSize(m_titleBg->getImageSize());
    m_title = put("titlePanel", MyLabel::createByKey("", kTitleSize, true));
    // The panel stays hidden until setTitleByKey gives it a text, so a dialog without a title
    // shows no empty board.
    panel->setVisible(false);
    panel->setZOrder(kTitleZ);
}

void CloseButtonDialog::setTitleByKey(const std::string& key) {
    // Layouts without a title panel have no label, and the title is then ignored.
    if (!m_title) return;
    m_title->setStringByKey(key);
    widget("titlePanel")->setVisible(true);
    const float width = m_title->getRealSize().width;
    const engine::Size board = m_titleBg->getContentSize();
    // On a board 300 wide a text may take 260; one of 280 widens the board to 336.
    if (width > board.width - kTitleMargins) m_titleBg->setContentSize({width * 1.2f, board.height});
}

// --- Coming and going ---

void CloseButtonDialog::open(int z) {
    engine::Scene* scene = UIHelper::getScene();
    if (!scene) return;
    // A dialog that already has a parent stays there, and z is then ignored.
    if (!getParent()) scene->addChild(this, z);
    toFadeIn();
}

CloseButtonDialog* CloseButtonDialog::getForemost() {
    const engine::Scene* scene = UIHelper::getScene();
    CloseButtonDialog* foremost = nullptr;
    for (const auto& child : scene ? scene->getChildren() : std::vector<engine::Ref<engine::Node>>()) {
        auto* dialog = dynamic_cast<CloseButtonDialog*>(child.get());
        // Looks only at direct children of the scene. A dialog that is fading out still counts, as
        // m_isOpen is cleared only at the end.
        if (dialog && dialog->m_isOpen && (!foremost || dialog->isDrawnAfter(*foremost))) foremost = dialog;
    }
    return foremost;
}

void CloseButtonDialog::toFadeIn() {
    // A repeated call does nothing, but a dialog that is just fading out is brought back.
    if (m_isOpen && getState() != kFadeOut) return;
    MyWidgetLayer::toFadeIn();
    // Must come before shield and holdTouches, because it also undoes both of them.
    stopFading();
    if (m_closeButton) m_closeButton->setEnabled(true);
    shield();
    holdTouches();
    engine::Director::shared().getKeyDispatcher().setTextDelegate(nullptr);
    // Grows slightly past full size and settles within 0.17 seconds; only then does toNormal let
    // touches through.
    runAction(make<engine::Sequence>(scaleTo(0.14f, 1.1f, Curve::ExponentialOut),
                                     scaleTo(0.03f, 1, Curve::SineOut),
                                     make<engine::Call>(this, &CloseButtonDialog::toNormal)))
        ->setTag(kFadingTag);
    // Posted only on the change from closed to open, so a dialog brought back while fading out is
    // not counted twice.
    if (!std::exchange(m_isOpen, true)) EventUtil::postEvent(MyProtocal::Msg_DialogOpen);
}

void CloseButtonDialog::toNormal() {
    MyWidgetLayer::toNormal();
    takeTouches();
    // A fade-out that was interrupted may have left it partly transparent.
    setOpacity(255);
    toPrepareData();
}

void CloseButtonDialog::toFadeOut() {
    // Keeps a second request to close from restarting the fade.
    if (getState() == kFadeOut || getState() == kFinished) return;
    MyWidgetLayer::toFadeOut();
    stopFading();
    if (m_closeButton) m_closeButton->setEnabled(false);
    shield();  // a second press would buy a second time
    engine::Director::shared().getTouchDispatcher().cancelUnder(*this);
    // Takes 0.4 seconds: 0.1 to swell, then 0.3 to shrink, while the fading is over after the
    // first 0.1 of that.
    runAction(make<engine::Sequence>(make<engine::ScaleTo>(0.1f, 1.1f),
                                     make<engine::Together>(make<engine::FadeOut>(0.1f),
                                                            scaleTo(0.3f, 0.3f, Curve::ExponentialOut)),
                                     make<engine::Call>(this, &CloseButtonDialog::toFinish)))
        ->setTag(kFadingTag);
}

void CloseButtonDialog::toFinish() {
    if (getState() == kFinished) return;
    // Keeps the dialog alive to the end of this method, as removeFromParent may give up the last
    // other reference.
    const engine::Ref<CloseButtonDialog> held = this;
    MyWidgetLayer::toFinish();
    stopFading();
    // Cleared before the removal, or onExit would post the close event as well.
    m_isOpen = false;
    removeFromParent();
    // Goes through a copy, so a handler may change the list while it runs.
    for (const Handler& handler : std::vector(m_onFinished))
        handler(this);
    EventUtil::postEvent(MyProtocal::Msg_DialogClose);
}

void CloseButtonDialog::shield() {
    if (m_shield) m_shield->removeFromParent();
    m_shield = make<TouchShield>();
    // The highest possible order puts the shield above everything else in the dialog.
    addChild(m_shield.get(), std::numeric_limits<int>::max());
}

void CloseButtonDialog::takeTouches() {
    if (m_shield) m_shield->removeFromParent();
    releaseTouches();
}

void CloseButtonDialog::stopFading() {
    stopActionByTag(kFadingTag);
    takeTouches();
}

bool CloseButtonDialog::isSceneRunning() const {
    const Node* top = this;
    while (top->getParent())
        top = top->getParent();
    return top->isRunning();
}

void CloseButtonDialog::onExit() {
    MyWidgetLayer::onExit();
    // After toFinish the flag is already false, and there is nothing left to report.
    if (!std::exchange(m_isOpen, false)) return;
    // Somebody has simply removed it, or what it lies in. Those who count dialogs must hear of that too.
    setState(kFinished);
    // Stays silent when the whole scene is stopping and not just this dialog.
    if (isSceneRunning()) EventUtil::postEvent(MyProtocal::Msg_DialogClose);
}

bool CloseButtonDialog::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    if (getState() == kNormal) MyWidgetLayer::ccTouchBegan(touch, event);
    // Claims the touch in every state, so nothing behind the dialog gets it; the content hears of
    // it only in the normal state.
    return true;
}
