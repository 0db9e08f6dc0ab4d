/*
 * Fills a list with the worlds of the version check and marks the one the current login belongs
 * to. A tap stores the world, passes the matching channel type to `AppChannel` and posts an event.
 * The sheet closes by hearing that same event, not from the tap itself.
 */
#include "login/ServerChoiceLayer.h"

#include "assets/catalogue.h"
#include "Classes/data/LoginData.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "login/AppChannel.h"
#include "login/ChoiceItem.h"
#include "net/VerCheckData.h"

namespace {

class ServerItem : public ChoiceItem {
public:
    bool init() { return ChoiceItem::init(36, Align::Left); }
    void setData(const WorldData& world) {
        // Compared by id, so worlds with equal names are still told apart.
        show(world.name, world.id == LoginData::instance().getCurrent().world);
    }
};

using ServerList = ListOf<ServerItem, WorldData>;

}  // namespace

bool ServerChoiceLayer::init() {
    LoginSheet::init("server_choice", "titlePanel");
    addTitle("str_choose_server", 40);
    addButton("close", image_ui_login_close, [this] { close(); });
    ServerList* list = ServerList::addTo(widget("server_list"), ChoiceItem::kShape);
    list->setOnTap({this, &ServerChoiceLayer::choose});
    list->setData(VerCheckData::instance().getWorlds());
    // `choose` has no `close` of its own and relies on this listener.
    listen(MyProtocal::kSelServerOk, [this] { close(); });
    return true;
}

void ServerChoiceLayer::choose(const WorldData& world) {
    LoginData& logins = LoginData::instance();
    logins.selectWorld(world.id);
    // The current login is read only after `selectWorld`, so the channel type belongs to the world
    // just chosen and not to the one before.
    AppChannel::sharedAppChannel()->setChannelLoginType(
        AppChannel::ChannelLoginType{logins.getCurrent().channelType});
    EventUtil::postEvent(MyProtocal::kSelServerOk);
}
