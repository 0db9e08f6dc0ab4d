#pragma once

#include "Classes/data/DataRecord.h"
#include "Classes/data/JsonSerializable.h"

#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <vector>

class ClassType;

/// Who a player is and how far he has come: the own player, friends, members of unions, opponents.
///
/// Of others the server sends only a part. Times are seconds of the server's clock, 0 for none.
class UserAccount : public JsonSerializable, public DataRecord {
public:
    /// A player as the server describes him.
    [[nodiscard]] static std::shared_ptr<UserAccount> create(const Json::Value& json);

    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] int getUid() const { return m_uid; }
    void setUid(int uid) { m_uid = uid; }
    [[nodiscard]] const std::string& getName() const { return m_name; }
    [[nodiscard]] const std::string& getEmail() const { return m_email; }
    /// One line, and no longer than a player can type it.
    [[nodiscard]] const std::string& getSignature() const { return m_signature; }
    /// The portrait; -1 for none.
    [[nodiscard]] int getIconIndex() const { return m_iconIndex; }
    void setIconIndex(int index) { m_iconIndex = index; }
    /// Counted from 0; -1 when the server has not told it.
    [[nodiscard]] int getLevel() const { return m_level; }
    void setLevel(int level) { m_level = level; }
    [[nodiscard]] int getExp() const { return m_exp; }
    [[nodiscard]] int getStatus() const { return m_status; }
    [[nodiscard]] bool getOnline() const { return m_online; }
    void setOnline(bool online) { m_online = online; }

    /// The hero's place among the player's heroes, or -1.
    [[nodiscard]] int getHerotype() const { return m_herotype; }
    /// The hero himself, or null.
    [[nodiscard]] ClassType* getHeroClassType() const;

    /// 2 is the game's own service account, 99 the union's entry in the list of friends.
    [[nodiscard]] int getUserType() const { return m_userType; }
    void setUserType(int type) { m_userType = type; }
    [[nodiscard]] bool isAdmin() const { return m_userType == kAdmin; }

    /// Until when nobody can attack the player.
    [[nodiscard]] std::int64_t getPvpShield() const { return m_pvpShield; }
    void setPvpShield(std::int64_t end) { m_pvpShield = end; }
    /// Medals: those of now, and the most that the player ever had.
    [[nodiscard]] int getMetal() const { return m_metal; }
    [[nodiscard]] int getMaxMetal() const { return m_maxMetal; }

    /// Whether today's reward for logging in still waits; the rewards are pairs of item id and count by day.
    [[nodiscard]] bool getLoginReward() const { return m_loginReward; }
    [[nodiscard]] int getLoginDays() const { return m_loginDays; }
    [[nodiscard]] const std::vector<int>& getLogRew() const { return m_logRew; }
    /// The id of a `TutorialCheckPoint`.
    [[nodiscard]] int getTutorialFlag() const { return m_tutorialFlag; }
    void setTutorialFlag(int checkPointId) { m_tutorialFlag = checkPointId; }
    [[nodiscard]] int getInviteNum() const { return m_inviteNum; }
    /// What friends type in to be invited by the player: the uid in capital letters.
    [[nodiscard]] std::string getInviteKey() const;

    [[nodiscard]] bool getPaid() const { return m_paid; }
    [[nodiscard]] int getPayDaimands() const { return m_payDaimands; }
    [[nodiscard]] std::int64_t getVipTimeEnd() const { return m_vipTimeEnd; }
    [[nodiscard]] bool isVip() const;
    /// Notes the end of the VIP time, which no reply tells of.
    void updateVip();
    /// The player has set a password himself.
    [[nodiscard]] bool getOwnPasswd() const { return m_ownPasswd; }

    /// The union; 0 for none.
    [[nodiscard]] int getAlliaID() const { return m_alliaId; }
    [[nodiscard]] int getAlliaRep() const { return m_alliaRep; }
    [[nodiscard]] int getAlliaLevel() const { return m_alliaLevel; }

    /// A building waits for repair. Friends repair one by one, by name.
    [[nodiscard]] bool hasBuildingBroken() const { return m_buildingBroken || !m_wornBuildings.empty(); }
    [[nodiscard]] const std::set<std::string>& getWornBuildings() const { return m_wornBuildings; }
    void repairBuilding(const std::string& name) { m_wornBuildings.erase(name); }

    // Technologies of the camp, by the names of `TechType`. A study that is over counts at once.

    [[nodiscard]] int getTeckLevel(const std::string& name);
    [[nodiscard]] std::int64_t getTeckUpgEnd();
    /// What is being studied, or an empty text.
    [[nodiscard]] const std::string& getTeckUpgName();
    void updateTeck();
    /// By how much recruiting is faster.
    [[nodiscard]] int recrCutPercent();

private:
    static constexpr int kAdmin = 2;
    void readTechs(const Json::Value& techs);

    int m_uid = 0;
    std::string m_name;
    int m_iconIndex = -1;
    int m_level = -1;
    int m_status = 0;
    int m_exp = 0;
    int m_herotype = -1;
    std::string m_email;
    std::string m_signature;
    bool m_loginReward = false;
    int m_userType = 0;
    bool m_online = false;
    std::int64_t m_pvpShield = 0;
    int m_loginDays = 0;
    int m_tutorialFlag = 0;
    int m_metal = 0;
    int m_inviteNum = 0;
    std::vector<int> m_logRew;
    int m_maxMetal = 0;
    bool m_paid = false;
    std::int64_t m_vipTimeEnd = 0;
    bool m_wasVip = false;  // at the last `updateVip`
    int m_payDaimands = 0;
    bool m_ownPasswd = false;
    int m_alliaId = 0;
    int m_alliaRep = 0;
    int m_alliaLevel = 0;
    bool m_buildingBroken = false;
    std::set<std::string> m_wornBuildings;
    std::int64_t m_teckUpgEnd = 0;
    std::string m_teckUpgName;
    std::map<std::string, int> m_teckLevels;
};
