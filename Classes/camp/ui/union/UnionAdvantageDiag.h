#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// What the union hall shows a player who is in no union: why to be in one, and the two ways there.
class UnionAdvantageDiag : public CloseButtonDialog {
public:
    [[nodiscard]] static UnionAdvantageDiag* create() { return engine::make<UnionAdvantageDiag>(); }
    bool init();

    void toNormal() override;

private:
    void addAdvantage(const std::string& number);
    void goOnTo(int tab);
};
