#pragma once

#include "Classes/ui/CommonDialog.h"

class HeroUpgradeLayer;
class MyScrollView;

/// Tells the player of his new level. The `Herald` opens it when its turn has come.
class HeroUpgradeDialog : public CommonDialog {
public:
    /// From now on new levels and finished tasks are told. For the login; a second call changes nothing.
    static void initiate();

    bool init();
    [[nodiscard]] CCScaleButton* getOkButton() const { return m_ok; }
    /// Shows the player's present level.
    void setValue();

    void toNormal() override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }

private:
    void addTitle();
    void okBtnCallBack() { leaveNow(); }
    void onClosed();

    MyLabel* m_title = nullptr;
    MyScrollView* m_scroll = nullptr;
    HeroUpgradeLayer* m_gains = nullptr;
    CCScaleButton* m_ok = nullptr;
};
