/*
 * Sets up and removes totems for the slot that it is attached to. load() goes on only with a free
 * place, the package methods build the request bodies, and the callbacks tell the player, update
 * the groups and post the change of the layout.
 */
#include "Classes/camp/ui/items/TotemItemUIEx.h"

#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/MyItemUI.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"

#include <json/value.h>

MyItemUIEx* createTotemItemUIEx(MyItemUI* slot) {
    return engine::make<TotemItemUIEx>(slot);
}

bool TotemItemUIEx::achieveLevel() const {
    const auto prop = ItemConfigs::sharedConfigs()->getPropConfig(getPropId());
    // A prop without a config counts as not reached. The open level itself is enough: level 5
    // opens a prop of level 5.
    return prop && DataManager::SharedManager().getLevel() >= prop->getOpenLevel();
}

void TotemItemUIEx::load() {
    if (loadCheck()) {
        PropItemUIEx::load();
    } else {
        ToastBox::show(LOC_STR("str_toast_totem_load_full"));
    }
}

Json::Value TotemItemUIEx::atPlace(int index) const {
    Json::Value body;
    body["idx"] = index;
    body["id"] = getItem().getID();
    return body;
}

Json::Value TotemItemUIEx::packageLoadData() const {
    // load() has checked for room before, since a negative index here would mean that no place is
    // free.
    return atPlace(findFreePlace());
}

Json::Value TotemItemUIEx::packageUnloadData() const {
    return atPlace(getIndex());
}

void TotemItemUIEx::loadCallback(NetResponse*) {
    ToastBox::show(LOC_STR("str_toast_totem_load_succ"));
    updateGroups();
    EventUtil::postEvent(MyProtocal::kMsg_LayoutTotemChanged);
    // Only the tutorial step that waits for a totem is told of the reply; setting one up at other
    // times leaves the tutorial alone.
    if (Tutorial::isAt({&TutorialCheckPoint::set_totem})) Tutorial::replied(true);
}

void TotemItemUIEx::unloadCallback(NetResponse*) {
    ToastBox::show(LOC_STR("str_toast_totem_unload_succ"));
    updateGroups(false);
    EventUtil::postEvent(MyProtocal::kMsg_LayoutTotemChanged);
}
