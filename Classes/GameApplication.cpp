/*
 * Runs the game's start, its rest in the background and its end. The launch goes in a fixed order:
 * the application file and the settings are read first, because updateRes compares their versions;
 * then the writable resources are refreshed, the configs loaded, sharing and network prepared, and
 * the login scene run last. Hardly any state is kept here: most steps fill singletons that later
 * steps read, so moving a step can leave a later one with unset values. The two background methods
 * mirror each other through m_interrupted, the music that was playing.
 */
#include "Classes/GameApplication.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/configs/APPSetting.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/UpdateResConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WaitIndicator.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/PixelFmtConfig.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyKeypadDelegate.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/MyTeaDecoder.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/utils/StringUtil.h"
#include "Classes/war/ui/WarHelper.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/base/Clock.h"
#include "engine/data/Files.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/platform/Platform.h"
#include "engine/stage/Director.h"
#include "login/AppChannel.h"
#include "login/LineRecovery.h"
#include "login/LoginScene.h"
#include "login/NetMsgProcess.h"
#include "net/GameNet.h"
#include "net/NetConfig.h"

#include <cstdlib>

namespace {

/// Compares "1.10" and "1.9" part by part, as numbers. A part that is missing counts as 0.
bool isNewer(const std::string& version, const std::string& than) {
    // With "1.10" and "1.9" the first parts are equal and the second are 10 and 9, so the answer
    // is true; as plain text "1.9" would win.
    const std::vector<std::string> left = StringUtil::split(version, ".");
    const std::vector<std::string> right = StringUtil::split(than, ".");
    const auto part = [](const std::vector<std::string>& parts, std::size_t i) {
        // strtol gives 0 for a part that does not begin with a number, so such a part weighs the
        // same as a missing one.
        return i < parts.size() ? std::strtol(parts[i].c_str(), nullptr, 10) : 0;
    };
    // Runs to the end of the longer version, so "1.2.1" is newer than "1.2", while "1.2.0" and
    // "1.2" come out equal and give false both ways.
    for (std::size_t i = 0; i < std::max(left.size(), right.size()); ++i) {
        if (part(left, i) != part(right, i)) return part(left, i) > part(right, i);
    }
    return false;
}

}  // namespace

GameApplication::GameApplication() : m_backKey(engine::Ref<MyKeypadDelegate>::adopt(new MyKeypadDelegate)) {}

GameApplication::~GameApplication() {
    // The network stops before its filter is taken away, and the audio ends only after the wait
    // for the resource threads.
    GameNet::instance().stop();
    GameNet::instance().removeRspFilter(&NetMsgProcess::def_netrsp_filter);
    ResourceUnit::waitForThreads();
    engine::AudioPlayer::shared().end();
}

bool GameApplication::applicationDidFinishLaunching() {
    setDesignSize();
    engine::Director::shared().setFrameInterval(1.0 / 30);
    engine::Director::shared().getKeyDispatcher().add(m_backKey);
    // Both files must be in memory before updateRes: it takes the packaged version from the first
    // and the last copied version from the second.
    APPConfig::_instance.loadFromFile();
    APPSetting::_instance.loadFromFile();
    updateRes();
    loadConfigs();
    initSharePlatformConfig();
    initNet();
    initScene();
    srand48(engine::Clock::get().seconds());
    return true;
}

void GameApplication::setDesignSize() {
    engine::Director& director = engine::Director::shared();
    const engine::Size screen = director.getWindowSize();
    // 1.5 is 960 / 640, the shape of the design itself. A window of 1136 by 640 gives 1.775 and
    // takes FixedHeight; one of 1024 by 768 gives 1.33 and takes FixedWidth.
    const bool wide = screen.width / screen.height >= 1.5f;
    director.setDesignSize(
        960, 640, wide ? engine::Director::Policy::FixedHeight : engine::Director::Policy::FixedWidth);
}

void GameApplication::updateRes() {
    const std::string& packaged = APPConfig::_instance.getVersion();
    APPSetting& settings = APPSetting::_instance;
    // An empty version means that no copy has been recorded yet. An equal or older package is no
    // upgrade, so going back to an older one leaves the copied files alone.
    const bool isUpgrade = settings.version.empty() || isNewer(packaged, settings.version);
    const std::string index =
        engine::Files::readText(FileUtil::getWritablePath() + UpdateResConfig::getFileName());
    // The index in the writable folder is tested by parsing it: if that gives no JSON object, the
    // files are copied whatever the versions say.
    if (!JsonUtil::GetJsonFromString(index).isObject()) {
        copyResources();
    } else if (isUpgrade && copyResources()) {
        // Last, so that the next start copies again when this one is interrupted or finds the disk full.
        settings.version = packaged;
        settings.save();
    }
}

bool GameApplication::copyResources() {
    UpdateResConfig& index = UpdateResConfig::_instance;
    // The packaged index lists what to copy, so without it nothing is touched and the caller gets
    // false.
    if (!index.loadFromFile(UpdateResConfig::getFileName(), true)) return false;
    std::vector<std::string> missing;
    for (const auto& [name, version] : index.getResVersionMap()) {
        // One file that cannot be copied neither stops the loop nor makes the result false; its
        // name is kept for the index.
        if (!FileUtil::copyFileFromPackage(name, name)) missing.push_back(name);
    }
    // Done after the loop, so that the index is not changed while its map is being walked, and
    // before save, so that the written index knows the gaps.
    index.markMissing(missing);
    return index.save();
}

void GameApplication::loadConfigs() {
    // Set ahead of the loads below. The application file, the settings and the index that
    // updateRes looks at have been read before this point.
    engine::Files::setDecoder(&MyTeaDecoder::_instance);
    WarHelper::initiate();
    // Read again from the writable folder, since updateRes fills this object only when it copies;
    // on an ordinary start this is its first load.
    UpdateResConfig::_instance.loadFromFile(FileUtil::getWritablePath() + UpdateResConfig::getFileName(),
                                            false);
    PixelFmtConfig::_instance.loadFromFile();
    Singleton<ConfigsManager>::sharedInstance().loadConfig();
    WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();

    const AppChannel& channel = *AppChannel::sharedAppChannel();
    DataManager& data = DataManager::SharedManager();
    const std::string language = channel.getClientLan();
    // A channel without a language of its own leaves the one DataManager already has. The texts
    // and the network both take the result, so this must come before them.
    if (!language.empty()) data.setClientLan(language);
    CCLocalizedString::Instance()->init(data.getClientLan());
    data.showToast = [](const std::string& text) { Herald::instance().tell(text); };

    // These values are handed over before initNet starts the network.
    GameNet& net = GameNet::instance();
    net.setLanguage(data.getClientLan());
    net.setDeviceType(channel.getDeviceType());
    net.setOSVersion(channel.getDeviceOSVersion());
    net.setClientVersion(APPConfig::_instance.getVersion());
}

void GameApplication::initSharePlatformConfig() {
    engine::Platform& platform = engine::Platform::get();
    platform.openSharing(ParamsConfig::sharesdk_key, false);

    using Texts = std::initializer_list<std::pair<const char*, const std::string&>>;
    // Each call builds one dictionary and gives it to all the kits it names, so 22, 23 and 37
    // receive the same app_id.
    const auto configure = [&platform](std::initializer_list<int> kits, Texts texts) {
        auto* dictionary = engine::make<engine::Dictionary>();
        for (const auto& [key, text] : texts)
            dictionary->setText(key, text);
        for (const int kit : kits)
            platform.configureSharing(kit, *dictionary);
    };
    // Texts holds references and not copies, so every string passed to configure has to live until
    // that call returns.
    const std::string download = ChannelConfig::_instance.getDownloadUrl();
    configure({1}, {{"app_key", ParamsConfig::sinaweibo_appkey},
                    {"app_secret", ParamsConfig::sinaweibo_appsecret},
                    {"redirect_uri", download}});
    configure({2}, {{"app_key", ParamsConfig::tencentweibo_appkey},
                    {"app_secret", ParamsConfig::tencentweibo_appsecret},
                    {"redirect_uri", download}});
    configure({6}, {{"app_id", ParamsConfig::qqconnect_appid}, {"app_key", ParamsConfig::qqconnect_appkey}});
    configure({24}, {{"app_id", ParamsConfig::qqconnect_appid}});
    configure({22, 23, 37}, {{"app_id", ParamsConfig::weixin_appid}});
}

void GameApplication::initNet() {
    GameNet& net = GameNet::instance();
    // The network reaches the screens only through these hooks here, and they are set before start
    // so that they are in place for its first message.
    net.hooks().showWaiting = WaitIndicator::showWaiting;
    net.hooks().hideWaiting = WaitIndicator::hideWaiting;
    net.hooks().isLoginSceneRunning = [] {
        return SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kLogin;
    };
    net.hooks().isTransitionRunning = [] {
        const engine::Scene* scene = engine::Director::shared().getRunningScene();
        // Before the first scene runs there is none to ask, and that counts as no transition.
        return scene && scene->isTransition();
    };
    net.hooks().isTooEarly = [](int command) { return LineRecovery::instance().isTooEarly(command); };
    net.hooks().isMessageBoxShown = UIHelper::existMessgeBox;
    net.hooks().returnToLogin = UIHelper::returnToLogin;
    net.hooks().showErrorAndReturnToLogin = [](NetResponse* reply) {
        UIHelper::showErrorMessage(reply, true);
    };

    NetConfig::instance().reset();  // the application file has been read by now
    // A result of 0 means that the start failed. The player is told, and the launch still goes on
    // to the login scene.
    if (net.start() == 0) engine::Platform::get().showMessageBox("Init Net module Error!", "test");
    net.addRspFilter(&NetMsgProcess::def_netrsp_filter);
    net.setChanelID(APPConfig::_instance.channel);
}

void GameApplication::initScene() {
    // The login group is loaded before the scene that belongs to it is made.
    ResourceLoader::sharedLoader()->loadGroup(MyScene::kResource_Login);
    AppChannel::sharedAppChannel()->loadGameEnd();
    engine::Director::shared().run(new LoginScene);
}

void GameApplication::applicationDidEnterBackground() {
    engine::Director::shared().stopAnimation();
    engine::AudioPlayer::shared().pauseMusic();
    EventUtil::postEvent(MyProtocal::kEnterBackground);
    // Asked before stopMusic, so that it tells what was playing and not the silence that follows.
    m_interrupted = SoundManager::sharedManager()->getPlaying();
    SoundManager::sharedManager()->stopMusic();
}

void GameApplication::applicationWillEnterForeground() {
    engine::Director::shared().startAnimation();
    engine::AudioPlayer::shared().resumeMusic();
    EventUtil::postEvent(MyProtocal::kEnterForeground);
    // Not that of the present place: some screens are silent, and others have the next one's music ready.
    if (m_interrupted != SoundManager::kNone) SoundManager::sharedManager()->playMusic(m_interrupted);
}
