/*
 * Brings a player in by two stages: one uid goes to each store that keeps a file, and later the
 * server is asked for the extras.
 */
#include "Classes/data/PlayerStart.h"

#include "Classes/data/ActivitiesData.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/DropData.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/data/SaveChatData.h"
#include "Classes/data/SaveUserData.h"

void PlayerStart::loadFiles(unsigned uid) {
    // User data go first: their load fills the data manager through `initiate`, and the chat then
    // feeds its messages into that same manager.
    SaveUserData::SharedUserData().load(uid);
    SaveChatData::SharedChatData().readChatData(uid);
    MapPvEData::instance().loadFromFile(uid);
    DropData::_instance.loadFromFile(uid);
    DataManager::SharedManager().getActivitiesData().loadFromFile(uid);
    LastLayoutData::_instance.loadFromFile(uid);
    MysteryCacheData::_instance.loadFromFile(uid);
}

void PlayerStart::requestExtras() {
    DataManager::SharedManager().syncActivitiesData();
    DataManager::SharedManager().syncGiftDatas();
    CrusadeManager::SharedManager().requestSync(CrusadeManager::kPlain, false);
}
