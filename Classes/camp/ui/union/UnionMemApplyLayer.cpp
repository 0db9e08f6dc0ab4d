/*
 * Lists the players who apply to the own union and sends the decision about each to the server. A
 * press in a row comes back through `answer`, which splits into accepting and rejecting. Both send
 * the same body, but only accepting has a handler for the reply. Neither touches the list; it is
 * filled again by `updateData`.
 */
#include "Classes/camp/ui/union/UnionMemApplyLayer.h"

#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionMemberslist.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/UnionMembersType.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

Json::Value about(const UserAccount& applicant) {
    return JsonBuilder().set("aid", ownUnionId()).set("pear_uid", applicant.getUid()).build();
}

}  // namespace

bool UnionMemApplyLayer::init() {
    initUnderTab("union_mem_newsboy", "str_union_no_applicants");
    // The informal kind makes each row offer Accept and Reject instead of the actions for members.
    m_list = UnionMemberslist::addTo(widget("list"), &UnionMembersType::informal,
                                     {this, &UnionMemApplyLayer::answer});
    return true;
}

unsigned UnionMemApplyLayer::updateData() {
    std::vector<UnionMemberslist::Account> applicants;
    for (const auto& application : ownUnion().getReqsData().getItems())
        applicants.push_back(application->from);
    m_list->updateData(std::move(applicants));
    return m_list->getCount();
}

void UnionMemApplyLayer::answer(UnionMemberItem::Action action, const UserAccount& applicant) {
    action == UnionMemberItem::Action::Accept ? agreedCallback(applicant) : rejectCallback(applicant);
}

void UnionMemApplyLayer::agreedCallback(const UserAccount& applicant) {
    // Checked against the member count held here, before anything is sent: with a limit of 30, a
    // count of 29 still lets one in and a count of 30 shows the message only.
    if (ownUnion().getBasicData().getMemberCount() >= ParamsConfig::alia_member_max)
        return ToastBox::show(LOC_STR("str_union_member_full"));
    m_accepted = applicant.getName();
    request(Requests::kAcceptMember, about(applicant), &UnionMemApplyLayer::onAgreed);
}

void UnionMemApplyLayer::onAgreed(NetResponse* reply) {
    // A reply without the flag reads as 0 and so counts as a failure.
    const bool hasJoined = JsonUtil::GetWithDefault(reply->json, "flag", 0) != 0;
    ToastBox::show(HString::format(LOC_STR(hasJoined ? "str_join_succ" : "str_join_failed"), m_accepted));
}

void UnionMemApplyLayer::rejectCallback(const UserAccount& applicant) {
    request(Requests::kRejectMember, about(applicant), nullptr);
}
