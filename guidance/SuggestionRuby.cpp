/*
 * Points out unit classes that can be trained to the next level right now and opens the unit lab.
 * findUpgradable gathers them without regard to earlier advice; check drops the ones already shown
 * and keeps the rest in m_advised, from which createUI builds its rows and show marks each class
 * by its id.
 */
#include "guidance/SuggestionRuby.h"

#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/HString.h"
#include "guidance/SuggestionDialog.h"

namespace {

class SuggestionRubyDialog : public SuggestionDialog {
public:
    bool init(const std::vector<ClassType*>& classes) {
        if (!SuggestionDialog::init(true)) return false;
        setTitleByKey("str_suggestion_ruby_title");
        setSubTitleByKey("str_suggestion_ruby_content");
        std::string rows;
        for (const ClassType* type : classes)
            rows += HString::format("%s {ui_button_%s}", UIHelper::getItemName(type->id), type->name);
        setRichText(rows);
        setChoices({{"str_training_unit", {this, &SuggestionRubyDialog::upgradeUnit}}});
        return true;
    }

private:
    void upgradeUnit() {
        toFadeOut();
        openUnitlabDialog();
    }
};

bool canPayUpgrade(ClassType* type) {
    const DataManager& player = DataManager::SharedManager();
    // The price is that of the level after the present one: at level 4, the entry for level 5.
    // Where there is no entry, there is no upgrade. Both coins and rubies must cover it, and
    // having exactly the amount is enough.
    const RecruitLevelConfig* next =
        BattleConfigs::sharedConfigs()->getRecruitLevelConfig(type, OwnArmy::levelOf(type) + 1);
    return next && next->openCoin <= player.getCoin() && next->openRuby <= player.getRuby();
}

}  // namespace

std::vector<ClassType*> SuggestionRuby::findUpgradable() {
    const DataManager& player = DataManager::SharedManager();
    // While one upgrade runs, no class is offered.
    if (player.getArmyData().getUpgradeData().isUpgradeing()) return {};
    // A local list, so the filter below leaves the army's own classes alone.
    std::vector<ClassType*> classes = OwnArmy::classes();
    std::erase_if(classes, [&player](ClassType* type) {
        return !OwnArmy::isOpen(type) || !player.unitCanUpgrade(type) || !canPayUpgrade(type);
    });
    return classes;
}

bool SuggestionRuby::check() {
    m_advised = findUpgradable();
    std::erase_if(m_advised, [this](const ClassType* type) { return wasShown(type->id); });
    return !m_advised.empty();
}

SuggestionDialog* SuggestionRuby::createUI() {
    return engine::make<SuggestionRubyDialog>(m_advised);
}

void SuggestionRuby::show() {
    Suggestion::show();
    for (const ClassType* type : m_advised)
        markShown(type->id);
}
