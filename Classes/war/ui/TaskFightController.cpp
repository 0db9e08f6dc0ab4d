/*
 * Packs the message that starts a task's fight: the task's id, with the armies under "replay".
 */
#include "Classes/war/ui/TaskFightController.h"

#include "Classes/utils/JsonBuilder.h"
#include "Classes/war/ui/FightInfoData.h"

// Needs a TaskFightInfoData as the record; with any other type the cast throws std::bad_cast.
int TaskFightController::getTaskId() const {
    return dynamic_cast<const TaskFightInfoData&>(*getFightInfoData())._taskId;
}

Json::Value TaskFightController::packageWarStart() {
    return JsonBuilder().set("id", getTaskId()).setObject("replay", packageArmies(false)).build();
}
