#pragma once

#include "guidance/Suggestion.h"

/// No task is left, but there are the arena and the maps. Once a login, and only in the camp.
class SuggestionTask : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;
};
