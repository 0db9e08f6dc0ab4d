#include "Classes/camp/ui/social/FriendsBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr engine::Color3B kNameColor{58, 41, 26};
constexpr int kSignatureBytes = 60;

}  // namespace

bool FriendsBoard::isUnionEntry(const UserAccount& account) {
    return account.getUserType() == kUnionEntry;
}

bool FriendsBoard::init() {
    setRootLayout(kLayout);
    setBackground(kLayout, image_ui_savelineup_board, {40, 40, 1, 1});
    m_name = addLabel("name", "", 22, Align::Left);
    m_name->setColor(kNameColor);
    setBackground("sign_back", image_ui_forge_showbaord, {60, 30, 1, 1});
    m_mark = addPicture("selected", image_ui_button_confirm);
    m_mark->setVisible(false);
    return true;
}

void FriendsBoard::setData(const UserAccount& account, bool showOnline) {
    if (isUnionEntry(account))
        showUnion();
    else
        showPlayer(account, showOnline);
}

void FriendsBoard::showPlayer(const UserAccount& account, bool showOnline) {
    ClassAvatar* avatar = put("avatar", ClassAvatar::create(ClassAvatar::kBig));
    if (const ClassType* hero = account.getHeroClassType())
        avatar->setClassType(hero, account.getIconIndex(), account.isAdmin(), account.isVip());
    avatar->setLevel(account.getLevel() + 1);

    m_name->setString(account.getName());
    addPicture("metal_icon", image_ui_item_102);
    addLabel("metal_label", std::to_string(account.getMetal()), 22, Align::Left);
    if (showOnline) addLabel("online", LOC_STR(account.getOnline() ? "str_online" : "str_offline"), 20);
    addLabel("sign", UIHelper::getLimitString(account.getSignature(), kSignatureBytes), 22, Align::Left);
}

void FriendsBoard::showUnion() {
    const AlliaBasicData& own = AlliaManager::SharedManager().getAlliaData().getBasicData();
    addPicture("avatar", image_ui_units_downboard_big);
    addPicture("avatar", UIHelper::getImage(HString::format("union_sign_%d", own.getLogo())));
    addPicture("avatar", image_ui_commonframe_big);

    m_name->setString(own.getName());
    addPicture("popu_icon", image_ui_union_popu);
    addLabel("popu_text", HString::format("%d/%d", own.getMemberCount(), ParamsConfig::alia_member_max), 20,
             Align::Left);
}
