#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"

class ItemInfo;
class SpellConfig;

/// A skill in the laboratory: what it does now and at its next level, and what that level costs.
class UnitlabSkillItemUIEx : public MyItemUIEx {
public:
    /// Null for a skill that the tables lack.
    [[nodiscard]] const SpellConfig* getSpell() const;
    /// 0 for one that is not learned yet.
    [[nodiscard]] int getNextLevel() const;
    [[nodiscard]] bool hasNextLevel() const;
    /// Which level the player needs first; empty when he has it.
    [[nodiscard]] std::string getLevelHint() const;
    /// Why it cannot rise now; empty when it can.
    [[nodiscard]] std::string whyNot() const;

    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
    [[nodiscard]] std::optional<Price> getUpgradeSkillPrice() const override;
    void upgradeSkill() override;

private:
    void fillSkillDesc(ItemInfo& info, int level) const;
};
