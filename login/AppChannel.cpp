/*
 * Carries sign-in, payment and device queries to one Java class, naming each method with its JNI
 * signature. Answers that matter pass through resultOr, which puts a fallback in place of a
 * missing one. onLoginEnd stores the key, token and channel name of a sign-in, and the getters for
 * the name and the credentials choose between these stored values and a fresh question to Java.
 */
#include "login/AppChannel.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/configs/Option.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/platform/Platform.h"
#include "login/VoxPaymentManager.h"
#include "net/GameNet.h"

namespace {

using engine::JavaValue;
using engine::Platform;

std::optional<JavaValue> callJava(const char* method, const char* signature,
                                  const std::vector<JavaValue>& arguments = {}) {
    return Platform::get().callJava(AppChannel::kJavaClass, method, signature, arguments);
}

// The fallback covers both no result and a result of another type. T must be the exact type held
// in the variant, which is why callForText names std::string instead of letting a literal decide
// it.
template <class T>
T resultOr(const std::optional<JavaValue>& result, T fallback) {
    const T* value = result ? std::get_if<T>(&*result) : nullptr;
    return value ? *value : fallback;
}

// Builds the key of one list entry: "array_100" and 0 give "array_100[0]".
std::string LOC_STR_I(const std::string& list, int index) {
    return LOC_STR(HString::format("%s[%d]", list, index));
}

std::string userId() {
    return std::to_string(GameNet::instance().getUid());
}

}  // namespace

AppChannel* AppChannel::sharedAppChannel() {
    static AppChannel only;
    return &only;
}

std::string AppChannel::callForText(const char* method) {
    return resultOr<std::string>(callJava(method, "()Ljava/lang/String;"), "");
}

void AppChannel::call(const char* method) {
    callJava(method, "()V");
}

// --- The channel and the device ---

std::string AppChannel::getChannelName() const {
    // A name stored by onLoginEnd wins; while it is empty, every call asks Java again.
    return m_channelName.empty() ? callForText("getChannelName") : m_channelName;
}

bool AppChannel::isSelfChannel() const {
    const std::string name = getChannelName();
    return name == "quelvar" || name == "quelvar_cn" || name == kPartner;
}

std::int64_t AppChannel::getDeviceIDInt64() const {
    return resultOr(callJava("getDeviceIDInt64", "()J"), AppChannelProtocal::getDeviceIDInt64());
}

void AppChannel::initChannel() {
    AppChannelProtocal::initChannel();
    // The base class is set up in any case, but Java gets its context only when both host and port
    // are known.
    if (m_host.empty() || m_port == 0) return;
    callJava("setContextParms", "(Ljava/lang/String;Ljava/lang/String;II)V",
             {userId(), m_host, APPConfig::_instance.channel, ParamsConfig::notify_internal});
}

// --- The channel's accounts ---

bool AppChannel::isLogined() const {
    return resultOr(callJava("isLogined", "(I)Z", {std::int32_t{getChannelLoginType()}}), false);
}

void AppChannel::login() {
    const std::int32_t type = getChannelLoginType();
    // The type that Java returns replaces the one sent; without an answer the type sent is kept.
    setChannelLoginType(static_cast<ChannelLoginType>(resultOr(callJava("login", "(I)I", {type}), type)));
}

void AppChannel::onLoginEnd(std::string key, std::string token, std::string channelName) {
    m_key = std::move(key);
    m_token = std::move(token);
    m_channelName = std::move(channelName);
    // Posted last, so that a listener reading the key, token or name finds those of this sign-in.
    EventUtil::postEvent(MyProtocal::kOnLoginEnd);
}

void AppChannel::logout() {
    if (LoginData::instance().getCurrent().channelType == kNoChannel) {
        UIHelper::returnToLogin();
    } else {
        call("logout");
    }
}

std::string AppChannel::getCredential(const std::string& delivered, const char* method) const {
    const std::string channel = getChannelName();
    // "orlintu" asks Java even when a value was delivered, "zuvhub" only when none was. Other
    // channels get the delivered value, even if it is empty.
    const bool asksShell = channel == "orlintu" || (channel == "zuvhub" && delivered.empty());
    return asksShell ? callForText(method) : delivered;
}

std::string AppChannel::getChannelKey() const {
    return getCredential(m_key, "getChannelKey");
}

Json::Value AppChannel::getOtherInfo() const {
    Json::Value info;
    info["login_token"] = getCredential(m_token, "getOtherInfo");
    return info;
}

// --- Payment ---

void AppChannel::pay(int packIndex, const std::string& option, const std::string& callbackUrl) {
    const auto pack = VoxPaymentManager::getInstance().getDiamondPack(packIndex);
    if (!pack) return;
    const std::string title = std::to_string(pack->count) + LOC_STR_I("array_100", 0);
    // The parts are joined without separators: user 42, language "en" and time 1000 give
    // "42en11000". The time is what tells two orders of the same user and language apart.
    const std::string order =
        userId() + getClientLan() + "1" + std::to_string(GameNet::instance().serverTime());
    // The signature and the list must agree in order and type: five strings, one int, three
    // floats. Change them together with the Java method. The price goes in twice, around
    // secondMoney.
    callJava(
        "pay",
        "(Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;Ljava/lang/String;IFFF)V",
        {getChannelName() == kPartner ? Option::quelvarpay.name : option, callbackUrl, pack->ext, title,
         order, pack->count, pack->money, pack->secondMoney, pack->money});
}

void AppChannel::onAndroidPaySuccess(const std::string& orderId) {
    callJava("onAndroidPaySuccess", "(Ljava/lang/String;)V", {orderId});
}

// --- Leaving the game for a moment ---

bool AppChannel::checkScreenShotToScene() {
    SharedMapManager& board = SharedMapManager::sharedManager();
    // The flag on the shared board lets one caller through: the first sets it to 1 and gets true,
    // later ones get false until it is 0 again.
    if (board.getValue(MyProtocal::kOnCalledSdk, 0).value<int>() != 0) return false;
    board.putValue(MyProtocal::kOnCalledSdk, 1);
    UIHelper::addScreenShotToScene();
    return true;
}

std::string AppChannel::getFeedbackUrl() const {
    // Device texts and the version are percent-encoded so that a space or "&" in them cannot break
    // the query. The user id is added only after login.
    std::string url = ParamsConfig::feedback + "?de_t=" + Platform::percentEncoded(getDeviceType()) +
                      "&os_v=" + Platform::percentEncoded(getDeviceOSVersion());
    if (DataManager::SharedManager().getIsLogined()) url += "&uid=" + userId();
    return url + "&ver=" + Platform::percentEncoded(APPConfig::_instance.getVersion());
}

bool AppChannel::openPage(const std::string& address) const {
    // An empty address gives false without opening the browser. The query starts here with "?", so
    // the address is expected to come without one.
    return !address.empty() &&
           Platform::get().openBrowser(address + "?lan=" + Platform::percentEncoded(getClientLan()));
}
