#pragma once

#include "guidance/Suggestion.h"

#include <vector>

/// The bag holds what the union asks for, and no task needs it.
class SuggestionDona : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;

private:
    std::vector<int> m_advised;  ///< ids of items
};
