#pragma once

#include "guidance/Suggestion.h"

#include <vector>

class ClassType;

/// The player can pay for the next level of some of his soldiers. Once a login for each class.
class SuggestionRuby : public Suggestion {
public:
    SuggestionDialog* createUI() override;
    bool check() override;
    void show() override;

    /// The classes whose upgrade he could begin now, in the order of the barracks.
    [[nodiscard]] static std::vector<ClassType*> findUpgradable();

private:
    std::vector<ClassType*> m_advised;
};
