/*
 * Invites the player to the world boss when a state left on the shared board says so. `check`
 * takes that state off the board, and the dialog from `createUI` leads on to the crusade, directly
 * or by way of a sync.
 */
#include "guidance/SuggestionWorldBoss.h"

#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/SuggestionDialog.h"

namespace {

class SuggestionWorldBossDialog : public SuggestionDialog {
public:
    bool init() {
        if (!SuggestionDialog::init(false)) return false;
        setTitleByKey("str_suggestion_worldboss_title");
        setText(LOC_STR("str_suggestion_worldboss_content"), 20);
        setChoices({{"str_fight_boss", {this, &SuggestionWorldBossDialog::goToWorldBoss}}});
        return true;
    }

private:
    void goToWorldBoss() {
        toFadeOut();
        // Tested after the fade-out, so the dialog closes for a player below the level too, and
        // nothing else happens.
        if (DataManager::SharedManager().getLevel() < ParamsConfig::wboss_start_lv) return;
        CrusadeManager& crusade = CrusadeManager::SharedManager();
        if (crusade.getSyncFlag()) return EventUtil::postEvent(MyProtocal::Msg_OpenCrusade);
        // Without the sync flag no event is posted here; the request is told to open instead.
        crusade.requestSync(CrusadeManager::kOpen, true);
    }
};

}  // namespace

bool SuggestionWorldBoss::check() {
    // Reading uses the state up: a second call finds nothing until a new value is put there, so
    // call it only when the answer will be used.
    return SharedMapManager::sharedManager().getAndRemoveValue<int>(MyProtocal::kWorldBossState) != 0;
}

SuggestionDialog* SuggestionWorldBoss::createUI() {
    return engine::make<SuggestionWorldBossDialog>();
}
