#pragma once

#include "Classes/ui/TabbedDialog.h"

class EquipDecomposeLayer;
class EquipForgeLayer;
class EquipStrengthenLayer;

/// The workshop: forging, and from a certain level on strengthening and taking apart. It opens on the first.
class EquipFrogeDecompose : public TabbedDialog {
public:
    enum Tab { kForge = 0, kStrengthen = 1, kDecompose = 2 };

    [[nodiscard]] static EquipFrogeDecompose* create() { return engine::make<EquipFrogeDecompose>(); }
    bool init();
    void toNormal() override;
    /// The badges of the tabs.
    void refresh() override;

private:
    void equipForgeCallback();
    void equipStrengthenCallback();
    void equipDecomoseCallback();
    /// Sends a player whose level is too low back to forging.
    [[nodiscard]] bool passLevelGate();

    void listenToTutorial();
    void initSelectForgeListItemTutoData();
    void initForgeBtnTutoData();
    void initForgeConfirmTutoData();
    void initStrengthenTabTutoData();
    void initSelectWeaponItemTutoData();
    void initSelectMaterialItemTutoData();
    void initClickInfuseBtnTutoData();
    void initForgeCloseTutoData();

    EquipForgeLayer* m_forge = nullptr;
    EquipStrengthenLayer* m_strengthen = nullptr;
    EquipDecomposeLayer* m_decompose = nullptr;
};
