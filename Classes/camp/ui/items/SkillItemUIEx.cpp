/*
 * Gives a hero's skill its info panel, its prices and the bodies of its requests. Levels count
 * from 0 here, with a negative one for a skill not yet learnt, and 1 is added for display.
 * `asSkill` guards the panel and the prices: an item it rejects gets no panel and no price.
 * Loading and unloading share one request and differ only in the body that `placing` builds.
 */
#include "Classes/camp/ui/items/SkillItemUIEx.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/ItemInfo.h"
#include "Classes/ui/slots/MyItemUI.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

#include <json/value.h>

namespace {

constexpr engine::Color3B kClosedColor{255, 0, 0};
constexpr float kFontSize = 18;
constexpr float kIconScale = 1.2f;

/// Null for an item that has only the look of a skill, and for a skill that the game does not know.
const HeroSpellItem* asSkill(const BattleItem& item) {
    // Both tests are needed: callers dereference the spell's configuration without asking again.
    const auto* skill = dynamic_cast<const HeroSpellItem*>(&item);
    return skill && skill->getDataConfig().getSpellConfig() ? skill : nullptr;
}

void describeLevel(ItemInfo& info, const SpellConfig& spell, int level) {
    if (level < 0) {
        info.addLine(LOC_STR("str_uncivilized"), kClosedColor, kFontSize);
        return;
    }
    // With 5 levels, level 3 is shown as "Level:4" and level 4 as "Level:MAX".
    const bool isLast = level + 1 == spell.getLevelSize();
    info.addLine(isLast ? "Level:MAX" : HString::format("Level:%d", level + 1), ItemInfo::kEffectColor,
                 kFontSize);
}

/// Which level the player must reach first, if any.
void describeWait(ItemInfo& info, const SpellConfig& spell, int level) {
    const int playerLevel = DataManager::SharedManager().getLevel();
    if (level < 0) {
        // A skill not yet learnt gets this line only while the player's level opens none of its
        // levels.
        if (spell.getOpenLevel(playerLevel) < 0)
            info.addLine(HString::format(LOC_STR("str_open_level"), spell.getOpenLevel() + 1), kClosedColor);
    } else if (const int needed = spell.getNextOpenLevel(level + 1);
               level + 1 < spell.getLevelSize() && playerLevel < needed) {
        // Player levels count from 0 as well: a needed 9 is shown as 10.
        info.addLine(HString::format(LOC_STR("str_next_upgrade_level"), needed + 1), kClosedColor, kFontSize);
    }
}

// "idx" is the slot and "id" the skill that shall be in it; an id of 0 empties the slot.
Json::Value placing(int place, int skillId) {
    Json::Value body;
    body["idx"] = place;
    body["id"] = skillId;
    return body;
}

}  // namespace

MyItemUIEx* createSkillItemUIEx(MyItemUI* slot) {
    return engine::make<SkillItemUIEx>(slot);
}

engine::Sprite* SkillItemUIEx::createUISprite() {
    engine::Sprite* icon = MyItemUIEx::createUISprite();
    // Multiplies the scale that the base class has chosen, so that its fitting is kept.
    icon->setScale(icon->getScale() * kIconScale);
    return icon;
}

// The lines appear in the order they are added: level, description, effect, then what the player
// must wait for. `formAllInfo` comes last, when all of them are there.
void SkillItemUIEx::showInfo(engine::Node* parent, MyItemUIBoard*) {
    const HeroSpellItem* skill = asSkill(getItem());
    if (!skill) return;
    const SpellConfig& spell = *skill->getDataConfig().getSpellConfig();
    const int level = skill->getLevel();

    ItemInfo* info = ItemInfo::create();
    describeLevel(*info, spell, level);
    info->addLine(skill->fillDescription(level, UIHelper::getItemDescription(skill->getLookID())),
                  ItemInfo::kPlainColor, kFontSize);
    if (std::string effect = skill->getEffectInfo(level, true); !effect.empty()) {
        // The effect text may end in a line break, which would leave a gap below it.
        if (effect.ends_with('\n')) effect.pop_back();
        info->addLine(effect, ItemInfo::kEffectColor, kFontSize);
    }
    describeWait(*info, spell, level);
    info->formAllInfo(parent);
}

// --- Prices ---

std::optional<Price> SkillItemUIEx::getBuyItemPrice() const {
    const HeroSpellItem* skill = asSkill(getItem());
    if (!skill) return {};
    return Price({ClassType::zeus.id, skill->getDataConfig().getZeus()});
}

std::optional<Price> SkillItemUIEx::getSellItemPrice() const {
    const HeroSpellItem* skill = asSkill(getItem());
    if (!skill) return {};
    const float coins = static_cast<float>(skill->getDataConfig().getCoin()) * ParamsConfig::sell_rate;
    // The cast drops the fraction: 25 coins at a rate of 0.5 make 12.5 and are shown as 12.
    return Price({ClassType::coin.id, static_cast<int>(coins)});
}

std::optional<Price> SkillItemUIEx::getUpgradeSkillPrice() const {
    const HeroSpellItem* skill = asSkill(getItem());
    if (!skill) return {};
    // It may have been learnt on another device since the question was asked.
    const int next = DataManager::SharedManager().getHeroData().getSkillLevel(getItem().getID()) + 1;
    // The level comes from the hero's data, not from the item shown. Both arguments are the same
    // level, as one step is paid for.
    return Price({ClassType::coin.id, skill->getDataConfig().getSpellConfig()->getOpenCost(next, next)});
}

// --- Bodies ---

Json::Value SkillItemUIEx::packageBuyData(int, int) const {
    // Neither the way of paying nor the count is sent. Here "idx" holds the skill's id, unlike in
    // `placing`, where it is the slot.
    Json::Value body;
    body["idx"] = getItem().getID();
    return body;
}

Json::Value SkillItemUIEx::packageLoadData() const {
    // The slot is negative when none is free; `loadCheck` is false in that case, so it has to be
    // asked beforehand.
    return placing(findFreePlace(), getItem().getID());
}

Json::Value SkillItemUIEx::packageUnloadData() const {
    return placing(getIndex(), 0);
}
