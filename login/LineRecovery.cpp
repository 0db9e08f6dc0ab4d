#include "login/LineRecovery.h"

#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/utils/EventUtil.h"
#include "engine/stage/Director.h"
#include "guidance/Tutorial.h"
#include "net/Requests.h"

#include <utility>

namespace {

constexpr float kSeconds = 3;

/// Not on the title screen, where the next login fetches everything anyway.
bool isInGame() {
    return GameNet::instance().getUid() != 0 && !GameNet::instance().hooks().isLoginSceneRunning();
}

/// Whether the line itself is tried with it.
bool isProbe(int command) {
    return command == Requests::kLogIn || command == Requests::kHeartBeat ||
           command == Requests::kFetchUserData;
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
    return m_fault != 0 && (m_isWishLost || !m_messages.empty()) && isInGame() &&
           !Requests::isQuestion(command);
}

// --- What the replies tell ---

void LineRecovery::hear(const NetResponse& reply) {
    if (Error::isFaultOfTheLine(reply.result)) return hearFault(reply);
    m_unanswered.erase(reply.command);
    if (reply.result != 0 || m_fault == 0) return;
    if (reply.command == Requests::kLogIn) onLoggedIn();
    if (reply.command == Requests::kFetchUserData) end();
}

void LineRecovery::hearFault(const NetResponse& reply) {
    if (!isInGame()) return;
    // While one of the server's services hangs, its question would begin this for ever.
    if (isOwn(reply) && !isProbe(reply.command) && !m_unanswered.insert(reply.command).second) return;
    if (reply.isAwaited && Error::isUnanswered(reply.result)) m_isWishLost = true;
    if (std::exchange(m_fault, reply.result) == 0) {
        // `GameNet` has sent the first login.
        engine::Director::shared().getScheduler().schedule(this, &LineRecovery::goOn, kSeconds);
    } else if (reply.command == Requests::kLogIn && reply.elapsed > 1000 * kSeconds) {
        goOn(0);
    }
}

// --- The way back ---

void LineRecovery::goOn(float) {
    GameNet& net = GameNet::instance();
    m_hasFetched = false;
    if (!isInGame()) {
        end();
    } else if (m_fault != 0) {
        if (!net.isOpen(Requests::kLogIn) && !net.isOpen(Requests::kFetchUserData))
            net.reqDefLogin({}, nullptr, m_fault);
    } else if (DataManager::SharedManager().getIsLogined()) {
        // What was answered late shows itself.
        if (std::erase_if(m_messages, [](const Message& each) { return isAnswered(each.request); }) > 0)
            fetchData();
        sendMessages();
    }
    if (m_fault == 0 && m_messages.empty())
        engine::Director::shared().getScheduler().unschedule(this, &LineRecovery::goOn);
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

void LineRecovery::forget(int command) {
    std::erase_if(m_messages, [=](const Message& each) { return each.command == command; });
}

void LineRecovery::reset() {
    m_messages.clear();
    m_unanswered.clear();
    end();
}
