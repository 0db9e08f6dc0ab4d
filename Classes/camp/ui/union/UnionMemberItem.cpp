/*
 * Fills one row with a member or an applicant and decides what its two buttons offer. `setdata`
 * branches on the kind: a member gets a title, his reputation and the pair from `actionsOf`, an
 * applicant his metal and the pair Accept and Reject. `offer` keeps the pair in `m_actions` and
 * dresses the buttons to match; `press` looks up the action by button number and reports it with
 * the player. Kinds are compared by address, so the row must be given a pointer to
 * `UnionMembersType::formal` itself.
 */
#include "Classes/camp/ui/union/UnionMemberItem.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/UnionMembersType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

using enum UnionMemberItem::Action;

const char* keyOf(UnionMemberItem::Action action) {
    // There is no default case, so that a compiler can warn when a new action lacks its key. None
    // leaves the switch and gets an empty key, which `offer` sets on a button it then hides.
    switch (action) {
        case Promote:
            return "str_promote";
        case Recall:
            return "str_recall";
        case Kick:
            return "str_kick_union";
        case Quit:
            return "str_quit_union";
        case Accept:
            return "str_agreed";
        case Reject:
            return "str_reject";
        case None:
            break;
    }
    return "";
}

/// His rank, and his office when he has one.
std::string titleOf(const AlliaBasicData& alliance, const UserAccount& member) {
    // A deputy with the rank "Knight" reads "Knight(Deputy)", without a rank just "Deputy". A
    // member without office gets his rank alone, even when it is empty.
    const std::string rank = rankTitle(member.getAlliaLevel());
    if (!alliance.isManager(member.getUid())) return rank;
    const bool leads = alliance.getAdmin() == member.getUid();
    const std::string office = LOC_STR(leads ? "str_the_leader" : "str_deputy_leader");
    if (rank.empty()) return office;
    return HString::format("%s(%s)", rank, office);
}

}  // namespace

UnionMemberItem::Actions UnionMemberItem::actionsOf(const AlliaBasicData& alliance, int viewerUid,
                                                    int memberUid) {
    // The order of the tests matters. The own row comes first, so the leader sees Quit there and
    // not Kick; after that, everyone but the leader, deputies included, gets no buttons for
    // others.
    if (memberUid == viewerUid) return {Quit, None};
    if (alliance.getAdmin() != viewerUid) return {None, None};
    if (alliance.getVice().contains(memberUid)) return {Recall, Kick};
    // When all deputy places are taken, say 2 of 2, the first button goes away and Kick keeps its
    // place as the second. `std::ssize` keeps the comparison signed.
    return {std::ssize(alliance.getVice()) < ParamsConfig::allia_vice_max ? Promote : None, Kick};
}

bool UnionMemberItem::init(const UnionMembersType* kind, const Pressed& pressed) {
    PlayerBoard::init(kLayout);
    m_kind = kind;
    m_pressed = pressed;
    setBackground(kLayout, image_ui_forge_showbaord);
    // Set once, for a row keeps its kind: the icon belongs to the reputation of a member or the
    // metal of an applicant.
    addPicture("popularity_icon", kind == &UnionMembersType::formal ? image_ui_item_108 : image_ui_item_102);
    m_number = addLabel("popularity_num", "", 22, Align::Left);
    m_title = addLabel("title", "", 20, Align::Left);
    // The buttons capture their number and not an action, because `offer` changes the actions with
    // each player.
    m_buttons = {addTextButton("btn1", "", [this] { press(0); }),
                 addTextButton("btn2", "", [this] { press(1); })};
    return true;
}

void UnionMemberItem::setdata(std::shared_ptr<const UserAccount> player) {
    m_player = std::move(player);
    showPlayer(*m_player);
    if (m_kind == &UnionMembersType::formal) return showMember(*m_player);
    m_number->setString(std::to_string(m_player->getMetal()));
    // The title is left alone: it is still the empty text from `init`, as only rows of members
    // write it.
    offer({Accept, Reject});
}

void UnionMemberItem::showMember(const UserAccount& member) {
    const AlliaBasicData& alliance = ownUnion().getBasicData();
    m_title->setString(titleOf(alliance, member));
    m_number->setString(std::to_string(member.getAlliaRep()));
    offer(actionsOf(alliance, DataManager::SharedManager().getUid(), member.getUid()));
}

void UnionMemberItem::offer(const Actions& actions) {
    m_actions = actions;
    for (std::size_t i = 0; i < actions.size(); ++i) {
        m_buttons[i]->setTextByKey(keyOf(actions[i]));
        m_buttons[i]->setVisible(actions[i] != None);
        m_buttons[i]->setEnabled(actions[i] != None);
    }
}

void UnionMemberItem::press(std::size_t button) {
    const std::shared_ptr<const UserAccount> player = m_player;  // the row may be filled anew meanwhile
    m_pressed(m_actions[button], *player);
}
