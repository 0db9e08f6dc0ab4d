/*
 * Draws one platform as a title well, a sign and a name. The sign is looked up by the item's image
 * name first and by the kind of platform second, so a row has a picture even without a platform
 * image.
 */
#include "Classes/camp/ui/social/InviteWayBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/SharedPlatType.h"
#include "Classes/data/InviteConfig.h"

namespace {

constexpr float kPressedScale = 1.05f;

/// A platform's own sign comes with its kit, if at all; else one that tells what kind of place it is.
const ImageData& signOf(const InviteItem& item) {
    if (const ImageData* own = ImageData::find(item.getImageName())) return *own;
    using Type = SharedPlatType;
    // The types are compared by address, so each platform must be one shared object. An id that
    // matches none of them, or gives null, ends at the activity sign.
    const Type* type = Type::Get(item.getPlatType());
    if (type == &Type::mail || type == &Type::sms) return image_camp_mail;
    if (type == &Type::weixisession || type == &Type::qq) return image_camp_chat;
    if (type == &Type::weixitimeline || type == &Type::qzone || type == &Type::facebook)
        return image_camp_friends;
    return image_camp_activity;
}

}  // namespace

bool InviteWayBoard::init() {
    SocialRow::init(kLayout);
    addWell("invite_title");
    return true;
}

void InviteWayBoard::setData(const InviteItem& platform) {
    addPicture("invite_icon", signOf(platform));
    addLabel("invite_name", platform.getName(), 20, Align::Left);
}

void InviteWayBoard::select() {
    setScale(kPressedScale);
}

void InviteWayBoard::unSelect() {
    setScale(1);
}
