#pragma once

#include "guidance/Suggestion.h"

/// At the login: the camp was overrun while the player was away.
class SuggestionDefence : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
};
