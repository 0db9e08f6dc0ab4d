#pragma once

#include "Classes/camp/ui/union/UnionListPage.h"
#include "Classes/camp/ui/union/UnionMemberItem.h"

class UnionMemberslist;

/// The union's members. The leader appoints, recalls and expels them, everybody can leave, and a tap on a row
/// shows the member's hero.
class UnionMemShowLayer : public UnionListPage {
public:
    [[nodiscard]] static UnionMemShowLayer* create() { return engine::make<UnionMemShowLayer>(); }
    bool init();

private:
    /// Whom a button was pressed for. The list may show others by the time that the player has confirmed it.
    struct Target {
        int uid = 0;
        int unionId = 0;
        std::string name;
    };

    unsigned updateData() override;
    void askForHero(const std::shared_ptr<UserAccount>& member);
    void onOpenPvpHeroInfo(NetResponse* reply);

    void confirm(UnionMemberItem::Action action, const UserAccount& member);
    void promoteCallback(int button, void*);
    void recallCallback(int button, void*);
    void kickCallback(int button, void*);
    void quitCallback(int button, void*);
    void appoint(bool asDeputy);
    void onKicked(NetResponse* reply);
    void onQuit(NetResponse* reply);

    UnionMemberslist* m_list = nullptr;
    Target m_target;
};
