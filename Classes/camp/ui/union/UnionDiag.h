#pragma once

#include "Classes/ui/TabbedDialog.h"

/// The dialog of a player who is in a union. It shows what `AlliaManager` holds, and leaves at once when he
/// is a member no more.
class UnionDiag : public TabbedDialog {
public:
    enum Tab { kHomeTab, kMembersTab, kDonationsTab };

    [[nodiscard]] static UnionDiag* create() { return engine::make<UnionDiag>(); }
    bool init(Tab first = kHomeTab);
    void refresh() override;

    [[nodiscard]] MyPolymerizerTab* getMyTab() const { return getTab(); }

private:
    void onCloseUnion() { leaveNow(); }
    void updateDonaSubscript();
    void updateForHelpSubscript();
    void updateApplySubscript();
};
