#pragma once

#include "guidance/Suggestion.h"

/// At the login: the world boss can be fought.
class SuggestionWorldBoss : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
};
