/*
 * Works out whether a skill of the hero can rise a level, what that costs and what its info window
 * says. getNextLevel() reads the level from the hero's data, and hasNextLevel() checks it against
 * the spell's table; the hint, the reason and the price build on these two. upgradeSkill() hands
 * over to the base class only when whyNot() has no objection.
 */
#include "Classes/camp/ui/army/UnitlabSkillItemUIEx.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/ui/slots/ItemInfo.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr engine::Color3B kHintColor{255, 0, 0};

}  // namespace

const SpellConfig* UnitlabSkillItemUIEx::getSpell() const {
    return BattleConfigs::sharedConfigs()->getSpellConfig(getItem().getID());
}

// Levels count from 0, and a skill not yet learned stands at -1, which makes its next level 0. A
// stored 2 gives 3, which players read as level 4.
int UnitlabSkillItemUIEx::getNextLevel() const {
    // The item may be that of an open question, and older than the data.
    return DataManager::SharedManager().getHeroData().getSkillLevel(getItem().getID()) + 1;
}

bool UnitlabSkillItemUIEx::hasNextLevel() const {
    // With 10 levels the last is 9: a next level of 9 passes, 10 does not. A spell that the tables
    // lack has no next level either, so whoever checks this first can use getSpell() without a
    // null test.
    return getSpell() && getNextLevel() < getSpell()->getLevelSize();
}

std::string UnitlabSkillItemUIEx::getLevelHint() const {
    // The 0 keeps the hint empty when no level follows. Player levels count from 0 as well: if 14
    // is needed, a player at 14 passes, and one at 13 reads 15.
    const int needed = hasNextLevel() ? getSpell()->getNextOpenLevel(getNextLevel()) : 0;
    if (DataManager::SharedManager().getLevel() >= needed) return "";
    return HString::format(LOC_STR("str_next_upgrade_level"), needed + 1);
}

std::string UnitlabSkillItemUIEx::whyNot() const {
    return hasNextLevel() ? getLevelHint() : LOC_STR("str_toast_level_is_max");
}

std::optional<Price> UnitlabSkillItemUIEx::getUpgradeSkillPrice() const {
    if (!hasNextLevel()) return std::nullopt;
    Price price;
    price.set(&ClassType::coin, getSpell()->getOpenCost(getNextLevel(), getNextLevel()));
    return price;
}

void UnitlabSkillItemUIEx::upgradeSkill() {
    const std::string reason = whyNot();
    // Asked again on the tap, although the board hides its button while there is a reason.
    reason.empty() ? MyItemUIEx::upgradeSkill() : ToastBox::show(reason);
}

void UnitlabSkillItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard* /*board*/) {
    ItemInfo* info = ItemInfo::create();
    if (const std::string hint = getLevelHint(); !hint.empty()) info->addLine(hint, kHintColor);
    // A skill not yet learned has a level below 0 and is described by its first level.
    fillSkillDesc(*info, std::max(getItem().getLevel(), 0));
    // A next level of 0 is what the lines above already describe, so it is not repeated.
    if (getNextLevel() > 0 && hasNextLevel()) {
        info->addLine(LOC_STR("str_next_level_attributes"));
        fillSkillDesc(*info, getNextLevel());
    }
    info->formAllInfo(parent);
}

void UnitlabSkillItemUIEx::fillSkillDesc(ItemInfo& info, int level) const {
    info.addLine(HString::format("Level:%d", level + 1), ItemInfo::kEffectColor);
    // The line with the level stands in any case; an item of another type, or one without a
    // description, gets nothing more.
    const auto* skill = dynamic_cast<const HeroSpellItem*>(&getItem());
    const std::string description = UIHelper::getItemDescription(getItem().getLookID());
    if (!skill || description.empty()) return;
    info.addLine(skill->fillDescription(level, description));
    info.addLine(skill->getEffectInfo(level, true), ItemInfo::kEffectColor);
}
