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

bool InviteWayList::gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                           engine::Event* event, int index) {
    if (!ListOf::gridViewCellTouchBegan(grid, cell, touch, event, index)) return false;
    cell->getContent<InviteWayBoard>()->select();
    return true;
}

void InviteWayList::gridViewCellTouchEnded(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                           engine::Event* event, int index) {
    cell->getContent<InviteWayBoard>()->unSelect();
    ListOf::gridViewCellTouchEnded(grid, cell, touch, event, index);
}

void InviteWayList::gridViewCellTouchCancelled(CCGridView* /*grid*/, CCGridViewCell* cell,
                                               engine::Touch* /*touch*/, engine::Event* /*event*/,
                                               int /*index*/) {
    cell->getContent<InviteWayBoard>()->unSelect();
}
