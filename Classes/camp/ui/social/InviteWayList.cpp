/*
 * Turns the channel's platform ids into one row each, in the order the channel gives them. The tap
 * handler receives the row's item, and its platform type goes out together with the invitation
 * text.
 */
#include "Classes/camp/ui/social/InviteWayList.h"

#include "Classes/camp/ui/social/InviteDialog.h"
#include "Classes/configs/ChannelConfig.h"

bool InviteWayList::init(engine::Size size) {
    if (!ListOf::init(size, {.layout = InviteWayBoard::kLayout, .pitch = 1.1f})) return false;
    setOnTap({this, &InviteWayList::share});
    std::vector<InviteItem> platforms;
    for (const int id : ChannelConfig::_instance.getSharePlatTypes())
        platforms.emplace_back(id);
    setData(std::move(platforms));
    return true;
}

void InviteWayList::share(const InviteItem& platform) {
    UIHelper::sharedContent(platform.getPlatType(), InviteDialog::getInvitation());
}
