/*
 * Suggests giving items to the union and leads to its donations. check gathers the ids of wanted
 * items that canDonate accepts and no open task asks for; createUI lists what the last check
 * found, so it has to follow one. Nothing is marked as shown here, so the same items can be
 * advised again.
 */
#include "guidance/SuggestionDona.h"

#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TaskKind.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/ui/Openers.h"
#include "guidance/SuggestionDialog.h"

#include <algorithm>

namespace {

class SuggestionDonaDialog : public SuggestionDialog {
public:
    bool init(const std::vector<int>& items) {
        if (!SuggestionDialog::init(true)) return false;
        setTitleByKey("str_suggestion_dona_title");
        setSubTitleByKey("str_suggestion_dona_content");
        setItems(items);
        setChoices({{"str_go_to_dona", {this, &SuggestionDonaDialog::goToUnion}}});
        return true;
    }

private:
    void goToUnion() {
        toFadeOut();
        openUnionDiagOnDonations();
    }
};

// Goes through the configured tasks: an item is needed if a task of the kind HoldItems, present in
// the player's data and not yet done, names it among its targets.
bool isNeededForTask(int itemId) {
    return std::ranges::any_of(TaskConfigs::Instance()->getTasks(), [itemId](const auto& entry) {
        const auto& [id, config] = entry;
        const TaskData::Task task = DataManager::SharedManager().getTaskData().getIdTask(id);
        return task && !task->getIsDone() && config->getTaskType() == TaskKind::HoldItems &&
               std::ranges::count(config->getTargets(), itemId, &Reward::getType) > 0;
    });
}

}  // namespace

bool SuggestionDona::check() {
    m_advised.clear();
    for (const auto& wanted : ownUnion().getDonatData().getItems()) {
        if (canDonate(*wanted) && !isNeededForTask(wanted->id)) m_advised.push_back(wanted->id);
    }
    return !m_advised.empty();
}

SuggestionDialog* SuggestionDona::createUI() {
    return engine::make<SuggestionDonaDialog>(m_advised);
}
