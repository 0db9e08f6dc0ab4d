#pragma once

#include "guidance/Suggestion.h"

#include <vector>

struct EquipLooksConfig;

/// Equipment can be forged that is better than what the player has. Once a login for each look.
class SuggestionForge : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;

    /// The looks of the player's own hero that the workshop has a recipe for.
    [[nodiscard]] static std::vector<const EquipLooksConfig*> findRecipes();

private:
    std::vector<int> m_advised;  ///< ids of looks
};
