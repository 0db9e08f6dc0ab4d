/*
 * Offers the verified friends in a picker list and hands the chosen accounts to onSelecteOK(),
 * which a subclass overrides. The list keeps the choice, and it is read when the player confirms.
 */
#include "Classes/camp/ui/social/FriendsSelDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/FriendsList.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"

bool FriendsSelDialog::init(bool withUnion) {
    if (!CloseButtonDialog::init("ui_friends.json", "str_friends")) return false;
    m_withUnion = withUnion;
    m_list = put("itemList",
                 engine::make<FriendsList>(widget("itemList")->getContentSize(), FriendsList::kPicker, true));
    m_noFriends = addLabel("itemList", LOC_STR("str_no_friends"), 20);
    CCScaleButton* confirm =
        addButton("myTab", image_ui_closebtn_board, {this, &FriendsSelDialog::selConfirmBtnCallback});
    UIHelper::addNodeToCenter(confirm, UIHelper::createSprite(image_ui_button_confirm));
    return true;
}

void FriendsSelDialog::refresh() {
    const DataManager& player = DataManager::SharedManager();
    Accounts accounts = player.getFriendsData().getVerified();
    // Decided before the union is added: a player with a union but no friends sees this text along
    // with a list of one entry.
    m_noFriends->setVisible(accounts.empty());
    if (m_withUnion && player.getUserAccount().getAlliaID() != 0) {
        // A blank account stands for the union, and its user type marks it.
        accounts.insert(accounts.begin(), std::make_shared<UserAccount>());
        accounts.front()->setUserType(FriendsBoard::kUnionEntry);
    }
    m_list->updateData(std::move(accounts));
}

void FriendsSelDialog::selConfirmBtnCallback() {
    // Confirming with nothing chosen does nothing.
    if (const Accounts chosen = m_list->getSelectedFriends(); !chosen.empty()) onSelecteOK(chosen);
}
