#pragma once

#include "Classes/data/BasicData.h"

#include <memory>

/// A friend's camp while the player is there: the friend's data, and what the player may still do for him.
class VisitFriendData : public std::enable_shared_from_this<VisitFriendData> {
public:
    /// Takes the reply to the visit.
    void fromJson(const Json::Value& json);

    [[nodiscard]] BasicData& getFriendBasicData() { return m_friend; }
    [[nodiscard]] bool getGainCoin() const { return m_gainCoin; }
    [[nodiscard]] bool getCheerOn() const { return m_cheerOn; }
    [[nodiscard]] bool getHasChest() const { return m_hasChest; }
    [[nodiscard]] bool getcanUpgBarrack() const { return m_canUpgBarrack; }
    [[nodiscard]] bool getcanUpgLab() const { return m_canUpgLab; }
    [[nodiscard]] bool getcanUpgDepot() const { return m_canUpgDepot; }
    [[nodiscard]] bool getCanFix() const { return m_canFix; }
    void setCanFix(bool can) { m_canFix = can; }

private:
    BasicData m_friend;
    bool m_gainCoin = false;
    bool m_cheerOn = false;
    bool m_hasChest = false;
    bool m_canUpgBarrack = false;
    bool m_canUpgLab = false;
    bool m_canUpgDepot = false;
    bool m_canFix = false;
};
