/*
 * Shows the event notices: a list, and the title, period, text and button of the selected one.
 * refresh fills the list and opens the first notice while none is selected; later a tap leads to
 * showActivityDetail. That method also marks the notice as read and lets its type decide what the
 * button does, or whether it is visible at all.
 */
#include "Classes/camp/ui/store/ActivityDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ActivityData.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/CCScrollLabel.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/OpeningLevel.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/GameNet.h"

namespace {

// These numbers must agree with the types that the activity data carries. A type that is not
// listed, such as 2, gets no button.
enum ActivityType { kFirstTopUp = 0, kTopUp = 1, kSale = 3 };

ActivitiesData& activities() {
    return DataManager::SharedManager().getActivitiesData();
}

// Start A, end B and zone Z give "A~B (Z)". An empty zone drops the brackets as well, leaving
// "A~B".
std::string periodOf(const ActivityData& activity) {
    const std::string& zone = GameNet::instance().getTimeZone();
    return activity.getTimeStart() + "~" + activity.getTimeEnd() + (zone.empty() ? "" : " (" + zone + ")");
}

}  // namespace

void openActivityDialog() {
    openDialog<ActivityDialog>();
}

bool ActivityDialog::init() {
    if (!CloseButtonDialog::init("ui_activity.json", "str_activity_title")) return false;
    setBackground("leftBoard", image_ui_board_background_deep);
    m_list = ActivityList::addTo(widget("activity_list"),
                                 {.layout = ActivityItem::kLayout, .pitch = 1.1f, .reused = true});
    m_list->setOnTap({this, &ActivityDialog::showActivityDetail});
    addDetails();
    return true;
}

void ActivityDialog::refresh() {
    m_list->updateData(activities().getActivityDatas());
    if (m_list->getSelected()) return;  // a notice does not change while it runs
    m_list->selectFirst();
    // An empty list has no first entry to select, so the selection is checked again before it is
    // dereferenced.
    if (m_list->getSelected()) showActivityDetail(*m_list->getSelected());
}

void ActivityDialog::addDetails() {
    setBackground("rightBoard", image_ui_board_background_deep);
    setBackground("contentBack", image_ui_savelineup_board, {45, 40, 1, 1});
    m_title = addText("title", "", 28, Align::Center);
    m_title->setColor(Colors::kCaption);

    addCaption("timeLabel", "str_activity_time");
    m_period = addLabel("time", "", 24, Align::Left);
    m_period->setColor(Colors::kCaption);

    addCaption("contentLabel", "str_activity_content");
    m_text = CCScrollLabel::create("", 24, widget("content")->getContentSize());
    m_text->setColor(Colors::kCaption);
    widget("content")->addChild(m_text);

    // Made without caption or action, since both depend on the notice, and hidden until showAction
    // supplies them.
    m_action = addTextButton("ctlBtn", "", {}, RectTextButton::kLarge);
    m_action->setVisible(false);
}

void ActivityDialog::addCaption(const std::string& name, const std::string& key) {
    addPicture(name, image_campbuilding_back);
    addLabel(name, LOC_STR(key), 22);
}

void ActivityDialog::showActivityDetail(const std::shared_ptr<const ActivityData>& activity) {
    // The record passed in is const, so the mark is set by id in the shared data, which is also
    // where ActivityItem looks it up for its badge.
    activities().setReadFlag(activity->getID(), true);
    m_title->setString(activity->getTitle());
    m_period->setString(periodOf(*activity));
    m_text->setString(activity->getContent());

    switch (activity->getType()) {
        case kFirstTopUp:
        case kTopUp:
            // Returning the void call ends the method, so the case does not fall through to the
            // next one.
            return showAction("str_recharge", openStoreDiamondDiag);
        case kSale:
            return showAction("str_shop_around", {this, &ActivityDialog::contentBtnToStoreCallBack});
        default:
            // The button may still be visible from the notice shown before.
            m_action->setVisible(false);
    }
}

// Replaces caption and action together, so that a button left from the previous notice does not
// keep its old target.
void ActivityDialog::showAction(const std::string& key, Handler action) {
    m_action->setTextByKey(key);
    m_action->setTarget(std::move(action));
    m_action->setVisible(true);
}

// The button is offered whatever the player's level, so the level is checked at the tap. The store
// opens, on its gifts, only if that check passes.
void ActivityDialog::contentBtnToStoreCallBack() {
    if (checkOpeningLevel(ParamsConfig::shop_open_lv, "str_toast_shop_openlv"))
        StoreDialog::show(StoreDialog::kGifts);
}
