#pragma once

#include "Classes/data/BattleItem.h"

/// The equipment that the store offers. It is fetched once and kept until another player logs in.
class BestEquipData {
public:
    static BestEquipData _instance;

    /// Replaces the list when the reply has one.
    void fromJson(const Json::Value& reply);
    void clear() { m_equips = std::make_shared<BattleItems>(); }

    /// `HeroEquipItem`s
    [[nodiscard]] std::shared_ptr<BattleItems> getAllEquips() const { return m_equips; }

private:
    std::shared_ptr<BattleItems> m_equips = std::make_shared<BattleItems>();
};
