/*
 * Fills the store's skill page. Each refresh reads the shared tables again, keeps the sellable
 * skills listed under kEveryHero, puts those with the lowest open level first and hands the grid
 * one level-0 item per skill.
 */
#include "Classes/camp/ui/store/StoreSkillLayer.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/HeroSpellItem.h"

#include <algorithm>

namespace {

constexpr int kRows = 5;
constexpr std::size_t kMostSkills = kRows * StorePage::kColumns;
constexpr int kEveryHero = -1;

int calPriority(const SpellConfig* skill) {
    return skill->getOpenLevel();
}

std::vector<const SpellConfig*> skillsOnSale() {
    const BattleConfigs& tables = *BattleConfigs::sharedConfigs();
    if (!tables.heroSpellIds.contains(kEveryHero)) return {};
    std::vector<const SpellConfig*> skills;
    for (const int id : tables.heroSpellIds.at(kEveryHero)) {
        // An id without a config is passed over, so the list holds no null.
        if (const SpellConfig* skill = tables.getSpellConfig(id); skill && skill->isSell())
            skills.push_back(skill);
    }
    std::ranges::stable_sort(skills, {}, calPriority);
    // Without the min, a list of 3 would grow to kMostSkills with null pointers, which refresh()
    // would dereference. The sort comes first, so the cut drops the skills that open last.
    skills.resize(std::min(skills.size(), kMostSkills));
    return skills;
}

}  // namespace

bool StoreSkillLayer::init() {
    return StorePage::init(kRows, true);
}

void StoreSkillLayer::refresh() {
    auto wares = std::make_shared<BattleItems>();
    for (const SpellConfig* skill : skillsOnSale())
        wares->push_back(std::make_shared<HeroSpellItem>(skill->getId(), 0));
    getGrid()->setData(std::move(wares), true);
}
