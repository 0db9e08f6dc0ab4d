#pragma once

#include <vector>

class ArmTechType;
class TechType;

/// The technologies that the player can study, in the order in which he sees them.
class TechLists {
public:
    TechLists() = delete;

    /// Of the camp. Those that open late stand at the end when the player's level had not opened them at the
    /// first call: the order stays until the game ends.
    [[nodiscard]] static const std::vector<TechType*>& user_tech_list(int playerLevel);
    /// The game has ended; another may begin in this process.
    static void reset() { s_userTechs.clear(); }
    /// Of the laboratory.
    [[nodiscard]] static const std::vector<ArmTechType*>& war_tech_list();

private:
    static inline std::vector<TechType*> s_userTechs;
};
