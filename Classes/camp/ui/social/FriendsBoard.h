#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class UserAccount;

/// The row of one player in a list of friends, or that of the own union. It is filled once. "visit_btn" and
/// "compare_btn" of its layout are left for the buttons of the list.
class FriendsBoard : public MyWidgetLayer {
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

    MyLabel* m_name = nullptr;
    engine::Sprite* m_mark = nullptr;
};
