/*
 * Advises a player whose coin store is nearly full on ways to spend the coins. `check` gathers in
 * m_result which ways are open now, so it has to run before `createUI`, which builds a dialog with
 * one button for each of them. A button fades the dialog out and opens the screen where the coins
 * can be spent. `show` then marks the advice as given, which keeps `check` from proposing it again
 * until a reset.
 */
#include "guidance/SuggestionCoin.h"

#include "Classes/camp/ui/army/UnitlabDialog.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/utils/CCLocalizedString.h"
#include "guidance/SuggestionDialog.h"
#include "guidance/SuggestionRuby.h"

#include <algorithm>

namespace {

constexpr std::int64_t kNearlyFullPercent = 70;
constexpr int kEnoughPotions = 10;

class SuggestionCoinDialog : public SuggestionDialog {
public:
    bool init(const CoinCheckResult& result) {
        if (!SuggestionDialog::init(false)) return false;
        setTitleByKey("str_suggestion_coin_title");
        setText(LOC_STR("str_suggestion_coin_content"), 24);
        createBtns(result);
        return true;
    }

private:
    // The order here is the order of the choices. At most four come together, since `check` never
    // sets both skillOpen and skillUpgrade.
    void createBtns(const CoinCheckResult& result) {
        std::vector<Choice> choices;
        if (result.techType) choices.push_back(createTechStudyBtn());
        if (result.soldierUpgrade) choices.push_back(createSoliderUpgradeBtn());
        if (result.skillOpen) choices.push_back(createOpenSkillBtn());
        if (result.skillUpgrade) choices.push_back(createUpgradeSkillBtn());
        if (result.buyItems) choices.push_back(createBuyItemBtn());
        setChoices(choices);
    }

    Choice createTechStudyBtn() { return {"str_upgrade_tech", {this, &SuggestionCoinDialog::studyTech}}; }
    Choice createSoliderUpgradeBtn() {
        return {"str_training_unit", {this, &SuggestionCoinDialog::upgradeSolider}};
    }
    Choice createOpenSkillBtn() { return {"str_upgrade_skill", {this, &SuggestionCoinDialog::openSkill}}; }
    Choice createUpgradeSkillBtn() {
        return {"str_upgrade_skill", {this, &SuggestionCoinDialog::upgradeSkill}};
    }
    Choice createBuyItemBtn() { return {"str_buy_medicine", {this, &SuggestionCoinDialog::buyItem}}; }

    void studyTech() {
        toFadeOut();
        openTownCenterDiag();
    }

    void upgradeSolider() {
        toFadeOut();
        openUnitlabDialog();
    }

    void openSkill() {
        toFadeOut();
        // The page is chosen only if the dialog did open.
        if (const auto* lab = openDialog<UnitlabDialog>())
            lab->getTab()->setActivatedIndex(UnitlabDialog::kSkillPage);
    }

    // Learning and upgrading a skill happen on the same page.
    void upgradeSkill() { openSkill(); }

    void buyItem() {
        toFadeOut();
        StoreDialog::show(StoreDialog::kProps);
    }
};

DataManager& player() {
    return DataManager::SharedManager();
}

bool isStoreNearlyFull() {
    const int level = player().getUserAccount().getTeckLevel(TechType::store.name);
    const TechLevelData* store = StoreConfig::sharedConfigs()->getInfoByStoreLv(level);
    // With a limit of 10000 this holds from 7000 coins on, as 100 * 7000 = 70 * 10000. The
    // products are 64 bits wide, so large amounts do not overflow an int. A level without an entry
    // in the table counts as not full.
    return store && std::int64_t{100} * player().getCoin() >= kNearlyFullPercent * store->v;
}

/// The first technology that the player could study now, or null.
const TechType* techStudyCheck() {
    UserAccount& account = player().getUserAccount();
    // Nothing is proposed while an upgrade end is set.
    if (account.getTeckUpgEnd() != 0) return nullptr;
    const int hero = account.getHerotype();
    // The order is a ranking: the first technology that passes both tests is taken, even if a
    // later one is cheaper.
    for (const TechType* tech :
         {&TechType::arms, &TechType::popu, &TechType::store, &TechType::mine, &TechType::wall}) {
        const int level = account.getTeckLevel(tech->name);
        // The level is tested before the cost, so no cost is asked for beyond the highest level.
        // At level 3 of 5, it is the cost of level 4 that must not exceed the coins.
        if (level < TechsConfig::getMaxTechLevel(tech, player().getLevel(), hero) &&
            TechsConfig::getTechStudyCost(tech, level + 1, hero) <= player().getCoin())
            return tech;
    }
    return nullptr;
}

/// Skills are learned in the laboratory.
bool isLabOpen() {
    return player().getLevel() >= ParamsConfig::lab_open_lv;
}

bool skillOpenCheck() {
    if (!isLabOpen()) return false;
    const HeroData& hero = player().getHeroData();
    return std::ranges::any_of(hero.getAllSkill(), [&hero](const auto& skill) {
        // A level of -1 marks a skill not yet opened; 0 would not count. Public skills are left
        // out.
        return !isPublicSkill(skill->getLookID()) && hero.getSkillLevel(skill->getID()) == -1;
    });
}

bool skillUpgradeCheck() {
    return isLabOpen() && player().skillUpgradeBadge > 0;
}

bool soliderUpgradeCheck() {
    // Uses the search of the ruby advice, so both kinds agree on what can be upgraded.
    return !SuggestionRuby::findUpgradable().empty();
}

bool buyItemsCheck() {
    // One kind running low is enough: 9 red and 50 blue lead to the proposal, 10 of each do not.
    return player().getPropCount(ClassType::heroitem_red.id) < kEnoughPotions ||
           player().getPropCount(ClassType::heroitem_blue.id) < kEnoughPotions;
}

}  // namespace

bool SuggestionCoin::check() {
    // Returning here leaves m_result as the previous check made it.
    if (wasShown() || !isStoreNearlyFull()) return false;
    // Found first because it also decides about upgrades: these are offered only when there is no
    // skill to open, as both buttons bear the same text and lead to the same page.
    const bool skillOpen = skillOpenCheck();
    m_result = {.techType = techStudyCheck(),
                .skillOpen = skillOpen,
                .skillUpgrade = !skillOpen && skillUpgradeCheck(),
                .soldierUpgrade = soliderUpgradeCheck(),
                .buyItems = buyItemsCheck()};
    return m_result.getResult();
}

SuggestionDialog* SuggestionCoin::createUI() {
    return engine::make<SuggestionCoinDialog>(m_result);
}

void SuggestionCoin::show() {
    Suggestion::show();
    // Set even if no dialog could be made, since the base method does not report that.
    markShown();
}
