#pragma once

#include <json/forwards.h>
#include <map>
#include <string>
#include <vector>

/// Another player's hero as his card shows him.
class PvpHeroInfoData {
public:
    void fromJson(const Json::Value& json);

    /// What the hero wears: look ids, and the quality of each.
    [[nodiscard]] const std::vector<int>& getEquipIDs() const { return m_equipIds; }
    [[nodiscard]] const std::vector<int>& getEquipQuals() const { return m_equipQuals; }
    /// Levels by skill id.
    [[nodiscard]] const std::map<int, int>& getSkills() const { return m_skills; }
    [[nodiscard]] int getUid() const { return m_uid; }
    [[nodiscard]] const std::string& getName() const { return m_name; }
    [[nodiscard]] const std::string& getSign() const { return m_sign; }
    [[nodiscard]] int getIconIndex() const { return m_iconIndex; }
    /// The place of the hero among the player's heroes.
    [[nodiscard]] int getHerotype() const { return m_herotype; }
    [[nodiscard]] int getLevel() const { return m_level; }
    [[nodiscard]] int getExp() const { return m_exp; }
    [[nodiscard]] int getMedalCount() const { return m_medalCount; }
    [[nodiscard]] int getPvpShield() const { return m_pvpShield; }
    [[nodiscard]] int getWinCount() const { return m_winCount; }

private:
    std::vector<int> m_equipIds;
    std::vector<int> m_equipQuals;
    std::map<int, int> m_skills;
    int m_uid = 0;
    std::string m_name;
    std::string m_sign;
    int m_iconIndex = 0;
    int m_herotype = 0;
    int m_level = 0;
    int m_exp = 0;
    int m_medalCount = 0;
    int m_pvpShield = 0;
    int m_winCount = 0;
};
