/*
 * Runs a login as a chain of replies, while `update` loads pictures beside it. The strands meet in
 * two members: `m_newScene`, made from the login's reply, lets the loading go on past the common
 * pictures, and `m_netEnd` says that the requests are done. Only when both strands have finished
 * does the new scene replace the title. A failure ends in `backToLogin`, which takes the board off
 * the stage; from then on `isRunning` is false, and `isGood` and `showErrorMsg` turn late replies
 * away.
 */
#include "login/LoginProcessBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/DropData.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/PlayerStart.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "Classes/ui/SwitchProgress.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/base/Log.h"
#include "engine/stage/Director.h"
#include "guidance/TutorialManager.h"
#include "login/AppChannel.h"
#include "login/LoadingBoard.h"
#include "login/MyAsyncRequest.h"
#include "login/VoxPaymentManager.h"
#include "login/WelcomeLayer.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

namespace {

// Serves both as the prefix of the keys in `getVersions` and as the folder below the writable
// path.
constexpr char kConfigFolder[] = "configs/";
/// The network client loses replies when more than 20 come in one frame.
constexpr std::size_t kMostOpenFiles = 16;

ConfigsManager& configs() {
    return Singleton<ConfigsManager>::sharedInstance();
}

const UserAccount& account() {
    return DataManager::SharedManager().getUserAccount();
}

std::string fileNameOf(const std::string& path) {
    // "configs/hero.json" gives "hero.json". Without a slash `rfind` gives npos, which wraps to 0
    // when 1 is added, so the whole text is returned.
    return path.substr(path.rfind('/') + 1);
}

SceneManager::SceneType chooseFirstScene() {
    // A negative type means that no hero has been chosen yet, and this is asked first, whatever
    // the tutorial's flag says.
    if (account().getHerotype() < 0) return SceneManager::kHeroChoose;
    return account().getTutorialFlag() < TutorialCheckPoint::war_final_talking.id ? SceneManager::kStory
                                                                                  : SceneManager::kCamp;
}

bool needsDropTable() {
    // The drop table belongs to one type of hero, so one held for another type is fetched again.
    return DropData::_instance.getHeroType() != account().getHerotype() ||
           BattleConfigs::sharedConfigs()->rewardSources.empty();
}

/// The titles' font belongs to them, or the first dialog would stall while its large picture is decoded.
void loadCommonResources() {
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    const std::string& language = DataManager::SharedManager().getClientLan();
    // The font has to be in the group before its loading starts below. Other languages add none.
    if (language == "cn") loader.addSingleImage(MyScene::kResource_Common, &image_font_cn_hd);
    if (language == "tw") loader.addSingleImage(MyScene::kResource_Common, &image_font_tw_hd);
    loader.asyncLoadGroup(MyScene::kResource_Common);
}

}  // namespace

bool LoginProcessBoard::init(WelcomeLayer* welcome) {
    MyWidgetLayer::init();
    m_welcome = welcome;
    LoadingBoard* loading = LoadingBoard::create();
    addChild(loading);
    setContentSize(loading->getContentSize());
    m_bar = loading->getSwitchProgress();
    return true;
}

void LoginProcessBoard::onEnter() {
    // Both resets come before the first request, so that the new login does not start with the
    // connection or the data of the last player. The current group must be ready by now, since it
    // is read here and not again.
    GameNet& net = GameNet::instance();
    net.reset();
    DataManager::SharedManager().reset();
    MyWidgetLayer::onEnter();
    loadCommonResources();
    scheduleUpdate();

    const LoginGroupItem& login = LoginData::instance().getCurrent();
    net.reqDefAuth(login.name, Passwd::fromHex(login.password), login.other, login.authType,
                   {this, &LoginProcessBoard::authNetCallback});
    // Means the request just made, so no other may be sent in between. It has its own handler
    // instead of `relyOn`, because a refused account may have to be rolled back.
    net.getLastRequest().onFailure({this, &LoginProcessBoard::onAuthFailed});
    m_bar->setVisible(true);
}

// --- The account and the game ---

void LoginProcessBoard::authNetCallback(NetResponse* reply) {
    if (!isGood(reply)) return;
    LoginData& logins = LoginData::instance();
    // The server has accepted what was typed, so it is remembered from here on. A later request
    // that fails goes to `showErrorMsg`, which does not roll the account back.
    if (logins.hasPendingCredentials()) {
        logins.setPendingCredentials(false);
        logins.saveFile();
    }

    // The server is told bare file names, without their folder. Two paths with the same file name
    // would share one entry, and the later version would win.
    std::map<std::string, int> versions;
    for (const auto& [path, version] : configs().getVersions())
        versions[fileNameOf(path)] = version;
    GameNet::instance().reqDefLogin(versions, {this, &LoginProcessBoard::loginNetCallback});
    relyOn(GameNet::instance().getLastRequest());
}

void LoginProcessBoard::onAuthFailed(NetResponse* reply) {
    LoginData& logins = LoginData::instance();
    // A remembered account survives a failure that says nothing about it, such as a lost
    // connection. Typed credentials are given up on any failure, as they were never confirmed.
    const bool isRejected = reply->result == Error::WrongLogin || reply->result == Error::LoggedInElsewhere ||
                            reply->result == Error::AccountBarred;
    if (isRejected || logins.hasPendingCredentials()) {
        logins.rollback();
        logins.saveFile();
    }
    showErrorMsg(reply);
}

void LoginProcessBoard::loginNetCallback(NetResponse* reply) {
    if (!isGood(reply)) return;
    // The scene comes first, since `update` waits for it: its pictures can then load while newer
    // tables are still on their way.
    createNewScene(reply->json);
    updateConfigFiles(reply->json);
    if (const Json::Value* pay = JsonUtil::find(reply->json, "pay"))
        VoxPaymentManager::getInstance().loadConfig(*pay);
}

void LoginProcessBoard::createNewScene(const Json::Value& login) {
    const SceneManager::SceneType type = chooseFirstScene();
    // With no hero yet, the requests end in `checkConfigFile`, and `userDataCallback`, which
    // resets the tutorial for the other players, is not reached.
    if (type == SceneManager::kHeroChoose) TutorialManager::SharedManager().resetData();
    if (type == SceneManager::kCamp) {
        SharedMapManager::sharedManager().putValue(MyProtocal::kWorldBossState,
                                                   JsonUtil::GetWithDefault(login, "wboss", 0));
    }
    m_newScene = SceneManager::sharedManager().createScene(type);

    const ResourceLoader& loader = *ResourceLoader::sharedLoader();
    const float common = loader.costFromGroupName(MyScene::kResource_Common);
    // With costs of 30 for the common group and 90 for the scene, the share is 30 / 120 = 0.25,
    // and the scene fills the other three quarters of the bar.
    m_commonShare = common / (common + loader.costFromGroupName(m_newScene->getResourceGroup()));
}

// --- Newer tables ---

void LoginProcessBoard::updateConfigFiles(const Json::Value& login) {
    for (const std::string& name : JsonUtil::AsVector<std::string>(JsonUtil::member(login, "mconf"))) {
        // The name becomes a path that is written to.
        if (configs().getVersions().contains(kConfigFolder + name)) {
            m_wantedFiles.push_back(kConfigFolder + name);
        } else {
            engine::Log::line("the server offers a table that this client does not have");
        }
    }
    // Needed even when no table was taken over, because this call is also what leads on to the
    // player's data.
    checkConfigFile();
}

void LoginProcessBoard::checkConfigFile() {
    // Of 20 wanted tables, 16 are asked for at once, and each reply makes room for one of the
    // other four. The front is removed only after the body has used it.
    for (; !m_wantedFiles.empty() && m_pendingFiles.size() < kMostOpenFiles; m_wantedFiles.pop_front()) {
        relyOn(request(Requests::kFetchConfiguration,
                       JsonBuilder().set("name", fileNameOf(m_wantedFiles.front())).build(),
                       &LoginProcessBoard::updateConfigFileCallback, false));
        // The sequence number is that of the request just sent, and it is how the reply finds its
        // path again. It has to be read before anything else is sent.
        m_pendingFiles[GameNet::instance().getLastSequence()] = m_wantedFiles.front();
    }
    // Runs after each stored table. When nothing is pending, nothing is wanted either, since the
    // loop above would have sent it.
    if (!m_pendingFiles.empty()) return;
    if (account().getHerotype() < 0) {
        m_netEnd = true;  // the choice of a hero fetches his data itself
    } else {
        loginUpdateCallBack();
    }
}

void LoginProcessBoard::updateConfigFileCallback(NetResponse* reply) {
    // Takes the entry out, which frees a place for the next request. A reply whose number is not
    // listed is ignored.
    const auto file = m_pendingFiles.extract(reply->sequence);
    if (!file) return;
    // The table is taken over in memory before it is written, so text that cannot be read does not
    // reach the disk. It ends the login instead, with the result changed so that the player gets a
    // fitting message.
    if (!configs().updateConfig(file.mapped(), reply->text)) {
        reply->result = Error::Unreadable;
        showErrorMsg(reply);
        return;
    }
    // One that cannot be stored holds for this session, and comes again at the next login.
    FileUtil::creatDirectory(kConfigFolder);
    FileUtil::writeBinaryFile(FileUtil::getWritablePath() + file.mapped(), reply->text.data(),
                              reply->text.size());
    checkConfigFile();
}

// --- The player's data ---

void LoginProcessBoard::loginUpdateCallBack() {
    DataManager::SharedManager().setIsLogined(true);
    PlayerStart::loadFiles(GameNet::instance().getUid());

    // Set before anything is sent and raised for the drop table, so the count is complete when the
    // first reply arrives.
    m_awaitedReplies = 1;
    relyOn(MyAsyncRequest::getInstance().getAllData({this, &LoginProcessBoard::userDataCallback}));
    if (needsDropTable()) {
        ++m_awaitedReplies;
        const Json::Value body = JsonBuilder()
                                     .set("herot", account().getHerotype())
                                     .set("level", DataManager::SharedManager().getLevel())
                                     .set("md5", DropData::_instance.getMD5())
                                     .build();
        relyOn(request(Requests::kListDrops, body, &LoginProcessBoard::userDataCallback, false));
    }
    AppChannel::sharedAppChannel()->initChannel();
}

void LoginProcessBoard::userDataCallback(NetResponse* reply) {
    if (!isGood(reply)) return;
    // Both requests end here, in either order, and are told apart by their command.
    if (reply->command == Requests::kListDrops) {
        DropData::_instance.fromNet(reply->json);
        // Noted for `needsDropTable`, which compares it at the next login.
        DropData::_instance.setHeroType(account().getHerotype());
    } else {
        DataManager::SharedManager().syncData(reply->json);
        TutorialManager::SharedManager().resetData();
        TutorialManager::SharedManager().pause();
        LoginData::instance().rememberNick(account().getName());
        PlayerStart::requestExtras();
    }
    // With two awaited, the first reply leaves 1 and the second 0, and only then may `update`
    // change the scene.
    m_netEnd = --m_awaitedReplies == 0;
}

// --- The bar, and the way on ---

void LoginProcessBoard::update(float seconds) {
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    // Goes through three stages: the common pictures, those of the scene, and the wait for the
    // last replies. In that wait the bar is left where it stands.
    if (m_commonLoaded) {
        if (!m_newScene->resourceLoadEnd()) {
            // With a share of 0.25 and half of the scene loaded, the bar shows 0.25 + 0.5 * 0.75 =
            // 0.625.
            m_bar->setValue(m_commonShare + m_newScene->resourceLoadProcess(seconds) * (1 - m_commonShare));
        } else if (m_netEnd) {
            toNewScene();
        }
    } else if (loader.getState() == ResourceLoader::kLoading) {
        m_bar->setValue(loader.loadingProcess(seconds) * m_commonShare);
    } else {
        m_bar->setValue(m_commonShare);
        // The common pictures can be ready before the server has said who the player is; the bar
        // then rests at the share until the scene exists.
        if (!m_newScene) return;
        m_newScene->asyncLoadAllResource();
        m_commonLoaded = true;
    }
}

void LoginProcessBoard::toNewScene() {
    // Stops the updates first, so that the change of scene is not asked for a second time.
    unscheduleUpdate();
    HeroUpgradeDialog::initiate();
    SceneManager::sharedManager().setCurrentSceneType(m_newScene->getSceneType());
    engine::Director::shared().replace(m_newScene);
}

// --- Failure ---

void LoginProcessBoard::relyOn(const NetRequest& request) {
    request.onFailure({this, &LoginProcessBoard::showErrorMsg});
}

bool LoginProcessBoard::isGood(const NetResponse* reply) const {
    return reply->result == 0 && isRunning();
}

void LoginProcessBoard::showErrorMsg(NetResponse* reply) {
    if (!isRunning()) return;  // an earlier failure has ended this login
    ToastBox::show(UIHelper::getErrString(reply));
    backToLogin();
}

void LoginProcessBoard::backToLogin() {
    // Keeps the board alive to the end of this method, while the title layer and the parent let go
    // of it.
    const engine::Ref<LoginProcessBoard> held(this);
    DataManager::SharedManager().setIsLogined(false);
    ResourceLoader::sharedLoader()->stopLoad();
    m_welcome->setLoginProcessBoard(nullptr);
    m_welcome->showStartBtns();
    removeFromParent();
}
