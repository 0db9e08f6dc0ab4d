/*
 * A list of member rows that serves both the members' page and the applicants' page; the kind and
 * the button callback given to `addTo` make the difference.
 */
#pragma once

#include "Classes/camp/ui/union/UnionMemberItem.h"
#include "Classes/ui/controls/ListOf.h"

/// The members of the union, or those who ask to join it.
class UnionMemberslist : public ListOf<UnionMemberItem, std::shared_ptr<UserAccount>> {
public:
    using Account = std::shared_ptr<UserAccount>;

    /// Fills the parent.
    static UnionMemberslist* addTo(engine::Node* parent, const UnionMembersType* kind,
                                   const UnionMemberItem::Pressed& pressed) {
        // Rows are reused for other players, so `setdata` must overwrite whatever depends on the
        // player.
        const ListShape shape{.layout = UnionMemberItem::kLayout, .pitch = 1.1f, .reused = true};
        // The size is read from the parent now, so the parent must have its final size before this
        // call.
        auto* list = engine::make<UnionMemberslist>(parent->getContentSize(), shape, kind, pressed);
        parent->addChild(list);
        return list;
    }

private:
    void fill(UnionMemberItem& row, const Account& player) override { row.setdata(player); }
};
