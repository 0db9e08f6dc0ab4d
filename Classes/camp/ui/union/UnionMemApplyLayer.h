#pragma once

#include "Classes/camp/ui/union/UnionListPage.h"
#include "Classes/camp/ui/union/UnionMemberItem.h"

class UnionMemberslist;

/// The players who ask to join the union, for its leader and his deputies to accept or reject.
class UnionMemApplyLayer : public UnionListPage {
public:
    [[nodiscard]] static UnionMemApplyLayer* create() { return engine::make<UnionMemApplyLayer>(); }
    bool init();

private:
    unsigned updateData() override;
    void answer(UnionMemberItem::Action action, const UserAccount& applicant);
    void agreedCallback(const UserAccount& applicant);
    void rejectCallback(const UserAccount& applicant);
    void onAgreed(NetResponse* reply);

    UnionMemberslist* m_list = nullptr;
    std::string m_accepted;  ///< his row has gone by the time that the reply is read
};
