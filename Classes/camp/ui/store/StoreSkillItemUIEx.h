#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"

class SpellConfig;

/// A skill in the store: its first level, for diamonds.
class StoreSkillItemUIEx : public MyItemUIEx {
public:
    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
    [[nodiscard]] bool achieveLevel() const override;
    [[nodiscard]] std::optional<Price> getBuyItemPrice() const override { return getUpgradeSkillPrice(); }
    [[nodiscard]] std::optional<Price> getUpgradeSkillPrice() const override;

private:
    /// Null for a skill that the tables lack.
    [[nodiscard]] const SpellConfig* getConfig() const;
};
