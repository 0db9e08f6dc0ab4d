/*
 * Builds the page with the awards and the members' tab, and lets `refresh` add the applicants' tab
 * once the player is known to be a manager. The office is looked up at each refresh, so a player
 * promoted while the page is open gets the tab too.
 */
#include "Classes/camp/ui/union/UnionMembersLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionAwards.h"
#include "Classes/camp/ui/union/UnionMemApplyLayer.h"
#include "Classes/camp/ui/union/UnionMemShowLayer.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MyNewsBoyTab.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr char kLayout[] = "union_members_layer";

enum Tab { kMembersTab, kApplicantsTab };

}  // namespace

bool UnionMembersLayer::init() {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    put("awards", UnionAwards::create(this));
    m_tab = put("my_tab", MyNewsBoyTab::create(widget("my_tab")->getContentSize()));
    m_tab->addTab(LOC_STR("str_member_list"), {}, UnionMemShowLayer::create(), {20, 0});
    m_tab->setActivatedIndex(kMembersTab);
    return true;
}

void UnionMembersLayer::refresh() {
    const bool isManager = ownUnion().getBasicData().isManager(DataManager::SharedManager().getUid());
    // `kApplicantsTab` is 1, which is also the number of tabs while the members' tab stands alone.
    // A second refresh finds 2 and adds nothing.
    if (isManager && m_tab->getTabBtns().size() == kApplicantsTab)
        m_tab->addTab(LOC_STR("str_apply_list"), {}, UnionMemApplyLayer::create(), {40, 0});
    // Comes after the tab is added, so that a new tab gets its number in the same pass.
    applySubscript();
}

void UnionMembersLayer::applySubscript() {
    if (leadsOwnUnion())
        m_tab->setBadge(kApplicantsTab, static_cast<int>(ownUnion().getReqsData().getItems().size()));
}
