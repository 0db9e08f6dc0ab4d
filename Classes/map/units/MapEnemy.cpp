/*
 * Fetches an enemy's army from the server and hands it to the fight scene. `askForFight` sends the
 * request; its callback builds the fight's data, leaves them on the shared board and then switches
 * scenes.
 */
#include "Classes/map/units/MapEnemy.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/MapHelper.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/MapFightController.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

void MapEnemy::askForFight() {
    ask(Requests::kShowMapEnemy, pveBody(), {this, &MapEnemy::preparePveFightCallback});
}

void MapEnemy::preparePveFightCallback(NetResponse* reply) {
    // The player may have left the map while the request was under way.
    if (SceneManager::sharedManager().getCurrentSceneType() != SceneManager::kMap) return;
    auto fight = std::make_unique<PveFightInfoData>();
    fight->_fightType = WarInfoData::kPve;
    fight->fromJson(reply->json);
    fight->_skinName = MapPvEData::instance().getSkin();
    if (!getName().empty()) fight->_rightName = getName();

    SharedMapManager& board = SharedMapManager::sharedManager();
    // `release` gives up ownership: from here on the board holds a bare pointer.
    board.putValue(MyProtocal::kFightData, fight.release());
    board.putValue(SPara::kID, getID());
    MapFightController::setCreepId(getID());
    MapHelper::switch2FightAt(getID(), getParent()->convertToWorldSpace(getPosition()));
}
