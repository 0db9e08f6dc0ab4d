#pragma once

#include "Classes/camp/ui/pvp_ranklist/PlayerBoard.h"

#include <array>
#include <memory>

class AlliaBasicData;
class UnionMembersType;

/// A member of the union, or a player who asks to join it, with buttons for what may be done about him.
class UnionMemberItem : public PlayerBoard {
public:
    enum class Action { None, Promote, Recall, Kick, Quit, Accept, Reject };
    /// Of the first and the second button.
    using Actions = std::array<Action, 2>;
    using Pressed = engine::Callback<void(Action, const UserAccount&)>;
    static constexpr char kLayout[] = "members_item";

    /// What one member may do about another, or about himself.
    [[nodiscard]] static Actions actionsOf(const AlliaBasicData& alliance, int viewerUid, int memberUid);

    bool init(const UnionMembersType* kind, const Pressed& pressed);
    void setdata(std::shared_ptr<const UserAccount> player);

private:
    void showMember(const UserAccount& member);
    void offer(const Actions& actions);
    void press(std::size_t button);

    const UnionMembersType* m_kind = nullptr;
    Pressed m_pressed;
    std::shared_ptr<const UserAccount> m_player;
    Actions m_actions{};
    std::array<RectTextButton*, 2> m_buttons{};
    MyLabel* m_title = nullptr;
    MyLabel* m_number = nullptr;
};
