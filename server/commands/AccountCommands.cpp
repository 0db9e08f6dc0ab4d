#include "Classes/utils/BufLib.h"
#include "net/LoginKey.h"
#include "net/Passwd.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/GameWorld.h"

#include <random>

namespace {

constexpr int kDeviceLogin = 2;
/// Commands whose bodies go through AES: the player's data, and what he pays.
const std::vector<int> kSecretCommands{Requests::kFetchUserData, Requests::kFetchConfiguration,
                                       Requests::kReportPayState, Requests::kTopUp};

std::string makeSessionKey() {
    std::random_device random;
    std::string key(16, '\0');
    for (char& byte : key)
        byte = static_cast<char>(random());
    return key;
}

/// Who has a password, and this as the name of his account, of his hero, or as his e-mail address.
const Player* findByLoginName(const PlayerStore& players, const std::string& name) {
    return players.findIf([&name](const Player& player) {
        const Credentials& account = player.account;
        return !account.passwordHex.empty() && ((account.name == name && !account.isDevice) ||
                                                player.base.name == name || player.base.email == name);
    });
}

/// The worlds, of which there is one.
Reply checkVersion(const OpenRequest& request) {
    const Json::Value world =
        jsonObject({{"id", 1}, {"name", "Local"}, {"servers", std::vector{request.world.getAddress()}}});
    return {{"now", std::to_string(request.world.getMilliseconds())},
            {"worlds", jsonObject({{"l", std::vector{world}}})}};
}

/// Proves who the player is, and begins his session. Devices and platforms need no account before.
///
/// A device keeps opening its account after the player has set a password, since the game goes on logging in
/// that way. Its name is a secret that nobody else sees; the name of an account with a password is none.
Reply authenticate(const OpenRequest& request) {
    PlayerStore& players = request.world.getPlayers();
    const std::string name = request.body.text("name");
    const bool isDevice = request.body.get<int>("t") == kDeviceLogin;
    const Player* player = isDevice ? players.findByAccount(name) : findByLoginName(players, name);
    const bool fitsAccount = isDevice ? !player || player->account.isDevice : player != nullptr;
    require(!name.empty() && fitsAccount, Error::WrongLogin);

    // Without a password the name stands for it, on distribution channels by its digest.
    const Passwd password = !isDevice                    ? Passwd::fromHex(player->account.passwordHex)
                            : request.frame.channel == 0 ? Passwd::fromHex(name)
                                                         : Passwd::fromRaw(name);
    const auto time = static_cast<std::uint32_t>(request.body.get<Seconds>("time"));
    require(request.body.text("skey") == makeAuthKey(name, password.getDigest(), time), Error::WrongLogin);
    if (!player) player = &players.create(name, "");

    std::string digest = password.getDigest();
    digest.resize(16);
    const std::string sessionKey = makeSessionKey();
    const std::string hidden = str_xor(sessionKey, digest);
    CryptStep keys(sessionKey);
    for (const int command : kSecretCommands)
        keys.addCmdSecret(command);
    request.world.openSession(player->uid(), std::move(keys));
    return {{"uid", player->base.uid},
            {"sskey", YeltLib::BufLib::strHex(hidden.data(), hidden.size(), true)},
            {"logicsvr", request.world.getAddress()},
            {"sceret", kSecretCommands}};
}

/// A forgotten password. There is no mail here that could bring a new one.
Reply recoverPassword(const OpenRequest& request) {
    const std::string email = request.body.text("email");
    const auto hasIt = [&email](const Player& player) { return player.base.email == email; };
    require(!email.empty() && request.world.getPlayers().findIf(hasIt), Error::UnknownEmail);
    refuse(Error::NoMail);
}

/// The client is still there.
Reply hearHeartBeat(const OpenRequest& /*request*/) {
    return {};
}

constexpr OpenCommand kCommands[] = {
    {Requests::kCheckVersion, checkVersion},
    {Requests::kAuthenticate, authenticate},
    {Requests::kRecoverPassword, recoverPassword},
    {Requests::kHeartBeat, hearHeartBeat},
};

}  // namespace

std::span<const OpenCommand> accountCommands() {
    return kCommands;
}
