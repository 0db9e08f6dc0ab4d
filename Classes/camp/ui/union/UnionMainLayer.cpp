/*
 * Builds the home page from a name plate, a reputation line and two tabs, and fills it from the
 * player's own union and account. `init` lays everything out with empty texts; `refresh` writes
 * the values, so the page needs one before names and counts appear. The open calls for help decide
 * both which tab is active at first and the number on the help tab's badge.
 */
#include "Classes/camp/ui/union/UnionMainLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/union/OwnUnion.h"
#include "Classes/camp/ui/union/UnionForhelpLayer.h"
#include "Classes/camp/ui/union/UnionNewsLayer.h"
#include "Classes/camp/ui/union/UnionSign.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MyNewsBoyTab.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr char kLayout[] = "union_main_layer";

// These are positions in the tab bar: `addTabs` adds the news first and the help second, and both
// `setActivatedIndex` and `setBadge` are given these numbers. Change the two orders together.
enum Tab { kNewsTab, kHelpTab };

}  // namespace

bool UnionMainLayer::init() {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    addNamePlate();
    addReputation();
    addTabs();
    return true;
}

void UnionMainLayer::addNamePlate() {
    m_sign = put("union_icon", UnionSign::create(0));
    setBackground("union_name", image_ui_forge_showbaord);
    m_name = addLabel("name", "", 20, Align::Left);
    addPicture("union_popu_icon", image_ui_union_popu);
    m_memberCount = addLabel("union_popu_num", "", 20, Align::Left);
}

void UnionMainLayer::addReputation() {
    MyLabel* caption = addLabel("reputation", LOC_STR("str_my_popularity") + ":", 20, Align::Left);
    caption->setColor(Colors::kCaption);
    addPicture("reputation_icon", image_ui_item_108);
    m_reputation = addNumber("reputation_num", 20, Align::Left);

    // Icon and number follow the caption, however long it is in this language.
    const float spare = widget("reputation")->getWidth() - caption->getRealSize().width;
    // With a widget 200 wide and a caption of 140, `spare` is 60 and both move 60 to the left; a
    // caption wider than its widget moves them right. The shift is relative to where they stand,
    // so it must run only once.
    for (WidgetLayout* follower : {widget("reputation_icon"), widget("reputation_num")})
        follower->setPositionX(follower->getPositionX() - spare);
}

void UnionMainLayer::addTabs() {
    m_tab = put("tab", MyNewsBoyTab::create(widget("tab")->getContentSize()));
    m_tab->addTab(LOC_STR("str_union_news"), {}, UnionNewsLayer::create(), {20, 0});
    m_tab->addTab(LOC_STR("str_for_help"), {}, UnionForhelpLayer::create(), {40, 0});
    // Decided once, when the page is built. Later refreshes change the badge but leave the player
    // on the tab he is reading.
    m_tab->setActivatedIndex(openHelps().empty() ? kNewsTab : kHelpTab);
}

void UnionMainLayer::refresh() {
    forHelpSubscript();
    m_reputation->setNumber(DataManager::SharedManager().getUserAccount().getAlliaRep());
    const AlliaBasicData& basics = ownUnion().getBasicData();
    m_memberCount->setString(
        HString::format("%d/%d", basics.getMemberCount(), ParamsConfig::alia_member_max));
    // These never change, but a new member may be here before they have come.
    m_name->setString(basics.getName());
    m_sign->setLogo(basics.getLogo());
}

void UnionMainLayer::forHelpSubscript() {
    // Zero is passed on too, so the number does not stay at its old value once the last call is
    // gone.
    m_tab->setBadge(kHelpTab, static_cast<int>(openHelps().size()));
}
