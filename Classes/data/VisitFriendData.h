#pragma once

#include "Classes/data/BasicData.h"

#include <memory>
#include <set>
#include <string>

/// A friend's camp while the player is there: the friend's data, and what the player may still do for him.
class VisitFriendData : public std::enable_shared_from_this<VisitFriendData> {
public:
    /// Takes the reply to the visit.
    void fromJson(const Json::Value& json);

    [[nodiscard]] BasicData& getFriendBasicData() { return m_friend; }
    [[nodiscard]] bool getGainCoin() const { return m_open.contains("coin"); }
    [[nodiscard]] bool getCheerOn() const { return m_open.contains("eng"); }
    [[nodiscard]] bool getHasChest() const { return m_open.contains("chest"); }
    [[nodiscard]] bool getcanUpgBarrack() const { return m_open.contains("barrack"); }
    [[nodiscard]] bool getcanUpgLab() const { return m_open.contains("lab"); }
    [[nodiscard]] bool getcanUpgDepot() const { return m_open.contains("depot"); }
    [[nodiscard]] bool getCanFix() const { return m_open.contains("canfix"); }
    /// The player has done it, by the server's name for it: a fire's is "canfix", a chest's "chest".
    void setDone(const std::string& favour);

private:
    BasicData m_friend;
    std::set<std::string> m_open;  ///< by the server's names
};
