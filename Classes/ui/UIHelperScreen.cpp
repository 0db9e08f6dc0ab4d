/*
 * Takes pictures of the running scene, hands texts to the platform's share and mail functions, and
 * answers small questions about the stage. One picture is kept between calls:
 * addScreenShotToScene() takes and shows it, removeScreenShotFromScene() takes it off the scene
 * again. What is shared is put together by contentToShare(), and the outcome goes to one
 * ShareResult, which removes the picture before it looks at how things went.
 */
#include "Classes/configs/APPConfig.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/draw/RenderTexture.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/platform/Platform.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "engine/stage/TransitionScene.h"
#include "login/AppChannel.h"
#include "login/MyAsyncRequest.h"
#include "net/GameNet.h"

namespace {

// The target platform for which the share menu is also given a point and an arrow direction.
constexpr int kTablet = 5;
constexpr int kArrowDirection = 2;
constexpr char kHelpDesk[] = "support@brackenfray.example";

/// Never destroyed: at the program's end there is no renderer left to give its texture back to.
engine::Ref<engine::Sprite>& keptShot() {
    static auto* shot = new engine::Ref<engine::Sprite>;
    return *shot;
}

/// Hears how sharing has ended.
class ShareResult : public engine::Object {
public:
    // The listener is a static, so the pointer in the callback stays valid however long the
    // platform takes to answer.
    [[nodiscard]] static engine::Platform::Shared callback() {
        static ShareResult only;
        return {&only, &ShareResult::onShared};
    }

private:
    enum State { kSuccess = 1, kFailure = 2 };

    void onShared(int state) {
        // Done first because it is due for every outcome; a state that is neither 1 nor 2 leads to
        // nothing more.
        UIHelper::removeScreenShotFromScene();
        if (state == kSuccess) MyAsyncRequest::getInstance().sendInviteCode();
        if (state == kFailure) {
            engine::Platform::get().showMessageBox(LOC_STR("str_share_fail"), LOC_STR("str_notify"));
        }
    }
};

// The dictionary is made here and nothing here holds it, so pass the reference straight on and do
// not store it.
const engine::Dictionary& contentToShare(const std::string& text) {
    const ChannelConfig& channel = ChannelConfig::_instance;
    const DataManager& data = DataManager::SharedManager();
    auto* content = engine::make<engine::Dictionary>();
    content->setText("content", text);
    content->setText("description", text);
    // The language is added as a query: "a.png" and "en" give "a.png?lan=en". Without a picture
    // the key is left out altogether.
    if (const std::string picture = channel.getShpic(); !picture.empty()) {
        content->setText("image", picture + "?lan=" + data.getClientLan());
    }
    content->setText("title", HString::format("%s[%s]", LOC_STR("str_invitation_code"),
                                              data.getUserAccount().getInviteKey()));
    content->setText("url", channel.getDownloadUrl());
    content->setText("type", "2");
    return *content;
}

}  // namespace

// While one scene gives way to another, the running scene is the transition itself. The incoming
// scene is returned then, so that what a caller adds does not end with the transition. Null when
// no scene is running.
engine::Scene* UIHelper::getScene() {
    engine::Scene* scene = engine::Director::shared().getRunningScene();
    const auto* transition = dynamic_cast<engine::TransitionScene*>(scene);
    return transition ? transition->getIncoming() : scene;
}

// A null target counts as gone. An object that is no node has no stage to leave and counts as
// still there.
bool UIHelper::hasLeftStage(const engine::Object* target) {
    const auto* node = dynamic_cast<const Node*>(target);
    return !target || (node && !node->isRunning());
}

bool UIHelper::canTouch() {
    return !MyMessageBox::isShown() && !MyMessageBoxIcon::isShown();
}

bool UIHelper::isTyping() {
    return engine::Director::shared().getKeyDispatcher().getTextDelegate();
}

// Narrower than canTouch(): a MyMessageBoxIcon is not counted here.
bool UIHelper::existMessgeBox() {
    return MyMessageBox::isShown();
}

// The wait is ended while its scene is still the current one, which also sets its delay back to 1;
// GameNet is reset only after the login scene has been asked for.
void UIHelper::returnToLogin() {
    WaitIndicator::hideWaiting();
    SceneManager::sharedManager().runScene(SceneManager::kLogin, SceneManager::kReplace);
    GameNet::instance().reset();
}

// --- Pictures of the screen ---

void UIHelper::screenshot() {
    // The old picture goes first, so that after the early return below sharedScreenShot() gives
    // null and not an outdated picture.
    keptShot() = nullptr;
    const engine::Director& director = engine::Director::shared();
    const engine::Size size = director.getWindowSize();
    auto* canvas = engine::make<engine::RenderTexture>(size.width, size.height);
    if (!canvas || !director.getRunningScene()) return;
    // The visit has to lie between begin() and end(), as only then does the scene draw into the
    // canvas and not onto the screen.
    director.getRunningScene()->visit(canvas->begin());
    canvas->end();
    keptShot() = engine::make<engine::Sprite>();
    keptShot()->setTexture(canvas->getTexture());
    // The rows of a render texture run the other way up, so without this the picture would stand
    // on its head.
    keptShot()->setFlipY(true);
}

engine::Sprite* UIHelper::sharedScreenShot() {
    return keptShot();
}

void UIHelper::addScreenShotToScene() {
    screenshot();
    // The running scene as it is, not getScene(), so the picture lands on the same scene that
    // screenshot() has just drawn.
    engine::Scene* scene = engine::Director::shared().getRunningScene();
    if (!scene || !keptShot()) return;
    keptShot()->setPosition(ScreenLayout::getVisibleCenter());
    scene->addChild(keptShot(), SceneOrder::kScreenShot);
}

void UIHelper::removeScreenShotFromScene() {
    // Called only to remove the entry; its value is not used. This happens even when there is no
    // picture.
    SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kOnCalledSdk);
    // The sprite leaves the scene but stays in keptShot(), so sharedScreenShot() still returns it
    // until the next screenshot().
    if (keptShot()) keptShot()->removeFromParent();
}

// --- Sharing and feedback ---

void UIHelper::sharedContent(int platform, const std::string& text) {
    engine::Platform::get().share(platform, contentToShare(text), ShareResult::callback());
}

void UIHelper::sharedContent(const std::vector<int>& platforms, const std::string& text, engine::Point at) {
    engine::Platform& platform = engine::Platform::get();
    if (engine::Director::shared().getTargetPlatform() == kTablet) {
        platform.showShareMenu(platforms, contentToShare(text), ShareResult::callback(), at, kArrowDirection);
    } else {
        platform.showShareMenu(platforms, contentToShare(text), ShareResult::callback());
    }
}

void UIHelper::sharedContent(const std::string& text, engine::Point at) {
    // The other two overloads do not ask this, so whoever calls them directly goes on without the
    // check.
    if (!AppChannel::sharedAppChannel()->checkScreenShotToScene()) return;
    sharedContent(ChannelConfig::_instance.getSharePlatTypes(), text, at);
}

void UIHelper::feedback() {
    AppChannel* channel = AppChannel::sharedAppChannel();
    if (!channel->checkScreenShotToScene()) return;
    const std::string body = HString::format(
        "\n\n%s\n\nsent by user:%s, os version:%s, device type:%s, game version:%s",
        LOC_STR("str_feedback_remind"), DataManager::SharedManager().getUserName(),
        channel->getDeviceOSVersion(), channel->getDeviceType(), APPConfig::_instance.getVersion());
    // The channel's own address wins; the built-in one is used only when the channel names none.
    const std::string helpDesk = ChannelConfig::_instance.getSupportMail();
    engine::Platform::get().composeMail(LOC_STR("str_feedback"), body,
                                        helpDesk.empty() ? kHelpDesk : helpDesk);
}
