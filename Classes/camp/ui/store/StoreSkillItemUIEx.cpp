/*
 * Gives a skill on sale its level check, its price and its info box. All three start from the
 * spell's configuration, found by the item's id, and cope with its absence: the skill then counts
 * as out of reach, has no price and shows no info.
 */
#include "Classes/camp/ui/store/StoreSkillItemUIEx.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/ui/slots/ItemInfo.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr engine::Color3B kClosedColor{255, 0, 0};

}  // namespace

const SpellConfig* StoreSkillItemUIEx::getConfig() const {
    return BattleConfigs::sharedConfigs()->getSpellConfig(getItem().getID());
}

bool StoreSkillItemUIEx::achieveLevel() const {
    // A negative result means that the player's level opens no level of the skill yet; 0 is the
    // first level and is enough.
    return getConfig() && getConfig()->getOpenLevel(DataManager::SharedManager().getLevel()) >= 0;
}

std::optional<Price> StoreSkillItemUIEx::getUpgradeSkillPrice() const {
    if (!getConfig()) return {};
    return Price({ClassType::zeus.id, getConfig()->getOpenCost(0, 0)});
}

void StoreSkillItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard* /*board*/) {
    // The cast gives null for an item that is not a HeroSpellItem, and then no box is made, as the
    // texts below come from that class.
    const auto* skill = dynamic_cast<const HeroSpellItem*>(&getItem());
    if (!skill || !getConfig()) return;

    ItemInfo* info = ItemInfo::create();
    info->addLine("Level:1", ItemInfo::kEffectColor);
    // A skill without a name text gets only the level line, with no description or effect.
    if (!UIHelper::getItemString(skill->getID()).empty()) {
        info->addLine(
            skill->fillDescription(skill->getLevel(), UIHelper::getItemDescription(skill->getID())));
        info->addLine(skill->getEffectInfo(skill->getLevel(), true), ItemInfo::kEffectColor);
        // The stored level counts from 0, so an opening level of 9 is shown to the player as 10.
        if (!achieveLevel())
            info->addLine(HString::format(LOC_STR("str_open_level"), getConfig()->getOpenLevel() + 1),
                          kClosedColor);
    }
    info->formAllInfo(parent);
}
