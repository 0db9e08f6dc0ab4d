#pragma once

#include "guidance/Suggestion.h"

/// The bag holds two thirds of a material that a recipe takes, but not all. Once a login for each look.
class SuggestionMaterial : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;

private:
    int m_look = 0;
    int m_material = 0;
    int m_missing = 0;
};
