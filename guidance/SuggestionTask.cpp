/*
 * Sends a player who has run out of tasks to the arena or to the world map. `check` decides
 * whether the advice applies, `createUI` builds the dialog with the two ways out, and `show` notes
 * that it has been seen.
 */
#include "guidance/SuggestionTask.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/SuggestionDialog.h"

namespace {

class SuggestionTaskDialog : public SuggestionDialog {
public:
    bool init() {
        if (!SuggestionDialog::init(false)) return false;
        setTitleByKey("str_suggestion_task_title");
        setText(LOC_STR("str_suggestion_task_content"), 20);
        setChoices({{"str_go_to_challenge", {this, &SuggestionTaskDialog::goToPvp}},
                    {"str_go_to_explore", {this, &SuggestionTaskDialog::goToMap}}});
        return true;
    }

private:
    /// The camp tells a player whose level is too low.
    void goToPvp() {
        leaveNow();
        EventUtil::postEvent(MyProtocal::kOpenPvpDiag);
    }

    void goToMap() {
        // Called before the scene is replaced, while the old one is still there.
        UIHelper::screenshot();
        SceneManager::sharedManager().runScene(SceneManager::kWorldMap, SceneManager::kReplace);
    }
};

}  // namespace

bool SuggestionTask::check() {
    if (wasShown() || SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kMap) return false;
    const DataManager& player = DataManager::SharedManager();
    // The level is asked for because the arena is one of the two choices; a player exactly at
    // `pvp_start_lv` qualifies.
    return player.getLevel() >= ParamsConfig::pvp_start_lv && player.getTaskData().getTasks().empty();
}

SuggestionDialog* SuggestionTask::createUI() {
    return engine::make<SuggestionTaskDialog>();
}

void SuggestionTask::show() {
    Suggestion::show();
    // Marked here and not in `check`, so advice that was found but never shown is not used up.
    markShown();
}
