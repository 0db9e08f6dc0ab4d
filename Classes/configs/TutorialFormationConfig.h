#pragma once

#include "Classes/configs/BetterEnum.h"

#include <json/forwards.h>
#include <memory>
#include <vector>

class BattleLayout;
class ClassType;
class GlobalType;
class HeroInfo;

/// The ready-made armies of the tutorial and the intro, by the kind of hero or unit that each is about.
///
/// That hero stands apart from its army: the game puts it there itself. What is handed out is shared, not
/// copied.
class TutorialFormationConfig {
public:
    /// Reads {"data": [{"name", "data": army}, ...]}; kinds that it does not name keep what they have. A
    /// unit's kind is the whole name, a hero's the part before the last "#", so that a hero can have several
    /// names.
    void fromJson(const Json::Value& group);
    void clear();

    /// Null when there is none.
    [[nodiscard]] std::shared_ptr<BattleLayout> getBattleLayout(GlobalType* kind) const;
    [[nodiscard]] std::shared_ptr<HeroInfo> getHeroInfo(GlobalType* kind) const;
    /// Pairs of spell id and level.
    [[nodiscard]] std::vector<int> getHeroSpells(ClassType* hero) const;
    /// The looks of what the hero wears.
    [[nodiscard]] std::vector<int> getEquipDatas(ClassType* hero) const;

private:
    EnumMap<GlobalType, std::shared_ptr<BattleLayout>> m_layouts;
    EnumMap<GlobalType, std::shared_ptr<HeroInfo>> m_heroes;
};
