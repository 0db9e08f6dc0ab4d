/*
 * Tells the player at the login how often his camp was attacked and what it cost him. check asks
 * PvpReports whether there are new defences, and createUI reads the same reports again for the
 * dialog, so no result is kept in between. The dialog puts a small board of losses in the place of
 * the list and offers three ways to react: another formation, a purchase or the war reports.
 */
#include "guidance/SuggestionDefence.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/data/PvpReports.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/SuggestionDialog.h"

namespace {

/// What the attackers have carried off.
class SuggestionDefenceBoard : public MyWidgetLayer {
public:
    bool init(int coinLoss, int medalLoss) {
        MyWidgetLayer::init("defence_loss");
        enableTouch(false);
        addPicture("icon_coin", image_ui_item_101);
        addLabel("count_coin", std::to_string(coinLoss), 24, Align::Left);
        addPicture("icon_medal", image_ui_item_102);
        addLabel("count_medal", std::to_string(medalLoss), 24, Align::Left);
        return true;
    }
};

class SuggestionDefenceDialog : public SuggestionDialog {
public:
    bool init(int count, int coinLoss, int medalLoss) {
        // The base init comes first, as it creates the title and subtitle that are filled below.
        // It gets true because the subtitle exists only in a dialog with a list.
        if (!SuggestionDialog::init(true)) return false;
        setTitleByKey("str_suggestion_defence_title");
        setSubTitle(HString::format(LOC_STR("str_suggestion_defence_count"), count));
        put("list", engine::make<SuggestionDefenceBoard>(coinLoss, medalLoss));
        setChoices({{"str_change_formation", {this, &SuggestionDefenceDialog::goToFormation}},
                    {"str_buy_totem", {this, &SuggestionDefenceDialog::goToBuyTotem}},
                    {"str_go_revenge", {this, &SuggestionDefenceDialog::goToDefenceReport}}});
        return true;
    }

private:
    // She talks once, then each time stands with a chance of 0.8 or blinks. A name returned here
    // has to be in kAnimations of the base dialog, or no player is found for it.
    const char* nextAnimation(bool isFirst) const override {
        if (isFirst) return "def_talk";
        return byChance(0.8f) ? "def_stand" : "def_blink";
    }

    void goToFormation() {
        SceneManager::sharedManager().runScene(SceneManager::kSetLayout, SceneManager::kCommon);
    }

    void goToBuyTotem() {
        toFadeOut();
        StoreDialog::show(StoreDialog::kProps);
    }

    void goToDefenceReport() {
        toFadeOut();
        openWarReportDialog();
    }
};

}  // namespace

bool SuggestionDefence::check() {
    return PvpReports::getInstance().getNewDefenceCount() > 0;
}

SuggestionDialog* SuggestionDefence::createUI() {
    const PvpReports& reports = PvpReports::getInstance();
    return engine::make<SuggestionDefenceDialog>(reports.getNewDefenceCount(), reports.getTotalCoinLoss(),
                                                 reports.getTotalMedalLoss());
}
