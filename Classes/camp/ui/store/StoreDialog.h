#pragma once

#include "Classes/ui/TabbedDialog.h"

class StoreEquipLayer;
class StoreMaterialLayer;
class StorePropLayer;
class StoreSkillLayer;

/// The store: equipment, materials, skills, props and, while the server offers any, gift packs.
///
/// It takes two values from the board: `MyProtocal::kActivatedIndex` is the tab to open, and `kCurMaterialID`
/// the material to focus.
class StoreDialog : public TabbedDialog {
public:
    enum Tab { kEquipment = 0, kMaterials = 1, kSkills = 2, kProps = 3, kGifts = 4 };

    /// Opens it on that tab, or on the first when there is no such tab.
    static void show(Tab tab);
    [[nodiscard]] static StoreDialog* create() { return engine::make<StoreDialog>(); }
    bool init();
    void toNormal() override;

    [[nodiscard]] MyPolymerizerTab* getMyTab() const { return getTab(); }

private:
    void addPages();
    /// Takes the mark off every page's focused slot.
    void setActiveUI();
    void equipBtnCallback();
    void materiBtnCallback() { setActiveUI(); }
    void skillBtnCallback() { setActiveUI(); }
    void propBtnCallback() { setActiveUI(); }
    void giftBtnCallback() { setActiveUI(); }

    void initStoreWeaponItemTutoData();
    void initClickBuyWeaponBtnTutoData();
    void initCloseDialogdTutoData();

    StoreEquipLayer* m_equipment = nullptr;
    StoreMaterialLayer* m_materials = nullptr;
    StoreSkillLayer* m_skills = nullptr;
    StorePropLayer* m_props = nullptr;
};
