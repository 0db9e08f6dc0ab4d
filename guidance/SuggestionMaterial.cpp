/*
 * Finds a recipe for which one material is nearly complete and leads to the store for the rest.
 * check stops at the first such look and material and keeps them with the missing number; createUI
 * and show use these fields, so they need a check that returned true.
 */
#include "guidance/SuggestionMaterial.h"

#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "guidance/SuggestionDialog.h"
#include "guidance/SuggestionForge.h"

namespace {

constexpr char kDarkBrown[] = "#75,55,37#";

class SuggestionMaterialDialog : public SuggestionDialog {
public:
    /// False when one of the two has no name.
    bool init(int look, int material, int missing) {
        if (UIHelper::getItemString(look).empty() || UIHelper::getItemString(material).empty()) return false;
        if (!SuggestionDialog::init(false)) return false;
        setTitleByKey("str_suggestion_material_title");
        setRichText(UIHelper::getString(LOC_STR("str_suggestion_material_content"),
                                        kDarkBrown + itemRow(look), kDarkBrown + itemRow(material),
                                        std::to_string(missing)));
        setChoices({{"str_buy_material", {this, &SuggestionMaterialDialog::goToBuyMaterial}}});
        return true;
    }

private:
    void goToBuyMaterial() {
        toFadeOut();
        StoreDialog::show(StoreDialog::kMaterials);
    }
};

}  // namespace

bool SuggestionMaterial::check() {
    const FinanceData& bag = DataManager::SharedManager().getFinanceData();
    for (const EquipLooksConfig* look : SuggestionForge::findRecipes()) {
        if (wasShown(look->id)) continue;
        for (const auto& [material, needed] : look->materials) {
            // The bag must hold at least two thirds of the need, rounded down, but less than all
            // of it: for 10 needed, 6 to 9 pass, and 6 leaves 4 missing. The 64-bit constant keeps
            // the doubling from overflowing an int.
            const int owned = bag.getPropCount(material);
            if (!bag.haveMaterial(material) || owned < std::int64_t{2} * needed / 3 || owned >= needed)
                continue;
            m_look = look->id;
            m_material = material;
            m_missing = needed - owned;
            return true;
        }
    }
    return false;
}

SuggestionDialog* SuggestionMaterial::createUI() {
    return engine::make<SuggestionMaterialDialog>(m_look, m_material, m_missing);
}

void SuggestionMaterial::show() {
    Suggestion::show();
    // Only the advised look is marked, so the next check can move on to another recipe, though not
    // to another material of this one.
    markShown(m_look);
}
