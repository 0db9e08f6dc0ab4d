/*
 * Declares the tabbed dialog of the bag, whose tabs are addressed by the values of `Tab`. Two of
 * its pages are also kept under their own types, because callers and the tutorial need more of
 * them than `DepotPage` offers.
 */
#pragma once

#include "Classes/ui/TabbedDialog.h"

class DepotEquipLayer;
class DepotPage;
class DepotPropLayer;

/// The hero's bag. It opens on the equipment; for another page:
///
///     openDialog<DepotDialog>()->getMyTab()->setActivatedIndex(DepotDialog::kProps);
class DepotDialog : public TabbedDialog {
public:
    // The values are positions: a new page needs its place both here and among the `addItemPage`
    // calls in `init`.
    enum Tab { kEquipment, kSkills, kProps, kMaterials };

    [[nodiscard]] static DepotDialog* create() { return engine::make<DepotDialog>(); }
    bool init();
    void toNormal() override;
    /// The badges of the tabs.
    void refresh() override;

    [[nodiscard]] MyPolymerizerTab* getMyTab() const { return getTab(); }
    [[nodiscard]] DepotPropLayer* getPropLayer() const { return m_props; }

private:
    template <class Page>
    Page* addItemPage(const ImageData& icon, const std::string& titleKey);
    void clearFocus();

    void initSelectEquipItemTutoData();
    void initClickWearEquipBtnTutoData();
    void initCloseDialogdTutoData();

    std::vector<DepotPage*> m_pages;
    DepotEquipLayer* m_equipment = nullptr;
    DepotPropLayer* m_props = nullptr;
};
