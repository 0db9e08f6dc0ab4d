#pragma once

#include "Classes/ui/CommonDialog.h"

class HeroUpgradeLayer;
class MyScrollView;

/// Tells the player of his new level, over whatever is on the screen.
class HeroUpgradeDialog : public CommonDialog {
public:
    /// From now on `MyProtocal::kHeroUpgrade` opens the dialog and `kTaskDone` shows a toast. For the login;
    /// a second call changes nothing.
    static void initiate();
    /// Calls it when the player has closed the dialog, or at once when none is shown.
    static void afterwards(Handler handler);

    bool init();
    /// Shows the player's present level.
    void setValue();

    void toNormal() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }

private:
    class Herald;

    static Herald& herald();
    void addTitle();
    void okBtnCallBack() { leaveNow(); }
    void onClosed();

    MyLabel* m_title = nullptr;
    MyScrollView* m_scroll = nullptr;
    HeroUpgradeLayer* m_gains = nullptr;
    CCScaleButton* m_ok = nullptr;
};
