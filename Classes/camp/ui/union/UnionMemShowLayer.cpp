/*
 * Lists the members and turns the buttons in their rows into confirmed requests. A press reaches
 * `confirm`, which notes the target and opens a question; the callback of that question reads
 * `m_target` and sends the request. A tap on the row itself goes another way and asks for the
 * member's hero without a question. All callbacks share the one `m_target`, so only one question
 * may be open at a time.
 */
#include "Classes/camp/ui/union/UnionMemShowLayer.h"

#include "Classes/camp/ui/pvp_ranklist/RankHeroInfo.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionMemberslist.h"
#include "Classes/configs/UnionMembersType.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

bool UnionMemShowLayer::init() {
    initUnderTab("union_mem_newsboy", "str_union_no_members");
    m_list = UnionMemberslist::addTo(widget("list"), &UnionMembersType::formal,
                                     {this, &UnionMemShowLayer::confirm});
    m_list->setOnTap({this, &UnionMemShowLayer::askForHero});
    return true;
}

unsigned UnionMemShowLayer::updateData() {
    m_list->updateData(ownUnion().getMembersData().getMembers());
    return m_list->getCount();
}

void UnionMemShowLayer::askForHero(const std::shared_ptr<UserAccount>& member) {
    request(Requests::kDescribeHero, RankHeroInfo::askFor(member->getUid()),
            &UnionMemShowLayer::onOpenPvpHeroInfo);
}

void UnionMemShowLayer::onOpenPvpHeroInfo(NetResponse* reply) {
    RankHeroInfo::show(reply->json);
}

// --- What the buttons do ---

void UnionMemShowLayer::confirm(UnionMemberItem::Action action, const UserAccount& member) {
    using enum UnionMemberItem::Action;
    if (MyMessageBox::isShown()) return;  // a second finger must not change whom the open question is about
    // A kick names the union of the player who presses, the other actions that of the member in
    // the row. For Quit the two are the same person, since `actionsOf` offers it only on the
    // player's own row.
    m_target = {.uid = member.getUid(),
                .unionId = action == Kick ? ownUnionId() : member.getAlliaID(),
                .name = member.getName()};
    // Takes the answer as a pointer to a method, so that each action gets its own callback while
    // title and receiver stay the same.
    const auto ask = [this](const std::string& question, void (UnionMemShowLayer::*answer)(int, void*)) {
        MyMessageBox::showConfirm(LOC_STR("str_notify"), question, {this, answer});
    };
    // Accept, Reject and None match no branch and open no question.
    if (action == Promote) {
        ask(HString::format(LOC_STR("str_promote_deputy_leader"), m_target.name),
            &UnionMemShowLayer::promoteCallback);
    } else if (action == Recall) {
        ask(HString::format(LOC_STR("str_recall_deputy_leader"), m_target.name),
            &UnionMemShowLayer::recallCallback);
    } else if (action == Kick) {
        ask(HString::format(LOC_STR("str_confirm_kick_mem"), m_target.name),
            &UnionMemShowLayer::kickCallback);
    } else if (action == Quit) {
        ask(LOC_STR("str_confirm_qiut_union"), &UnionMemShowLayer::quitCallback);
    }
}

void UnionMemShowLayer::promoteCallback(int button, void*) {
    // Whatever is not the cancel button counts as consent; the other callbacks here follow the
    // same rule.
    if (button != BoxAnswer::kCancel) appoint(true);
}

void UnionMemShowLayer::recallCallback(int button, void*) {
    if (button != BoxAnswer::kCancel) appoint(false);
}

// One request serves both directions: flag 1 appoints a deputy, 0 takes the office back. It has no
// reply handler, so no toast follows.
void UnionMemShowLayer::appoint(bool asDeputy) {
    JsonBuilder body;
    body.set("aid", m_target.unionId).set("pear_uid", m_target.uid).set("flag", asDeputy ? 1 : 0);
    request(Requests::kAppoint, body.build(), nullptr);
}

void UnionMemShowLayer::kickCallback(int button, void*) {
    if (button == BoxAnswer::kCancel) return;
    request(Requests::kExpelMember,
            JsonBuilder().set("aid", m_target.unionId).set("pear_uid", m_target.uid).build(),
            &UnionMemShowLayer::onKicked);
}

void UnionMemShowLayer::onKicked(NetResponse* /*reply*/) {
    // The name comes from the noted target, because the reply is not read.
    ToastBox::show(HString::format(LOC_STR("str_kick_succ"), m_target.name));
}

void UnionMemShowLayer::quitCallback(int button, void*) {
    if (button == BoxAnswer::kCancel) return;
    // Unlike a kick, the body names only the union and no player.
    request(Requests::kLeaveUnion, JsonBuilder().set("aid", m_target.unionId).build(),
            &UnionMemShowLayer::onQuit);
}

void UnionMemShowLayer::onQuit(NetResponse* /*reply*/) {
    // Posted before the union's data is reset, so that whatever handles the event during the post
    // still finds the old data.
    EventUtil::postEvent(MyProtocal::kCloseUnion);
    ToastBox::show(LOC_STR("str_quit_succ"));
    AlliaManager::SharedManager().reset();
}
