#pragma once

#include "Classes/camp/ui/social/SocialRow.h"

/// The face of a row in a list of friends: who the player is, or the own union.
class FriendsBoardFront : public SocialRow {
public:
    static constexpr char kLayout[] = "friend_board";

    /// The user type of the account that stands for the union.
    static constexpr int kUnionEntry = 99;
    [[nodiscard]] static bool isUnionEntry(const UserAccount& account);

    bool init();
    void setData(const UserAccount& account, bool showOnline);
    /// The mark of those who are chosen.
    void setIsSelected(bool selected) { m_mark->setVisible(selected); }

private:
    void showPlayer(const UserAccount& account, bool showOnline);
    void showUnion();

    engine::Sprite* m_mark = nullptr;
};
