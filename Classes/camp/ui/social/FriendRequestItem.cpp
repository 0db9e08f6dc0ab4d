#include "Classes/camp/ui/social/FriendRequestItem.h"

#include "Classes/camp/ui/social/AgeText.h"
#include "Classes/camp/ui/social/FriendRequestList.h"
#include "Classes/data/FriendRequestData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "net/GameNet.h"

namespace {

constexpr float kAnswerGap = 20;
constexpr float kNameShare = 0.5f;  // of a receipt's line, at most

}  // namespace

bool FriendRequestItem::init(FriendRequestList* list) {
    m_list = list;
    return SocialRow::init(kLayout);
}

void FriendRequestItem::setData(const std::shared_ptr<FriendRequestData>& notice) {
    m_sender = notice->getUid();
    addAvatar("portrait", *notice->getFromUser(), ClassAvatar::kNoFace);
    const std::string age =
        ageText(GameNet::instance().serverTime(), notice->getTime(), notice->getTimeStr(), DateStyle::Second);
    const bool isRequest = notice->getType() == FriendRequestData::kRequest;
    isRequest ? showRequest(*notice, age) : showReceipt(*notice, age);
    if (const int common = notice->getCommonFriendsNum(); common > 0)
        addLabel(isRequest ? "commonfriends" : "receipt_commonfriends",
                 HString::format(LOC_STR("str_number_of_common_friends"), common), 20, Align::Left);
}

void FriendRequestItem::showRequest(const FriendRequestData& notice, const std::string& age) {
    addCaption("name", notice.getFromUser()->getName(), 24);
    addWell("content_back1");
    addLabel("time", age, 20, Align::Left);
    addRowButton("acceptBtn", "str_accept", {this, &FriendRequestItem::acceptBtnCallback});
    addRowButton("rejectBtn", "str_reject", {this, &FriendRequestItem::rejectBtnCallback});
}

void FriendRequestItem::showReceipt(const FriendRequestData& notice, const std::string& age) {
    MyLabel* name = addCaption("receipt_title", notice.getFromUser()->getName(), 20);
    name->setMaxWidth(widget("receipt_title")->getWidth() * kNameShare);
    const char* key = notice.getType() == FriendRequestData::kAccepted ? "str_accept_your_friend_request"
                                                                       : "str_reject_your_friend_request";
    addCaption("receipt_title", LOC_STR(key), 20)->setPositionX(name->getRealSize().width + kAnswerGap);
    addWell("content_back2");
    addLabel("receipt_time", age, 28, Align::Left);
}

void FriendRequestItem::acceptBtnCallback() {
    m_list->accept(m_sender);
}

void FriendRequestItem::rejectBtnCallback() {
    m_list->reject(m_sender);
}
