#include "driver/PreparedLogin.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/PlayerStart.h"
#include "Classes/ui/HeroUpgradeDialog.h"
#include "driver/Driver.h"
#include "guidance/TutorialManager.h"
#include "net/GameNet.h"
#include "server/LocalServer.h"
#include "server/PreparedPlayers.h"

namespace {

constexpr int kVersionCheck = 101;
constexpr int kDeviceLogin = 2;

void awaitLastRequest(Driver& driver, const std::string& what) {
    const NetRequest request = GameNet::instance().getLastRequest();
    while (request.isOpen())
        driver.frames();
    if (const int result = request.getResult().value_or(0); result != 0)
        throw StepError(what + " failed with " + std::to_string(result));
}

}  // namespace

void checkPlayerName(const std::string& name) {
    if (isPreparation(name)) return;
    throw StepError("\"" + name +
                    "\" is no prepared player; there are novice, veteran and the tutorial's checkpoints "
                    "(140, forge_equip, 220+), each also with a hero (veteran:magister)");
}

std::string preparePlayer(LocalServer& server, const std::string& name) {
    checkPlayerName(name);
    // Device accounts are named by 32 hex digits.
    const std::string account = Passwd::fromRaw(name).getHex();
    GameWorld& world = server.getWorld();
    if (!world.getPlayers().findByAccount(account)) world.preparePlayer(account, name);
    return account;
}

void logIn(Driver& driver, const std::string& account) {
    GameNet& net = GameNet::instance();
    net.request(kVersionCheck, Json::objectValue, nullptr, false);
    awaitLastRequest(driver, "the version check");
    const Passwd password = net.getChanelID() == 0 ? Passwd::fromHex(account) : Passwd::fromRaw(account);
    net.reqDefAuth(account, password, Json::Value(), kDeviceLogin, nullptr);
    awaitLastRequest(driver, "the authentication");
    net.reqDefLogin({}, nullptr);
    awaitLastRequest(driver, "the login");

    DataManager& data = DataManager::SharedManager();
    data.setIsLogined(true);
    PlayerStart::loadFiles(net.getUid());
    HeroUpgradeDialog::initiate();
    data.requestSync();
    awaitLastRequest(driver, "fetching the player's data");
    TutorialManager::SharedManager().resetData();

    driver.play(Step::parse("scene camp,replace").front());
}
