/*
 * Reads and writes one login entry as JSON, picks the name to show for it, and compares entries by
 * world, nick, login type and account. `parse` fills the fields in an order that matters, since
 * its later steps look at the type, name and channel read before. `toJson` writes the same keys
 * back, with the credential enciphered by the platform's key store.
 */
#include "Classes/data/LoginGroupItem.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonBuilder.h"
#include "engine/platform/Platform.h"

void LoginGroupItem::parse(const Json::Value& json) {
    authType = JsonUtil::GetWithDefault(json, "auth_t", 0);
    name = JsonUtil::GetWithDefault<std::string>(json, "name", "");
    const std::string kept = JsonUtil::GetWithDefault<std::string>(json, "passwd", "");
    // A credential that cannot be deciphered gives no value, and the stored text is then taken as
    // it is. `toJson` enciphers it at the next write.
    password = engine::Platform::get().getKeyStore().decipher(kept).value_or(kept);
    nick = JsonUtil::GetWithDefault<std::string>(json, "nick", "");
    // With an own account the name replaces any saved nick: name "ann" and nick "Bob" read back as
    // "ann". A channel entry takes the name only for want of a nick, which makes `isGuest` true
    // for it.
    if (authType == kOwnAccount || nick.empty()) nick = name;
    world = JsonUtil::GetWithDefault(json, "world", 0);
    ownPassword = JsonUtil::GetWithDefault(json, "own_pass", false);
    channelType = JsonUtil::GetWithDefault(json, "ch_t", channelType);
    // In a damaged file: nobody could ever log in with it, and a new guest can.
    if (isSelfLogin() && authType == kChannel && name.empty()) authType = kNobody;
    freshLoginHost(JsonUtil::AsVector<std::string>(JsonUtil::member(json, "login_svr")));
    if (loginServers.empty()) loginServers = APPConfig::_instance.loginServers;
}

Json::Value LoginGroupItem::toJson() const {
    Json::Value servers(Json::arrayValue);
    for (const ServerAddr& server : loginServers)
        servers.append(server.toString());
    return JsonBuilder()
        .set("auth_t", authType)
        .set("name", name)
        .set("passwd", engine::Platform::get().getKeyStore().encipher(password))
        .set("ch_t", channelType)
        .set("nick", nick)
        .set("world", world)
        .set("own_pass", ownPassword)
        .setObject("login_svr", servers)
        .build();
}

std::string LoginGroupItem::getShownName() const {
    // Asked first, because a guest's name serves as its password and must not reach the screen.
    if (isGuest()) return LOC_STR("str_guest");
    return nick.empty() ? name : nick;
}

bool LoginGroupItem::isSameGroup(const LoginGroupItem& group) const {
    if (world != group.world) return false;
    // A shared nick is enough within one world, even when the login types differ; that is why the
    // types are compared only afterwards.
    if (!nick.empty() && nick == group.nick) return true;
    if (authType != group.authType) return false;
    if (isSelfLogin() && group.isSelfLogin() && name == group.name) return true;
    return authType == kChannel && channelType == group.channelType;
}

bool LoginGroupItem::freshLoginHost(const std::vector<std::string>& servers) {
    std::vector<ServerAddr> fresh;
    for (const std::string& server : servers)
        fresh.push_back(ServerAddr::parse(server));
    // The order counts as well: the same servers in another order are a change.
    if (fresh == loginServers) return false;
    loginServers = std::move(fresh);
    return true;
}

void LoginGroupItem::forgetPlayer() {
    name.clear();
    nick.clear();
    password.clear();
    other = Json::Value();
}
