/*
 * Suggests forging equipment that beats what the player owns. findRecipes lists the looks for his
 * hero, check keeps those not yet shown that canForge accepts and that are an improvement, and
 * createUI and show work on the ids that check left in m_advised. SuggestionMaterial takes its
 * recipes from here too.
 */
#include "guidance/SuggestionForge.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/ui/Openers.h"
#include "guidance/SuggestionDialog.h"

#include <algorithm>
#include <ranges>

namespace {

class SuggestionForgeDialog : public SuggestionDialog {
public:
    bool init(const std::vector<int>& looks) {
        if (!SuggestionDialog::init(true)) return false;
        setTitleByKey("str_suggestion_forge_title");
        setSubTitleByKey("str_suggestion_forge_content");
        setItems(looks);
        setChoices({{"str_go_forge", {this, &SuggestionForgeDialog::goToForge}}});
        return true;
    }

private:
    void goToForge() {
        toFadeOut();
        openEquipFrogeDecompose();
    }
};

/// Nothing that the player wears or carries for its slot has its level.
bool isImprovement(const EquipLooksConfig& look) {
    // An item that is no equipment fails the cast and does not count. An equal level is enough to
    // rule the look out: for a look of level 20, a piece of level 20 in the same slot does so, one
    // of level 19 does not.
    const auto isAsGood = [&look](const auto& item) {
        const auto* piece = dynamic_cast<const HeroEquipItem*>(item.get());
        return piece && piece->getUIType() == look.slot && piece->getLevel() >= look.level;
    };
    const DataManager& player = DataManager::SharedManager();
    return std::ranges::none_of(std::views::values(player.getHeroData().getActiveEquips()), isAsGood) &&
           std::ranges::none_of(*player.getFinanceData().getAllEquips(), isAsGood);
}

}  // namespace

std::vector<const EquipLooksConfig*> SuggestionForge::findRecipes() {
    const ClassType* hero = DataManager::SharedManager().getHeroType();
    // Without a hero there are no recipes, and check finds nothing.
    if (!hero) return {};
    BattleConfigs::Looks looks = BattleConfigs::sharedConfigs()->getHeroAllEquips(hero->toUnitType());
    std::erase_if(looks, [](const EquipLooksConfig* look) { return look->id <= 0 || look->noForge; });
    return looks;
}

bool SuggestionForge::check() {
    const FinanceData& bag = DataManager::SharedManager().getFinanceData();
    m_advised.clear();
    for (const EquipLooksConfig* look : findRecipes()) {
        if (!wasShown(look->id) && bag.canForge(*look) && isImprovement(*look)) m_advised.push_back(look->id);
    }
    return !m_advised.empty();
}

SuggestionDialog* SuggestionForge::createUI() {
    return engine::make<SuggestionForgeDialog>(m_advised);
}

void SuggestionForge::show() {
    Suggestion::show();
    // The dialog has listed all of them, so all are marked, not just the first.
    for (const int look : m_advised)
        markShown(look);
}
