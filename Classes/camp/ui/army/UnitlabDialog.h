#pragma once

#include "Classes/ui/TabbedDialog.h"

class UnitlabUpgradeLayer;

/// The laboratory: upgrades of soldiers, the hero's skills, and the technologies of the army.
class UnitlabDialog : public TabbedDialog {
public:
    /// For `getTab()->setActivatedIndex`.
    enum Page { kUpgradePage = 0, kSkillPage = 1, kTechPage = 2, kTransferPage = 3 };

    [[nodiscard]] static UnitlabDialog* create() { return engine::make<UnitlabDialog>(); }
    bool init();

    void toNormal() override;
    /// The badges of the tabs.
    void refresh() override;

private:
    void listenToTutorial();
    void initSelectUpgSoldierTutoData();
    void initUpgradeBtnTutoData();
    void initUpgSoldierConfirmTutoData();
    void initUpgradeBoostBtnTutoData();
    void initCloseDialogTutoData();

    UnitlabUpgradeLayer* m_upgrades = nullptr;
};
