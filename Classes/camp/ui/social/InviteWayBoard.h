#pragma once

#include "Classes/camp/ui/social/SocialRow.h"

class InviteItem;

/// The row of a platform to share on.
class InviteWayBoard : public SocialRow {
public:
    static constexpr char kLayout[] = "invite_board";

    bool init();
    void setData(const InviteItem& platform);
    /// It grows while a finger is on it.
    void select();
    void unSelect();
    void setPressed(bool pressed) { pressed ? select() : unSelect(); }
};
