#pragma once

#include "Classes/camp/ui/social/InviteWayBoard.h"
#include "Classes/data/InviteConfig.h"
#include "Classes/ui/controls/ListOf.h"

/// The channel's platforms; a tap shares the invitation on one.
class InviteWayList : public ListOf<InviteWayBoard, InviteItem> {
public:
    bool init(engine::Size size);

private:
    void share(const InviteItem& platform);
};
