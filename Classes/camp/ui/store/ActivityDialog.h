/*
 * Declares a dialog that pairs a list of notices with the details of the selected one. init must
 * succeed before refresh, which uses the list that it builds. The rows hold pointers to const
 * records, so a read mark cannot be set through them.
 */
#pragma once

#include "Classes/camp/ui/store/ActivityItem.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

class CCScrollLabel;

using ActivityList = ListOf<ActivityItem, std::shared_ptr<const ActivityData>>;

/// The notices about the running events. One that has been shown counts as read.
class ActivityDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static ActivityDialog* create() { return engine::make<ActivityDialog>(); }
    bool init();
    void refresh() override;

private:
    void addDetails();
    void addCaption(const std::string& name, const std::string& key);
    void showActivityDetail(const std::shared_ptr<const ActivityData>& activity);
    void showAction(const std::string& key, Handler action);
    void contentBtnToStoreCallBack();

    ActivityList* m_list = nullptr;
    MyLabel* m_title = nullptr;
    MyLabel* m_period = nullptr;
    CCScrollLabel* m_text = nullptr;
    // Shared by the notices: showAction changes its caption and action for each.
    RectTextButton* m_action = nullptr;
};
