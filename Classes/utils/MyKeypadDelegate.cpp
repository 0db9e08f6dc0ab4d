/*
 * Answers the back key with a question and carries out the reply. keyBackClicked picks text and
 * callback by the current scene, and the callbacks act only on button 0, so another button leaves
 * everything as it was. quitToCampSceneCallback follows the same convention but is meant for
 * questions that other code asks.
 */
#include "Classes/utils/MyKeypadDelegate.h"

#include "Classes/data/DataManager.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "login/AppChannel.h"

void MyKeypadDelegate::keyBackClicked() {
    const engine::Scene* scene = engine::Director::shared().getRunningScene();
    // During a transition two scenes are involved, so the key is ignored until one of them runs
    // alone.
    if (!scene || scene->isTransition()) return;
    // Decides three things below: whether a visible wait indicator blocks the question, which text
    // is shown, and which callback gets the reply.
    const bool isLogin = SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kLogin;
    // The question would take the place of what the reply has to say.
    if (!isLogin && WaitIndicator::getInstance()->getParent()) return;
    // Text and callback hang on the same condition and must change together, or the player would
    // confirm something other than what happens.
    MyMessageBox::showConfirm(
        LOC_STR("str_notify"), LOC_STR(isLogin ? "str_confirm_to_quit" : "str_confirm_to_loginscene"),
        {this, isLogin ? &MyKeypadDelegate::quitGameCallback : &MyKeypadDelegate::quitToLoginSceneCallback});
}

void MyKeypadDelegate::quitGameCallback(int button, void* /*data*/) {
    if (button != 0) return;
    // The channel is told before the director ends, while the game is still running.
    AppChannel::sharedAppChannel()->gameExit();
    engine::Director::shared().end();
}

void MyKeypadDelegate::quitToLoginSceneCallback(int button, void* /*data*/) {
    if (button == 0) {
        SceneManager::sharedManager().runScene(SceneManager::kLogin, SceneManager::kCommon);
    }
}

void MyKeypadDelegate::quitToCampSceneCallback(int button, void* /*data*/) {
    if (button != 0) return;
    // Visit data means that a friend's camp is shown. The visit is then ended by an event instead
    // of a scene change.
    if (DataManager::SharedManager().getVisitFriendData()) {
        EventUtil::postEvent(MyProtocal::Msg_Back2MyCamp);
    } else {
        SceneManager::sharedManager().runScene(SceneManager::kCamp, SceneManager::kCommon);
    }
}
