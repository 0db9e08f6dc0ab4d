/*
 * Gets a prepared player from the local server and logs a freshly launched game in as him. The
 * player's name is hashed into an account, under which the server finds or makes him; that account
 * is then stored as the current login before the title screen's play callback is called. From
 * there on frames are run until the login scene has gone.
 */
#include "driver/PreparedLogin.h"

#include "Classes/data/LoginData.h"
#include "driver/Driver.h"
#include "driver/View.h"
#include "login/LoginScene.h"
#include "login/WelcomeLayer.h"
#include "net/Passwd.h"
#include "server/LocalServer.h"
#include "server/PreparedPlayers.h"

namespace {

/// Null in any other scene.
WelcomeLayer* findTitle() {
    const auto* scene = dynamic_cast<LoginScene*>(SceneManager::sharedManager().getCurrentScene());
    return scene ? scene->getWelcomeLayer() : nullptr;
}

void rememberDevice(const std::string& account) {
    LoginData& logins = LoginData::instance();
    LoginGroupItem& login = logins.getCurrent();
    login.forgetPlayer();
    login.authType = LoginGroupItem::kChannel;
    login.name = account;
    // This must come last, as it carries the fields set above over to the list of logins.
    logins.syncCur2List();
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
    // The same name gives the same account in each run, so a player who is already there keeps his
    // progress.
    if (!world.getPlayers().findByAccount(account)) world.preparePlayer(account, name);
    return account;
}

void logIn(Driver& driver, const std::string& account) {
    do {
        // The login scene has to be current from the first of these frames until the title is
        // ready.
        driver.frames();
        if (findTitle()->hasFailed()) throw StepError("the title screen's checks failed");
    } while (!findTitle()->isReady());

    // As a tap on "play", without waiting until the button is shown.
    rememberDevice(account);
    findTitle()->playBtnCallback();
    while (const WelcomeLayer* title = findTitle()) {
        // While the title stands, its process board tells that the login is still under way. A
        // title without the board means failure, and no title at all means that the game has moved
        // on.
        if (!title->getLoginProcessBoard())
            throw StepError("the login failed. On the screen:\n" + View::look().describe());
        driver.frames();
    }
    driver.settle();
}
