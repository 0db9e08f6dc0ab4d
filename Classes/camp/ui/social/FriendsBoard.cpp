#include "Classes/camp/ui/social/FriendsBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/social/FriendsList.h"
#include "Classes/data/CampData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/ViewUtil.h"

namespace {

constexpr engine::Point kMarkInset{8, 8};

}  // namespace

bool FriendsBoard::init(FriendsList* list) {
    m_list = list;
    return FriendsBoardFront::init();
}

void FriendsBoard::setData(const std::shared_ptr<UserAccount>& account) {
    m_account = account;
    FriendsBoardFront::setData(*account, m_list->getIsShowOnline());
    updateBtns();
}

void FriendsBoard::updateBtns() {
    switch (m_list->getFriendsType()) {
        case FriendsList::kFriends:
            addFriendButtons();
            break;
        case FriendsList::kRecommended:
            addRowButton("only_btn", "str_add_friend", wishing(Wish::AddFriend));
            break;
        case FriendsList::kEnemies:
            addRowButton("only_btn", "str_revenge", wishing(Wish::Revenge));
            break;
        case FriendsList::kPicker:
            break;
    }
}

void FriendsBoard::addFriendButtons() {
    m_visit = addRowButton("visit_btn", "str_visit", wishing(Wish::Visit));
    addRowButton("compare_btn", "str_compare", wishing(Wish::Compare));

    const CampData& camp = DataManager::SharedManager().getCampData();
    const engine::Point corner = pointInSize(m_visit->getContentSize(), 1, 1) - kMarkInset;
    if (m_account->hasBuildingBroken() && !camp.isBuldingFixed(m_account->getUid())) {
        engine::Sprite* fire = UIHelper::createSprite(image_ui_friends_fire);
        fire->setPosition(corner);
        fire->setScale(1 / m_visit->getScale());
        m_visit->addChild(fire, 1);
    } else if (!camp.getVisited().contains(m_account->getUid())) {
        UIHelper::addSubscriptWithoutNum(m_visit, corner);
    }

    if (m_account->isAdmin()) return;
    m_close = addButton("selected", image_ui_closebtn_board, wishing(Wish::Delete));
    UIHelper::addNodeToCenter(m_close, UIHelper::createSprite(image_ui_closebtn));
    m_close->setNodeName("delete_btn");
    toCancelCloseBtn();
}

void FriendsBoard::showCloseBtn(bool shown) {
    if (!m_close) return;
    m_close->setVisible(shown);
    widget("visit_btn")->setVisible(!shown);
    widget("compare_btn")->setVisible(!shown);
}

Handler FriendsBoard::wishing(Wish wish) {
    return [this, wish] { m_list->tell(wish, m_account); };
}
