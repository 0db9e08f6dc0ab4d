#pragma once

#include "guidance/Suggestion.h"

/// Gift packs wait in the bag. Once a login.
class SuggestionGift : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;
};
