/*
 * Shows accounts as rows and keeps the player's choices by uid, not in the rows, so that fill()
 * can restore them on any row it is given. In a picker, taps go to toggle(). Among friends,
 * gridViewCellTouchBegan() notes the finger and update() times it until the delete button appears.
 * The rows' buttons come in through tell() and leave through m_wished.
 */
#include "Classes/camp/ui/social/FriendsList.h"

#include "Classes/data/UserAccount.h"

namespace {

constexpr float kLongPressSeconds = 0.5f;

}  // namespace

bool FriendsList::init(engine::Size size, FriendsType type, bool showOnline, const Wished& wished) {
    m_type = type;
    m_showsOnline = showOnline;
    m_wished = wished;
    if (type == kPicker) setOnTap({this, &FriendsList::toggle});
    // The long press is timed in update(), so the other types, which do not schedule it, have
    // none.
    if (type == kFriends) scheduleUpdate();
    return ListOf::init(size, {.layout = FriendsBoard::kLayout, .pitch = 1.05f}, this);
}

void FriendsList::fill(FriendsBoard& row, const Account& account) {
    row.setData(account);
    row.setIsSelected(m_chosen.contains(account->getUid()));
    if (account->getUid() == m_deletable) row.toLongPress();
}

void FriendsList::tell(FriendsBoard::Wish wish, Account account) {
    // After Delete the button stays until the owner has its answer and calls cancelCloseBtn()
    // itself.
    if (wish != FriendsBoard::Wish::Delete) cancelCloseBtn();
    m_wished(wish, *account);
}

// --- Choosing ---

void FriendsList::toggle(const Account& account) {
    // erase() returns how many it removed, so it tests and lets go at once: for uid 7 the first
    // tap gets 0 and inserts it, the second gets 1 and leaves it out.
    const bool wasChosen = m_chosen.erase(account->getUid()) > 0;
    if (!wasChosen) m_chosen.insert(account->getUid());
    if (FriendsBoard* row = viewAt(static_cast<unsigned>(getSelectedIndex()))) row->setIsSelected(!wasChosen);
}

std::vector<FriendsList::Account> FriendsList::getSelectedFriends() const {
    std::vector<Account> chosen = getItems();
    // Someone chosen who has since left the list is not returned, though his uid stays in
    // m_chosen.
    std::erase_if(chosen, [this](const Account& account) { return !m_chosen.contains(account->getUid()); });
    return chosen;
}

// --- The long press ---

bool FriendsList::gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                         engine::Event* event, int index) {
    cancelCloseBtn();
    m_pressed = getItems()[static_cast<std::size_t>(index)]->getUid();
    m_finger = touch;
    m_heldSeconds = 0;
    return ListOf::gridViewCellTouchBegan(grid, cell, touch, event, index);
}

void FriendsList::update(float seconds) {
    if (m_finger && (!m_finger->isDown() || UIHelper::isTouchDraged(m_finger))) m_finger = nullptr;
    m_heldSeconds += seconds;
    if (!m_finger || m_heldSeconds < kLongPressSeconds) return;
    // Forgetting the finger makes one touch count as one long press, however long it lasts.
    m_finger = nullptr;
    m_deletable = m_pressed;
    if (FriendsBoard* row = rowOf(m_pressed)) row->toLongPress();
}

void FriendsList::cancelCloseBtn() {
    if (!m_deletable) return;
    // The uid is cleared even when the row is out of view, so fill() will not bring the button
    // back.
    if (FriendsBoard* row = rowOf(*std::exchange(m_deletable, {}))) row->toCancelCloseBtn();
}

FriendsBoard* FriendsList::rowOf(int uid) const {
    const auto found = std::ranges::find(getItems(), uid, &UserAccount::getUid);
    return viewAt(static_cast<unsigned>(found - getItems().begin()));
}
