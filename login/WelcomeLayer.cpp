/*
 * Runs the title screen from the first checks to the sign-in. `onEnter` starts two checks, the
 * version with its worlds and the resources, and whichever ends last brings up the play button and
 * the server bar. `m_waited`, `m_startDue` and `m_retryDue` hold an outcome back until the waiting
 * sign has been up long enough, and `update` then delivers it. The play button leads by way of the
 * player's own account or the channel's login to the process board. Once `m_processBoard` exists,
 * the start controls stay away and the next scene comes from it.
 */
#include "login/WelcomeLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/SwitchProgress.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/CCLocalizedImage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/loadres/ResourceUpdateManager.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/platform/Platform.h"
#include "login/AppChannel.h"
#include "login/DefaultEntranceLayer.h"
#include "login/LoadingBoard.h"
#include "login/LoginBoard.h"
#include "login/LoginHelper.h"
#include "login/LoginProcessBoard.h"
#include "login/ServerChoiceLayer.h"
#include "login/TitleScenery.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "net/VerCheckData.h"
#include "skeleton/AnimItem.h"
#include "skeleton/Skeleton.h"

#include <json/value.h>

using engine::make;
using engine::Node;

namespace {

// The least time in seconds that the waiting sign stays up. A check that ends after 0.4 s is noted
// and takes effect in the first frame at 1.5 s or later.
constexpr float kShortestWait = 1.5f;
constexpr float kSignInDelay = 0.1f;
// Marks the delayed sign-in action, so that `onLoginEnd` can tell that one is already pending.
constexpr int kSignInTag = 1;

constexpr int kProgressZ = 10;
// Above `kProgressZ`, so that the sheets lie over the progress boards.
constexpr int kSheetZ = 100;

// Middles, from the middle of the screen
constexpr engine::Point kPlayPlace{0, -48};
constexpr engine::Point kServerBarPlace{0, -148};
constexpr engine::Point kFailurePlace{0, -60};
constexpr engine::Point kRetryPlace{0, -135};

constexpr float kBarHeight = 40;
constexpr float kBarPadding = 18;
constexpr float kVersionMargin = 10;
constexpr float kPressedScale = 1.2f;
/// A finger may miss a control by a fifth of its size.
constexpr float kReach = 1.4f;
constexpr engine::Color3B kGold{255, 214, 110};

/// Any node as a button.
class TitleButton : public CCScaleButton {
public:
    bool init(Node* face, Handler handler) { return initWithNormalSprite(face, std::move(handler)); }
};

/// Its picture is part of the logo.
class PlayButton : public CCScaleButton {
public:
    // `area` is an empty node that only takes fingers. What the player sees of a press is done by
    // the scenery, which therefore has to live as long as the button.
    bool init(TitleScenery* scenery, Node* area, Handler handler) {
        m_scenery = scenery;
        return initWithNormalSprite(area, std::move(handler));
    }
    void selected() override { m_scenery->pressPlayButton(true); }
    void unselected() override { m_scenery->pressPlayButton(false); }

private:
    TitleScenery* m_scenery = nullptr;
};

/// Where a control of this size takes fingers.
Node* createTouchArea(engine::Size size) {
    Node* area = make<Node>();
    // A control of 100 by 40 takes fingers in an area of 140 by 56.
    area->setContentSize({size.width * kReach, size.height * kReach});
    return area;
}

void place(Node* parent, CCScaleButton* button, const char* name, engine::Point fromMiddle) {
    button->setNodeName(name);
    // The position is counted in the parent's coordinates, so the parent must not be shifted
    // itself; `m_retry` is left at its origin for this.
    button->setPosition(ScreenLayout::getVisibleCenter() + fromMiddle);
    button->setScaleParam(kPressedScale);
    button->setTouchEnabled(true);
    parent->addChild(button);
}

engine::NineSlice* createTextBack(engine::Size size) {
    return UIHelper::createNineSlice(image_login_text_bg, size);
}

Node* createServerBar(const std::string& world) {
    MyLabel* name = MyLabel::create(UIHelper::getString(LOC_STR("str_select_server"), world), 20);
    MyLabel* choose = MyLabel::createByKey("str_click_choose", 22);
    choose->setColor(kGold);
    Node* texts = make<Node>();
    texts->setContentSize(
        {name->getContentSize().width + kBarPadding + choose->getContentSize().width, kBarHeight});
    UIHelper::addNodeToLeftCenter(texts, name);
    UIHelper::addNodeToRightCenter(texts, choose);

    // Labels 200 and 100 wide make the texts 200 + 18 + 100 = 318 and the bar 318 + 36 = 354 wide.
    // The touch area around it is larger still.
    const engine::Size size(texts->getContentSize().width + 2 * kBarPadding, kBarHeight);
    Node* bar = createTouchArea(size);
    UIHelper::addNodeToCenter(bar, createTextBack(size));
    UIHelper::addNodeToCenter(bar, texts);
    return bar;
}

std::string versionText(const char* key, const std::string& version) {
    return HString::format("%s:%s", LOC_STR(key), version);
}

std::string newVersionText(const char* key) {
    // Here the localized text itself is the format that takes the version, unlike in
    // `versionText`, where the text is only the label before the colon.
    return HString::format(LOC_STR(key), VerCheckData::instance().getNewVersion());
}

ResourceUpdateManager& resources() {
    return *ResourceUpdateManager::sharedManager();
}

}  // namespace

WelcomeLayer::WelcomeLayer() = default;
WelcomeLayer::~WelcomeLayer() = default;

// --- The picture ---

bool WelcomeLayer::init() {
    MyWidgetLayer::init();
    setContentSize(ScreenLayout::getVisibleRect().size);
    m_scenery = make<TitleScenery>();
    addChild(m_scenery);
    addServerBar();
    addPlayButton();
    addRetry();
    addUpdateBoard();
    addVersions();

    // Has to come before `addEntrance` and `updateSelectWorld`, which both read the login data.
    LoginData::instance().readFile();
    addEntrance();
    CCLocalizedImage::init();
    updateSelectWorld();
    // Touches the scenery, both buttons and the entrance, so all of them must exist by now. The
    // controls stay hidden until the checks are through.
    hideBtns();

    // The listeners come last because their handlers use the controls built above.
    listen(MyProtocal::Msg_ShowLoginBoard, {this, &WelcomeLayer::showLoginBoard});
    listen(MyProtocal::kOnLoginEnd, {this, &WelcomeLayer::onLoginEnd});
    listen(MyProtocal::kResUpdateFailed, {this, &WelcomeLayer::onResUpdateFailed});
    listen(MyProtocal::kSelServerOk, {this, &WelcomeLayer::updateSelectWorld});
    scheduleUpdate();
    return true;
}

void WelcomeLayer::addPlayButton() {
    const engine::Size size(static_cast<float>(image_landing4.w), static_cast<float>(image_landing4.h));
    // The button gets the measures of `image_landing4`, as its own node has no picture to take
    // them from.
    m_play =
        make<PlayButton>(m_scenery, createTouchArea(size), Handler(this, &WelcomeLayer::playBtnCallback));
    place(this, m_play, "play", kPlayPlace);
}

void WelcomeLayer::addServerBar() {
    // Starts with an empty face; `updateSelectWorld` puts in the real one as soon as a world is
    // known.
    m_serverBar = make<TitleButton>(make<Node>(), Handler(this, &WelcomeLayer::showServerBoard));
    place(this, m_serverBar, "server_bar", kServerBarPlace);
}

void WelcomeLayer::addRetry() {
    // Holds the message and the button together, so that `setRetryVisible` switches both at once.
    m_retry = make<Node>();
    addChild(m_retry);
    MyLabel* text = MyLabel::createByKey("str_update_failed", 24);
    for (Node* part : std::initializer_list<Node*>{
             createTextBack({text->getContentSize().width + 100, kBarHeight}), text}) {
        part->setPosition(ScreenLayout::getVisibleCenter() + kFailurePlace);
        m_retry->addChild(part);
    }

    // Not a node, so `update` has to advance it each frame.
    m_retryAnimation = engine::Ref<AnimItem>::adopt(new AnimItem(spine_login_retry));
    m_retryAnimation->setUpdateZOrderEnabled(false);
    m_retryAnimation->changePlayer("stand", false, true);
    Node* area = make<Node>();
    // Set even without a skeleton, so the button keeps its touch area when there is no picture.
    area->setContentSize(m_retryAnimation->getSize());
    if (Skeleton* skeleton = m_retryAnimation->getSkeleton()) {
        const std::string& language = CCLocalizedString::Instance()->getLanguage();
        // The word on the button is a picture with two variants: index 0 for "cn" and "tw", 1 for
        // all other languages.
        if (Bone* word = skeleton->findBone("retry_cn"))
            word->setAttachIndex(language == "cn" || language == "tw" ? 0 : 1);
        skeleton->setPosition({area->getContentSize().width / 2, 0});
        area->addChild(skeleton);
    }
    place(m_retry, make<TitleButton>(area, Handler(this, &WelcomeLayer::retryBtnCallback)), "retry",
          kRetryPlace);
}

void WelcomeLayer::addUpdateBoard() {
    m_updateBoard = LoadingBoard::create();
    m_updateBoard->getSwitchProgress()->setTip("str_wait_for_resource_update");
    // The bar inside stays visible for good; later only the board around it is shown and hidden.
    m_updateBoard->getSwitchProgress()->setVisible(true);
    m_updateBoard->setVisible(false);
    UIHelper::addNodeToBottomCenter(this, m_updateBoard, kProgressZ);
}

void WelcomeLayer::addVersions() {
    MyLabel* current =
        MyLabel::create(versionText("str_currently_version", APPConfig::_instance.getVersion()), 20);
    m_latestVersion = MyLabel::create("", 20);
    float top = getContentSize().height - kVersionMargin;
    for (MyLabel* label : {current, m_latestVersion}) {
        label->setAnchorPoint({0, 1});
        label->setPosition({kVersionMargin, top});
        addChild(label);
        // Steps by the height of the current version's label, since the latest version has no text
        // until `announceNewVersion` sets it.
        top -= current->getContentSize().height;
    }
}

void WelcomeLayer::addEntrance() {
    m_entrance = DefaultEntranceLayer::create(this);
    addChild(m_entrance);
    m_entrance->updatePosition();
    AppChannel& channel = *AppChannel::sharedAppChannel();
    // Fills in the type of the stored login only where none is set, so a type chosen earlier is
    // kept.
    if (channel.getChannelLoginType() == AppChannel::kNoChannel) {
        channel.setChannelLoginType(
            AppChannel::ChannelLoginType{LoginData::instance().getCurrent().channelType});
    }
}

void WelcomeLayer::updateSelectWorld() {
    const std::string world = LoginData::instance().getSelectedWorldName();
    // Without a selected world the face is an empty node, and the bar shows nothing.
    m_serverBar->setNormalImage(world.empty() ? make<Node>() : createServerBar(world));
}

// Can be called as often as needed. It does nothing once the process board exists, and before the
// shortest wait is over it only notes that the start is due, for `update` to call it again.
void WelcomeLayer::showStartBtns() {
    if (m_processBoard) return;
    m_startDue = mustWaitOn();
    if (m_startDue) return;
    endWaiting();
    m_scenery->showPlayButton(true);
    m_play->setVisible(true);
    m_serverBar->setVisible(true);
    // True goes with showing the controls, and `hideBtns` passes false; the two calls have to stay
    // a pair.
    m_entrance->hideLayer(true);
}

void WelcomeLayer::hideBtns() {
    // Without this, `update` would bring the buttons back as soon as the wait is over.
    m_startDue = false;
    m_scenery->showPlayButton(false);
    m_play->setVisible(false);
    m_serverBar->setVisible(false);
    m_entrance->hideLayer(false);
}

void WelcomeLayer::setRetryVisible(bool visible) {
    // Only showing may be put off. Hiding works at once and also cancels a retry that was still
    // due.
    m_retryDue = visible && mustWaitOn();
    if (m_retryDue) return;
    m_retry->setVisible(visible);
    // Not done when hiding: `checkBeforeStart` hides the retry right after it has started the
    // wait, which must go on.
    if (visible) endWaiting();
}

// --- Before the start ---

void WelcomeLayer::onEnter() {
    SharedMapManager& board = SharedMapManager::sharedManager();
    // Reading removes the values, so an error left by an earlier scene is shown once and not at
    // each later entry.
    const int error = board.getAndRemoveValue<int>(SPara::kErrorCode);
    const int command = board.getAndRemoveValue<int>(SPara::kCmd);
    MyWidgetLayer::onEnter();
    if (error != 0) ToastBox::show(UIHelper::getErrString(error, command));
    checkBeforeStart();
}

void WelcomeLayer::checkBeforeStart() {
    // Must be set before the checks below. With the worlds already known `versionCheck` ends at
    // once, and `showStartBtns` would then find no wait to hold it back.
    m_waited = 0;
    WaitIndicator::s_delay = 0;
    WaitIndicator::showWaiting();
    setRetryVisible(false);
    // Lets `update` follow the resources again, also after a failure that had stopped it.
    m_updateFinished = false;
    // A version check that has succeeded is not repeated; only what is still open is started
    // again.
    if (!m_versionChecked) versionCheck();
    if (resources().getState() != ResourceUpdateManager::kDone) resources().checkCfgVersion();
}

bool WelcomeLayer::isReady() const {
    return m_versionChecked && resources().getState() == ResourceUpdateManager::kDone;
}

bool WelcomeLayer::mustWaitOn() const {
    // Without a running wait `m_waited` is empty and nothing is held back. At 0.4 s this is true,
    // at 1.5 s false.
    return m_waited && *m_waited < kShortestWait;
}

void WelcomeLayer::endWaiting() {
    // Hides the sign only while a wait of this layer is running, so calling it twice does no harm.
    if (m_waited) WaitIndicator::hideWaiting();
    m_waited.reset();
}

void WelcomeLayer::update(float seconds) {
    m_retryAnimation->update(seconds);
    if (m_waited) *m_waited += seconds;
    // At most one of the two is delivered in a frame, with the retry first. Each call clears its
    // own flag once the wait is over.
    if (m_retryDue) {
        setRetryVisible(true);
    } else if (m_startDue) {
        showStartBtns();
    }
    if (!m_updateFinished) followResourceUpdate(seconds);
}

void WelcomeLayer::followResourceUpdate(float seconds) {
    const ResourceUpdateManager::State state = resources().getState();
    m_updateBoard->setVisible(state == ResourceUpdateManager::kDownloading);
    if (state == ResourceUpdateManager::kDownloading) {
        // The board with its progress takes the place of the waiting sign, so the shortest wait
        // does not apply here.
        endWaiting();
        hideBtns();
        m_updateBoard->getSwitchProgress()->setValue(resources().loadingProcess(seconds));
    } else if (state == ResourceUpdateManager::kDone) {
        // Ends the polling. If the version is still open, no buttons appear here, and
        // `versionCheckFinished` shows them later.
        m_updateFinished = true;
        if (isReady()) showStartBtns();
    }
}

void WelcomeLayer::onResUpdateFailed() {
    // Also drops a start that was still due, so that the buttons cannot turn up beside the retry.
    hideBtns();
    setRetryVisible(true);
    m_updateBoard->getSwitchProgress()->setValue(0);
    m_updateBoard->setVisible(false);
    // Stops `followResourceUpdate` until `checkBeforeStart` begins a new round.
    m_updateFinished = true;
}

// --- The version ---

void WelcomeLayer::versionCheck() {
    // Worlds known from an earlier check are used again without asking the server.
    if (VerCheckData::instance().getWorlds().empty()) {
        askForWorlds();
    } else {
        versionCheckFinished();
    }
}

void WelcomeLayer::askForWorlds() {
    // `kCheckVersion` is one of the commands whose errors the filter in `NetMsgProcess` leaves to
    // the caller, so the failure has to be shown by `onVersionCheckFailed`.
    request(Requests::kCheckVersion, Json::objectValue, &WelcomeLayer::worldListNetCallback, false)
        .onFailure({this, &WelcomeLayer::onVersionCheckFailed});
}

void WelcomeLayer::worldListNetCallback(NetResponse* reply) {
    // The order matters: the login data is set up from the check data stored here, and the server
    // bar then shows the world that results.
    VerCheckData::instance().fromJson(reply->json);
    LoginData::instance().initFromCheckData();
    updateSelectWorld();
    if (!VerCheckData::instance().getNewVersion().empty()) announceNewVersion();
    versionCheckFinished();
}

void WelcomeLayer::onVersionCheckFailed(NetResponse* reply) {
    // A failure that arrives after the layer has left the stage or the sign-in has begun is
    // ignored.
    if (!isRunning() || m_processBoard) return;
    ToastBox::show(UIHelper::getErrString(reply));
    setRetryVisible(true);
    hideBtns();
}

void WelcomeLayer::versionCheckFinished() {
    m_versionChecked = true;
    if (isReady()) showStartBtns();
}

void WelcomeLayer::announceNewVersion() {
    m_latestVersion->setString(versionText("str_latest_version", VerCheckData::instance().getNewVersion()));
    const BoxAnswer answer(this, &WelcomeLayer::newVersionCallback);
    // A forced version gets a plain message, an optional one a box to confirm; both answers end in
    // `newVersionCallback`.
    if (VerCheckData::instance().isForced()) {
        MyMessageBox::showMessage(newVersionText("str_new_ver_forcetip"), "", answer);
    } else {
        MyMessageBox::showConfirm(newVersionText("str_new_ver_tip"), "", answer);
    }
}

void WelcomeLayer::confirmToUpdate() {
    MyMessageBox::showMessage(newVersionText("str_new_ver_tip"), "",
                              {this, &WelcomeLayer::newVersionCallback});
}

void WelcomeLayer::newVersionCallback(int button, void*) {
    if (button != BoxAnswer::kOk) return;
    engine::Platform::get().openBrowser(VerCheckData::instance().getNewVersionUrl());
    // Asks again after sending the player to the browser, so the announcement returns as long as
    // the reply still names a new version.
    askForWorlds();
}

// --- Ways in ---

void WelcomeLayer::playBtnCallback() {
    if (VerCheckData::instance().isForced()) confirmToUpdate();
    const LoginGroupItem& login = LoginData::instance().getCurrent();
    // The player signs in directly when the app's own channel is in use and the login names no
    // other, or when the login is an own account. All else goes through the channel's login.
    const bool isOwnChannel =
        AppChannel::sharedAppChannel()->isSelfChannel() && login.channelType == AppChannel::kNoChannel;
    if (isOwnChannel || login.authType == LoginGroupItem::kOwnAccount) {
        toSelfLoginProcess();
    } else {
        to3rdpartyLoginProcess();
    }
}

void WelcomeLayer::toSelfLoginProcess() {
    const LoginGroupItem& login = LoginData::instance().getCurrent();
    // Only an own account needs a name and a password; with either missing the player is asked for
    // them. Other logins that get here go straight on.
    if (login.authType == LoginGroupItem::kOwnAccount && (login.name.empty() || login.password.empty())) {
        showLoginBoard();
    } else {
        toShowLoginProcessBoard();
    }
}

void WelcomeLayer::to3rdpartyLoginProcess() {
    if (AppChannel::sharedAppChannel()->isLogined()) {
        // Already signed in at the channel, so this goes straight to the handler that
        // `kOnLoginEnd` would reach.
        onLoginEnd();
    } else {
        AppChannel::sharedAppChannel()->login();
    }
}

void WelcomeLayer::onLoginEnd() {
    // A second event during the delay, or after the board has come up, must not start another
    // sign-in.
    if (m_processBoard || getActionByTag(kSignInTag)) return;
    // Stored before the delayed call, so that `toShowLoginProcessBoard` works with the channel
    // just used.
    LoginData::instance().selectChannelType(AppChannel::sharedAppChannel()->getChannelLoginType());
    hideBtns();
    runAction(make<engine::Sequence>(make<engine::Delay>(kSignInDelay),
                                     make<engine::Call>(this, &WelcomeLayer::toShowLoginProcessBoard)))
        ->setTag(kSignInTag);
}

void WelcomeLayer::toShowLoginProcessBoard() {
    if (LoginHelper::setLoginDirect()) {
        showLoginProcessBoard();
    } else {
        ToastBox::show(LOC_STR("str_login_not_saved"));
        // Brings back the buttons that `onLoginEnd` may have hidden; otherwise the player would
        // have no way to try again.
        showStartBtns();
    }
}

void WelcomeLayer::showLoginProcessBoard() {
    endWaiting();
    hideBtns();
    // One board per layer: a further call only ends the wait and hides the controls.
    if (m_processBoard) return;
    m_processBoard = LoginProcessBoard::create(this);
    UIHelper::addNodeToBottomCenter(this, m_processBoard, kProgressZ);
}

MyScene* WelcomeLayer::getNextScene() const {
    // Null as long as no sign-in has begun.
    return m_processBoard ? m_processBoard->getNewScene() : nullptr;
}

void WelcomeLayer::showLoginBoard() {
    UIHelper::addNodeToCenter(this, LoginBoard::create(this), kSheetZ);
}

void WelcomeLayer::showServerBoard() {
    // The choice does not come back through this call: the sheet posts `kSelServerOk`, for which
    // `updateSelectWorld` listens.
    UIHelper::addNodeToCenter(this, ServerChoiceLayer::create(), kSheetZ);
}
