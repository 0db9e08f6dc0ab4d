#pragma once

#include "Classes/camp/ui/store/TaskItem.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ListOf.h"

class CCScrollLabel;
class RewardPanel;
class TargetPanel;

using TasksList = ListOf<TaskItem, const TaskConfig*>;

/// The player's tasks, the done ones first. The selected one has a button that claims its reward, or leads to
/// where it is done.
class TasksDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static TasksDialog* create() { return engine::make<TasksDialog>(); }
    bool init();
    /// The selected task stays so while the player has it; then the first one is.
    void refresh() override;

    [[nodiscard]] RectTextButton* getStartTaskBtn() const { return m_start; }

    void toNormal() override;
    void toFadeOut() override;

private:
    void addDetails();
    void addHeading(const std::string& name, const std::string& key);
    void showTaskDetail(const TaskConfig* const& task);
    void showAction();
    void hideDesc(bool hidden);

    void getReward();
    void getRewardConfirm(int button, void* /*value*/);
    void getRewardNetCallback(NetResponse* reply);
    void startWarTaskCallback();
    void prepareFightCallback(NetResponse* reply);
    void enterMapCallback();
    void enterMapNetCallback(NetResponse* reply);
    void registerCallBack();
    void startGuideCallBack();
    void onInitStartTutoData();

    TasksList* m_list = nullptr;
    CCScrollLabel* m_description = nullptr;
    TargetPanel* m_targets = nullptr;
    RewardPanel* m_rewards = nullptr;
    RectTextButton* m_start = nullptr;
    const TaskConfig* m_task = nullptr;  ///< the one shown; null only while the list is empty
    /// The one whose claim or fight was asked for: the reply's data may take it off the list.
    const TaskConfig* m_askedTask = nullptr;
};
