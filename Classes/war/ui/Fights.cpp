/*
 * Turns a server's reply into the fight record of its mode and leaves it on the shared board for
 * the fight scene. The mode functions differ in the record's class, its type, the few fields they
 * add and the transition; all of them end in `start`. A replay takes another way: it is checked
 * first, then put on the board as plain JSON for a scene of its own. In both cases the board is
 * filled before the scene is run.
 */
#include "Classes/war/ui/Fights.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ReplayData.h"
#include "Classes/war/ui/FightInfoData.h"

namespace {

// `Record` decides which `fromJson` reads the reply. The type is set after that, so it holds
// whatever the reply contained.
template <class Record>
std::unique_ptr<Record> read(const Json::Value& reply, WarInfoData::FightingType type) {
    auto fight = std::make_unique<Record>();
    fight->fromJson(reply);
    fight->_fightType = type;
    return fight;
}

}  // namespace

void Fights::startRobbery(const Json::Value& reply, const std::string& avengedReport) {
    auto fight = read<PvpFightInfoData>(reply, WarInfoData::kPvp);
    fight->_srcId = avengedReport;
    start(std::move(fight), SceneManager::kAirShip);
}

// Reads the same record as a robbery; only the fight type tells the two apart.
void Fights::startComparison(const Json::Value& reply) {
    start(read<PvpFightInfoData>(reply, WarInfoData::kPvpCompare), SceneManager::kCommon);
}

void Fights::startTask(const Json::Value& reply, int taskId) {
    auto fight = read<TaskFightInfoData>(reply, WarInfoData::kTask);
    fight->_taskId = taskId;
    start(std::move(fight), SceneManager::kAirShip);
}

void Fights::startMystery(const Json::Value& reply, const std::string& skin) {
    auto fight = read<MysteryFightInfoData>(reply, WarInfoData::kMystery);
    fight->_skinName = skin;
    start(std::move(fight), SceneManager::kCommon);
}

void Fights::startWorldBoss(const Json::Value& reply) {
    auto fight = read<WorldBossFightInfoData>(reply, WarInfoData::kWorldBoss);
    // The landscape is fixed for this mode, while `startMystery` gets it from its caller.
    fight->_skinName = "worldboss";
    start(std::move(fight), SceneManager::kCommon);
}

void Fights::start(std::unique_ptr<FightInfoData> fight, SceneManager::TransitionType transition) {
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kFightType, fight->_fightType);
    board.putValue(SPara::kMapSkin, fight->_skinName);
    // Comes after the other two values because they are read through `fight`, which is null once
    // released. From here on this function no longer deletes the record.
    board.putValue(MyProtocal::kFightData, fight.release());
    SceneManager::sharedManager().runScene(SceneManager::kFight, transition);
}

void Fights::watchReplay(const Json::Value& replay, bool mirrored, SceneManager::TransitionType transition) {
    // An empty result means that the replay is good. Otherwise nothing reaches the board and the
    // scene stays.
    if (!ReplayData::check(replay).empty()) return ToastBox::show(LOC_STR("str_battle_refused"));
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kAttach, replay);
    board.putValue(MyProtocal::kReplayFlip, mirrored);
    SceneManager::sharedManager().runScene(SceneManager::kReplay, transition);
}
