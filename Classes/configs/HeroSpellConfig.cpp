/*
 * Ties a spell's id to its settings and writes its texts from them. `initiate` has to come before
 * the other methods, which give empty texts while no spell is found.
 */
#include "Classes/configs/HeroSpellConfig.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <algorithm>

// Call it before `fromJson`, which builds the name's key from this id.
void HeroSpellConfig::initiate(int id) {
    m_id = id;
    m_spell = BattleConfigs::sharedConfigs()->getSpellConfig(id);
}

std::string HeroSpellConfig::getReleaseStyle() const {
    if (!m_spell) return {};
    return LOC_STR(m_spell->isDrag() ? "str_drag_release" : "str_click_to_release");
}

std::string HeroSpellConfig::fillDescription(int level, const std::string& description,
                                             const UnitBattleData& equipment,
                                             const UnitBattleData& hero) const {
    return m_spell ? m_spell->fillDescription(std::max(level, 0), description, equipment, hero) : "";
}

// Mana comes from the level, the cool-down from the spell. Unlike in `fillDescription`, a level of
// -1 is not raised to 0.
std::string HeroSpellConfig::getEffectInfo(int level, bool separateLines) const {
    const SpellConfig::LevelConfig* config = m_spell ? m_spell->getLevelConfig(level) : nullptr;
    if (!config) return {};
    return HString::format(separateLines ? "%s%d\n%s%d\n" : "%s%d %s%d", LOC_STR("str_mp_depletion"),
                           config->mana, LOC_STR("str_cdtime"), m_spell->getCoolDown());
}
