/*
 * Fills the current group of `LoginData` before a login is sent, in one of two ways. The direct
 * way keeps a remembered account or makes a device account, and saves at once. The typed way only
 * marks name and password as pending, and `LoginProcessBoard` saves them after a good answer. The
 * backup made on the way is what a rollback returns to.
 */
#include "login/LoginHelper.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/data/LoginData.h"
#include "Classes/utils/BufLib.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "login/AppChannel.h"
#include "net/Passwd.h"

namespace {

// Lowest byte first: 0x0102 with size 4 becomes 02 01 00 00. Bytes of the value beyond `size` are
// dropped.
void appendLittleEndian(std::string& bytes, std::int64_t value, int size) {
    for (int i = 0; i < size; ++i)
        bytes += static_cast<char>(value >> (8 * i));
}

}  // namespace

bool LoginHelper::setLoginDirect() {
    LoginData& logins = LoginData::instance();
    // What was typed is complete, and the backup must stay the login to return to.
    if (logins.hasPendingCredentials()) return true;

    logins.backup();
    LoginGroupItem& login = logins.getCurrent();
    if (login.authType == LoginGroupItem::kNobody && !logins.getList().empty() &&
        login.channelType == AppChannel::kNoChannel) {
        logins.selectWorldImpl(login.world);
    }
    // Asked again, since the selection above works on the same group; only one that still belongs
    // to nobody gets a device account.
    if (login.authType == LoginGroupItem::kNobody) {
        login.authType = LoginGroupItem::kChannel;
        login.name = createTempUser();
    }
    if (!logins.saveFile()) {
        logins.rollback();
        return false;
    }

    // An own account keeps the password hash it was remembered with.
    if (login.authType != LoginGroupItem::kChannel) return true;
    if (login.channelType != AppChannel::kNoChannel) {
        login.name = AppChannel::sharedAppChannel()->getChannelKey();
        login.other = AppChannel::sharedAppChannel()->getOtherInfo();
    }
    // Derived from the name at each login, after the save, so it must follow the channel's key
    // above.
    login.password = getChanelPasswdHex(APPConfig::_instance.channel, login.name);
    return true;
}

void LoginHelper::setLoginByNamePass(const std::string& name, const Passwd& password) {
    LoginData& logins = LoginData::instance();
    LoginGroupItem& login = logins.getCurrent();
    // A blank form is nothing to return to; the backup then has the login from before it.
    if (!login.name.empty()) logins.backup();
    login.name = name;
    login.password = password.getHex();
    login.authType = LoginGroupItem::kOwnAccount;
    logins.setPendingCredentials(true);
}

std::string LoginHelper::createTempUser() {
    // 5,000,007 microseconds are split into 5 seconds and a rest of 7. With the device's number
    // that makes 4 + 4 + 8 = 16 bytes.
    const std::int64_t now = engine::Clock::get().microseconds();
    std::string bytes;
    appendLittleEndian(bytes, now / 1'000'000, 4);
    appendLittleEndian(bytes, now % 1'000'000, 4);
    appendLittleEndian(bytes, AppChannel::sharedAppChannel()->getDeviceIDInt64(), 8);
    engine::Log::line("createTempUser");
    return YeltLib::BufLib::strHex(bytes.data(), bytes.size(), true);
}

std::string LoginHelper::getChanelPasswdHex(int channel, const std::string& name) {
    return channel == 0 ? name : Passwd::fromRaw(name).getHex();
}
