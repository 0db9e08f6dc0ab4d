/*
 * Looks for equipment close to its next quality and offers the player the way to finish it.
 * `check` sums up the experience in the bag, asks `needOf` about each piece and keeps the looks
 * that share the first need it finds. `createUI` hands that need and those looks to the dialog,
 * which picks its words and buttons by the need, so `check` has to run first.
 */
#include "guidance/SuggestionStrengthen.h"

#include "Classes/camp/ui/items/EquipFrogeDecompose.h"
#include "Classes/camp/ui/items/WorkshopPiece.h"
#include "Classes/camp/ui/store/StoreDialog.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "guidance/SuggestionDialog.h"

#include <optional>

namespace {

/// Later looks are advised only when they are worn.
constexpr int kLastLookInBag = 33999;

class SuggestionStrengthenDialog : public SuggestionDialog {
public:
    bool init(const std::vector<int>& looks, EquipCheckType need) {
        if (!SuggestionDialog::init(true)) return false;
        setItems(looks);
        if (need == EquipCheckType::advance) {
            setTitleByKey("str_go_to_strenfthen");
            setSubTitleByKey("str_suggestion_strengthen");
            setChoices({{"str_go_to_strenfthen", {this, &SuggestionStrengthenDialog::goToStrengthen}}});
            return true;
        }
        // Only `stonesShort` and `material` get this far. They share both buttons and differ in
        // their words and in the tab of the store.
        const bool lacksStones = need == EquipCheckType::stonesShort;
        setTitleByKey(lacksStones ? "str_suggestion_stone_title" : "str_lack_of_material");
        setSubTitleByKey(lacksStones ? "str_suggestion_stone_content" : "str_suggestion_strengthen_material");
        const StoreDialog::Tab tab = lacksStones ? StoreDialog::kProps : StoreDialog::kMaterials;
        // The tab is captured by value, as the button is pressed after `init` has returned.
        setChoices({{"str_go_to_store", [this, tab] { goToShop(tab); }},
                    {"str_to_collect", {this, &SuggestionStrengthenDialog::goToMap}}});
        return true;
    }

private:
    void goToShop(StoreDialog::Tab tab) {
        toFadeOut();
        StoreDialog::show(tab);
    }

    void goToMap() {
        toFadeOut();
        EventUtil::postEvent(MyProtocal::kGoToMap);
    }

    /// The list stays open beneath the workshop.
    void goToStrengthen() {
        if (const auto* workshop = openDialog<EquipFrogeDecompose>())
            workshop->getTab()->setActivatedIndex(EquipFrogeDecompose::kStrengthen);
    }
};

/// None for a piece that is at its best, or still far from its next quality.
std::optional<EquipCheckType> needOf(const WorkshopPiece& piece, float expInBag) {
    // Look 34000 counts when it is worn and is passed over in the bag; 33999 counts in both
    // places.
    if (!piece.canRise() || (!piece.isWorn && piece.look->id > kLastLookInBag)) return std::nullopt;
    const bool hasStones =
        DataManager::SharedManager().getPropCount(ClassType::eng_stone.id) >= piece.stonesToRise();
    if (piece.isFed()) return hasStones ? EquipCheckType::advance : EquipCheckType::stonesShort;
    // With 500 to rise and 380 gained, 120 are wanted: a bag worth 120 is enough, one worth 119 is
    // not. Without the stones such a piece gets no advice at all, since `stonesShort` is kept for
    // pieces already fed.
    const float expWanted = static_cast<float>(piece.expToRise()) - static_cast<float>(piece.exp);
    if (hasStones && expInBag >= expWanted) return EquipCheckType::material;
    return std::nullopt;
}

}  // namespace

float SuggestionStrengthen::getExp() {
    const auto stacks = DataManager::SharedManager().getFinanceData().getAllMaters();
    float exp = 0;
    for (const auto& stack : *stacks) {
        // Converted before the multiplication, so that a big stack cannot overflow an integer
        // product.
        exp += static_cast<float>(MaterConfig::sharedConfigs()->getExp(stack->getID())) *
               static_cast<float>(stack->getCount());
    }
    return exp;
}

bool SuggestionStrengthen::check() {
    const float expInBag = getExp();
    m_advised.clear();
    for (const WorkshopPiece& piece : piecesToStrengthen()) {
        const std::optional<EquipCheckType> need = needOf(piece, expInBag);
        if (!need) continue;
        // An empty list marks the first need, because the piece that sets it is added on the next
        // line. Needs of material, stonesShort, material give `material` with the first and third
        // piece.
        if (m_advised.empty()) m_chosen = *need;
        if (need == m_chosen) m_advised.push_back(piece.look->id);
    }
    return !m_advised.empty();
}

SuggestionDialog* SuggestionStrengthen::createUI() {
    return engine::make<SuggestionStrengthenDialog>(m_advised, m_chosen);
}
