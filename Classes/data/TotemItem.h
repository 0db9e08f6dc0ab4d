#pragma once

#include "Classes/data/BattleItem.h"

#include <memory>

class BonusInfo;

/// A totem. Its level is the last digit of its id; all levels of a totem look like the first.
class TotemItem : public BattleItem {
public:
    void initiate(int id, int count) override;
    /// What an army gets by carrying it; null when there is no such totem.
    [[nodiscard]] const std::shared_ptr<BonusInfo>& getBonusInfo() const { return m_bonus; }

private:
    std::shared_ptr<BonusInfo> m_bonus;
};
