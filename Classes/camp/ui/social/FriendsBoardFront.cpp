#include "Classes/camp/ui/social/FriendsBoardFront.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr int kSignatureBytes = 60;
constexpr engine::Color3B kOnlineColor{190, 255, 150};

}  // namespace

bool FriendsBoardFront::isUnionEntry(const UserAccount& account) {
    return account.getUserType() == kUnionEntry;
}

bool FriendsBoardFront::init() {
    SocialRow::init(kLayout);
    addWell("sign_back");
    m_mark = addPicture("selected", image_ui_button_confirm);
    m_mark->setVisible(false);
    return true;
}

void FriendsBoardFront::setData(const UserAccount& account, bool showOnline) {
    if (isUnionEntry(account))
        showUnion();
    else
        showPlayer(account, showOnline);
}

void FriendsBoardFront::showPlayer(const UserAccount& account, bool showOnline) {
    addAvatar("avatar", account, account.getIconIndex());
    addCaption("name", account.getName(), 22);
    addPicture("metal_icon", image_ui_item_102);
    addLabel("metal_label", std::to_string(account.getMetal()), 22, Align::Left);
    if (showOnline && account.getOnline())
        addLabel("online", LOC_STR("str_online"), 20)->setColor(kOnlineColor);
    else if (showOnline)
        addCaption("online", LOC_STR("str_offline"), 20, Align::Center);
    addLabel("sign", UIHelper::getLimitString(account.getSignature(), kSignatureBytes), 22, Align::Left);
}

void FriendsBoardFront::showUnion() {
    const AlliaBasicData& own = AlliaManager::SharedManager().getAlliaData().getBasicData();
    addPicture("avatar", image_ui_units_downboard_big);
    addPicture("avatar", UIHelper::getImage(HString::format("union_sign_%d", own.getLogo())));
    addPicture("avatar", image_ui_commonframe_big);

    addCaption("name", own.getName(), 22);
    addPicture("popu_icon", image_ui_union_popu);
    addLabel("popu_text", HString::format("%d/%d", own.getMemberCount(), ParamsConfig::alia_member_max), 20,
             Align::Left);
}
