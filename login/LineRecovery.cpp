#include "login/LineRecovery.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/stage/Director.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

#include <algorithm>
#include <utility>

namespace {

constexpr float kSeconds = 3;

/// Not on the title screen, where the next login fetches everything anyway.
bool isInGame() {
    return GameNet::instance().getUid() != 0 && !GameNet::instance().hooks().isLoginSceneRunning();
}

/// A lost session is no answer: the player will log in again.
bool isAnswered(const NetRequest& request) {
    const std::optional<int> result = request.getResult();
    return result && (*result >= 0 || *result <= Error::ServerFault);
}

}  // namespace

LineRecovery& LineRecovery::instance() {
    static LineRecovery only;
    return only;
}

bool LineRecovery::isOwn(const NetResponse& reply) {
    // The player does not have to wait while a piece is taken apart.
    return !reply.isAwaited && reply.command != Requests::kTakeApart;
}

bool LineRecovery::isTooEarly(int command) const {
    if (m_fault == 0 || !isInGame() || Requests::isQuestion(command)) return false;
    if (Tutorial::isInLesson()) return false;  // it repeats its request until that succeeds
    const auto isHis = [uid = GameNet::instance().getUid()](const Message& each) { return each.uid == uid; };
    return m_isWishLost || std::ranges::any_of(m_messages, isHis);
}

// --- What the replies tell ---

void LineRecovery::hear(const NetResponse& reply) {
    if (Error::isFaultOfTheLine(reply.result)) return hearFault(reply);
    m_unanswered.erase(reply.command);
    if (m_fault == 0) return;
    if (reply.command == Requests::kLogIn) return reply.result == 0 ? onLoggedIn() : syncWithoutLogin();
    if (reply.result != 0) return;
    // After a login the server tells all of them with its next reply, whatever was asked.
    const bool hasData = m_hasFetched && JsonUtil::find(reply.json, "userdata");
    if (reply.command != Requests::kFetchUserData && !hasData) return;
    const bool hasFetched = m_hasFetched;
    end();
    sendMessages();                // before the player can begin the next fight
    if (!hasFetched) fetchData();  // packs, rivals and maps may be behind as well
}

void LineRecovery::hearFault(const NetResponse& reply) {
    if (!isInGame()) return;
    // While one of the server's services hangs, its question would begin this for ever. The heartbeat tries
    // the line itself.
    const bool isService = isOwn(reply) && reply.command != Requests::kHeartBeat;
    if (m_fault == 0 && isService && !m_unanswered.insert(reply.command).second) return;
    if (reply.isAwaited && Error::isUnanswered(reply.result)) m_isWishLost = true;
    if (std::exchange(m_fault, reply.result) == 0) {
        // `GameNet` has sent the first login.
        engine::Director::shared().getScheduler().schedule(this, &LineRecovery::goOn, kSeconds);
    } else if (reply.command == Requests::kLogIn && reply.elapsed > 1000 * kSeconds) {
        logIn();
        syncWithoutLogin();
    }
}

// --- The way back ---

void LineRecovery::goOn(float) {
    if (!isInGame()) {
        end();
    } else if (m_fault != 0) {
        logIn();
    } else if (DataManager::SharedManager().getIsLogined()) {
        if (dropAnswered()) fetchData();  // the data that have come do not show it
        sendMessages();
    }
    if (m_fault == 0 && m_messages.empty())
        engine::Director::shared().getScheduler().unschedule(this, &LineRecovery::goOn);
}

void LineRecovery::logIn() {
    GameNet& net = GameNet::instance();
    if (net.isOpen(Requests::kLogIn) || net.isOpen(Requests::kFetchUserData)) return;
    m_hasFetched = false;
    net.reqDefLogin({}, nullptr, m_fault);
}

void LineRecovery::syncWithoutLogin() {
    if (DataManager::SharedManager().getIsLogined() && !Tutorial::isInLesson())
        DataManager::SharedManager().requestSync();
}

void LineRecovery::onLoggedIn() {
    if (std::exchange(m_hasFetched, true)) return;  // a server that cannot answer gets a pause
    if (!DataManager::SharedManager().getIsLogined()) return end();
    sendMessages();
    fetchData();
}

void LineRecovery::fetchData() {
    EventUtil::postEvent(MapPvEData::Msg_Outdated);
    if (Tutorial::isInLesson()) return end();  // it repeats its request instead
    DataManager::SharedManager().catchUp();
}

void LineRecovery::end() {
    m_fault = 0;
    m_isWishLost = false;
    m_hasFetched = false;
    dropAnswered();
    GameNet::instance().failHeld();
}

// --- What must not be lost ---

void LineRecovery::sendUntilAnswered(int command, const Json::Value& body,
                                     const GameNet::Callback& onAnswer) {
    const unsigned uid = GameNet::instance().getUid();
    if (uid == 0) return;
    m_messages.push_back({uid, command, body, onAnswer, {}});
    if (m_fault == 0) sendMessages();
    engine::Director::shared().getScheduler().schedule(this, &LineRecovery::goOn, kSeconds);
}

void LineRecovery::sendMessages() {
    GameNet& net = GameNet::instance();
    for (Message& each : m_messages) {
        if (each.uid == net.getUid() && !each.request.isOpen() && !isAnswered(each.request))
            each.request = net.send(each.command, each.body, each.onAnswer, false);
    }
}

bool LineRecovery::dropAnswered() {
    return std::erase_if(m_messages, [](const Message& each) { return isAnswered(each.request); }) > 0;
}

bool LineRecovery::forget(int command) {
    const auto isMeant = [=, uid = GameNet::instance().getUid()](const Message& each) {
        return each.uid == uid && each.command == command;
    };
    return std::erase_if(m_messages, isMeant) > 0;
}

void LineRecovery::reset() {
    m_messages.clear();
    m_unanswered.clear();
    end();
}
