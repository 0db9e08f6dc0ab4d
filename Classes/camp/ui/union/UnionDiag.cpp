/*
 * Builds the dialog of the player's own union from three pages and keeps the numbers on its tabs
 * up to date. Each `refresh` first makes sure that there still is a union, then counts possible
 * donations, open calls for help and, for a leader, requests to join. The dialog also leaves on
 * `kCloseUnion`.
 */
#include "Classes/camp/ui/union/UnionDiag.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionDonaLayer.h"
#include "Classes/camp/ui/union/UnionMainLayer.h"
#include "Classes/camp/ui/union/UnionMembersLayer.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/ui/Openers.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>

void openUnionDiag() {
    openDialog<UnionDiag>();
}

void openUnionDiagOnDonations() {
    openDialog<UnionDiag>(UnionDiag::kDonationsTab);
}

bool UnionDiag::init(Tab first) {
    if (!TabbedDialog::init("ui_union.json")) return false;
    addPage(image_ui_union_mainpage_btn, "str_home_page", UnionMainLayer::create());
    addPage(image_ui_union_members_btn, "str_member_list", UnionMembersLayer::create());
    addPage(image_ui_union_dona_btn, "str_donation_list", UnionDonaLayer::create());
    // The pages above are added in the order of `Tab`. That order matters here and in every
    // `setBadge` call, so a new page needs its place in both.
    getTab()->setActivatedIndex(first);

    listen(MyProtocal::kCloseUnion, {this, &UnionDiag::onCloseUnion});
    return true;
}

void UnionDiag::refresh() {
    // Comes before the counts, which read the data of a union that the player may have left.
    if (ownUnionId() == 0) return leaveNow();
    updateDonaSubscript();
    updateForHelpSubscript();
    updateApplySubscript();
}

void UnionDiag::updateDonaSubscript() {
    // Uses the same `canDonate` that shows the button in `UnionDonaItem`, so the badge is the
    // number of entries that offer it: five entries with two possible donations give 2.
    const auto possible = std::ranges::count_if(ownUnion().getDonatData().getItems(),
                                                [](const auto& entry) { return canDonate(*entry); });
    setBadge(kDonationsTab, static_cast<int>(possible));
}

void UnionDiag::updateForHelpSubscript() {
    setBadge(kHomeTab, static_cast<int>(openHelps().size()));
}

void UnionDiag::updateApplySubscript() {
    // For a player who does not lead the union the badge is left as it is, not set to 0.
    if (leadsOwnUnion()) setBadge(kMembersTab, static_cast<int>(ownUnion().getReqsData().getItems().size()));
}
