#pragma once

#include "Classes/data/AlliaData.h"
#include "Classes/data/PlayerFile.h"
#include "engine/base/Object.h"

struct NetResponse;

/// Keeps the player's union up to date while he is in one, and saves it, so that after a login the server
/// only has to send what has changed since.
///
/// Posts `Msg_AlliaSync` after every update, and `Msg_AlliaKicked` when the player is no longer a member.
/// Main thread only.
class AlliaManager : public engine::Object {
public:
    [[nodiscard]] static AlliaManager& SharedManager();

    /// Empty while the player is in no union. The object and its sections stay the same for ever.
    [[nodiscard]] AlliaData& getAlliaData() { return m_data; }

    /// The union of which the player is a member now, 0 for none. True when he has just joined it: then
    /// `requestSync` has to follow.
    bool setAlliaID(int id);
    /// Asks the server for what has changed.
    void requestSync();
    /// The server's answer about a union, which need no longer be the player's.
    void syncData(int id, const NetResponse& reply);
    /// Takes what has changed, also when it comes with another reply.
    void syncData(const Json::Value& json);
    /// A member asks for help with his recruitment.
    void onPushRecr(const Json::Value& push);
    /// Forgets the union: the player has left it, or the login board opens.
    void reset();

    void update(float seconds) override;

private:
    AlliaManager() = default;
    void loadFromFile();
    /// From then on the server tells what has changed.
    void restoreSyncTime() const;

    AlliaData m_data;
    float m_syncTimer = 0;
    PlayerFile m_file{""};
    /// What the file keeps: all sections as the server sends them.
    Json::Value m_cache;
};
