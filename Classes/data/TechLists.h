#pragma once

#include <vector>

class ArmTechType;
class TechType;

/// The technologies that the player can study, in the order in which he sees them.
class TechLists {
public:
    TechLists() = delete;

    /// Of the camp. Those that open late stand at the end until the player's level opens them.
    [[nodiscard]] static std::vector<TechType*> user_tech_list(int playerLevel);
    /// Of the laboratory.
    [[nodiscard]] static const std::vector<ArmTechType*>& war_tech_list();
};
