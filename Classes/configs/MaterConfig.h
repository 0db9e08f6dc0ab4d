#pragma once

#include <map>
#include <vector>

namespace Json {
class Value;
}

/// The materials that equipment is forged from and improved with.
class MaterConfig {
public:
    struct Mater {
        int rarity = 0;
        int exp = 0;  ///< what the material adds to a piece of equipment
    };

    [[nodiscard]] static MaterConfig* sharedConfigs();

    /// Replaces the table by the file's list of rows.
    void fromJson(const Json::Value& rows);

    /// Null for an item that is no material.
    [[nodiscard]] const Mater* getMaterConf(int id) const;
    [[nodiscard]] int getExp(int id) const;
    [[nodiscard]] int getRarity(int id) const;
    /// Every material in the order of the file, which is that of the shop.
    [[nodiscard]] const std::vector<int>& getIds() const { return m_ids; }

private:
    std::map<int, Mater> m_maters;
    std::vector<int> m_ids;
};
