#pragma once

#include "net/GameNet.h"

#include <json/value.h>
#include <set>
#include <vector>

/// What the game does when the line to the server goes. From the first request without an answer until the
/// player's data have come again, it alone knows that they may be behind.
///
/// It logs in again and again until that works, tells the server what must not be lost, and fetches the data.
/// The player hears of it only when he has waited for something in vain. Main thread only.
class LineRecovery : public engine::Object {
public:
    [[nodiscard]] static LineRecovery& instance();

    /// For every reply, before its caller gets it.
    void hear(const NetResponse& reply);
    /// Whether the player has wished for something that the server may have done, though he was told that it
    /// failed: until he sees that, he would pay once more.
    [[nodiscard]] bool isTooEarly(int command) const;
    /// Whether the game has sent the request by itself.
    [[nodiscard]] static bool isOwn(const NetResponse& reply);

    /// Sends this until the server has answered it, also after the player's next login. It must be something
    /// that does no harm when it arrives twice. Does nothing on the title screen.
    void sendUntilAnswered(int command, const Json::Value& body, const GameNet::Callback& onAnswer = {});
    /// What this player has left to tell with this command is out of date. False when there was nothing.
    bool forget(int command);
    /// Another game begins.
    void reset();

private:
    struct Message {
        unsigned uid;
        int command;
        Json::Value body;
        GameNet::Callback onAnswer;
        NetRequest request;
    };

    LineRecovery() = default;
    void hearFault(const NetResponse& reply);
    void goOn(float);
    void logIn();
    /// It may be the logins alone that do not work.
    void syncWithoutLogin();
    void onLoggedIn();
    void fetchData();
    void end();
    void sendMessages();
    /// False when there were none.
    bool dropAnswered();

    int m_fault = 0;            ///< what has begun it; 0 while all is well
    bool m_isWishLost = false;  ///< the player's own
    bool m_hasFetched = false;  ///< since the last login that it has sent
    /// Of the game's own questions those that have begun it already, and were not answered since.
    std::set<int> m_unanswered;
    std::vector<Message> m_messages;
};
