#pragma once

#include "Classes/configs/Ability.h"

#include <vector>

class HeroItemUIType;
class QualityType;

/// One piece of equipment that somebody owns: read from the bag, written into replays and read from there.
class EquipConfig {
public:
    /// Reads the server's record of the piece; adds its abilities to those already here.
    void fromJson(const Json::Value& json);

    [[nodiscard]] const std::vector<Ability>& getAbilities() const { return m_abilities; }
    [[nodiscard]] QualityType* getQualityType() const { return m_quality; }
    [[nodiscard]] HeroItemUIType* getEquipType() const { return m_slot; }
    void setEquipType(HeroItemUIType* slot) { m_slot = slot; }
    /// The player's level that it takes.
    [[nodiscard]] int getOpenLevel() const { return m_openLevel; }
    [[nodiscard]] int getCoin() const { return m_coin; }
    [[nodiscard]] int getLookId() const { return m_lookId; }
    [[nodiscard]] int getexp() const { return m_exp; }
    [[nodiscard]] int getUltimateLevel() const { return m_ultimateLevel; }

    /// Appends the record that replays keep of the piece; returns its length.
    int writeToReplay(std::vector<int>& stream) const;
    /// Reads the record that begins at `start`; returns how many numbers it took, 0 when there are none.
    /// Replays come from other players: whatever the record claims, nothing outside it is read.
    int readfromReplay(const std::vector<int>& stream, unsigned start);

private:
    std::vector<Ability> m_abilities;
    QualityType* m_quality = nullptr;
    HeroItemUIType* m_slot = nullptr;
    int m_openLevel = 0;
    int m_coin = 0;
    int m_lookId = 0;
    int m_exp = 0;
    int m_ultimateLevel = 0;
};
