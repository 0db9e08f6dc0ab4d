#include "Classes/camp/ui/social/InviteWayBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/InviteConfig.h"

namespace {

constexpr float kPressedScale = 1.05f;

}  // namespace

bool InviteWayBoard::init() {
    SocialRow::init(kLayout);
    addWell("invite_title");
    return true;
}

void InviteWayBoard::setData(const InviteItem& platform) {
    // A platform's own sign comes with its kit, if at all.
    const ImageData* sign = ImageData::find(platform.getImageName());
    addPicture("invite_icon", sign ? *sign : image_invite_btn);
    addLabel("invite_name", platform.getName(), 20, Align::Left);
}

void InviteWayBoard::select() {
    setScale(kPressedScale);
}

void InviteWayBoard::unSelect() {
    setScale(1);
}
