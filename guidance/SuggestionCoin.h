#pragma once

#include "guidance/Suggestion.h"

class TechType;

/// What the player could spend his coins on.
struct CoinCheckResult {
    const TechType* techType = nullptr;  ///< the technology to study, or null
    bool skillOpen = false;
    bool skillUpgrade = false;  ///< never together with `skillOpen`
    bool soldierUpgrade = false;
    bool buyItems = false;

    [[nodiscard]] bool getResult() const {
        return techType || skillOpen || skillUpgrade || soldierUpgrade || buyItems;
    }
};

/// The storehouse is nearly full, and there are ways to empty it. Once a login.
class SuggestionCoin : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;

private:
    CoinCheckResult m_result;
};
