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
    if (type == kFriends) scheduleUpdate();
    return ListOf::init(size, {.layout = FriendsBoard::kLayout, .pitch = 1.05f}, this);
}

void FriendsList::fill(FriendsBoard& row, const Account& account) {
    row.setData(account);
    row.setIsSelected(m_chosen.contains(account->getUid()));
}

void FriendsList::tell(FriendsBoard::Wish wish, Account account) {
    if (wish != FriendsBoard::Wish::Delete) cancelCloseBtn();
    m_wished(wish, *account);
}

// --- Choosing ---

void FriendsList::toggle(const Account& account) {
    const bool wasChosen = m_chosen.erase(account->getUid()) > 0;
    if (!wasChosen) m_chosen.insert(account->getUid());
    if (FriendsBoard* row = viewAt(static_cast<unsigned>(getSelectedIndex()))) row->setIsSelected(!wasChosen);
}

std::vector<FriendsList::Account> FriendsList::getSelectedFriends() const {
    std::vector<Account> chosen = getItems();
    std::erase_if(chosen, [this](const Account& account) { return !m_chosen.contains(account->getUid()); });
    return chosen;
}

// --- The long press ---

bool FriendsList::gridViewCellTouchBegan(CCGridView* grid, CCGridViewCell* cell, engine::Touch* touch,
                                         engine::Event* event, int index) {
    cancelCloseBtn();
    m_touchedRow = cell->getContent<FriendsBoard>();
    m_finger = touch;
    m_heldSeconds = 0;
    return ListOf::gridViewCellTouchBegan(grid, cell, touch, event, index);
}

void FriendsList::update(float seconds) {
    if (m_finger && (!m_finger->isDown() || UIHelper::isTouchDraged(m_finger))) m_finger = nullptr;
    m_heldSeconds += seconds;
    if (!m_finger || m_heldSeconds < kLongPressSeconds) return;
    m_finger = nullptr;
    if (m_touchedRow) m_touchedRow->toLongPress();
}

void FriendsList::cancelCloseBtn() {
    if (m_touchedRow) m_touchedRow->toCancelCloseBtn();
}
