/*
 * Reminds the player of the gift packs in his bag and opens the bag at them. check passes while
 * there are some and the advice has not been shown; createUI counts them afresh, and show marks
 * the advice as a whole, not single packs.
 */
#include "guidance/SuggestionGift.h"

#include "Classes/camp/ui/items/DepotDialog.h"
#include "Classes/camp/ui/items/DepotPropLayer.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/ui/controls/MyPolymerizerTab.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "guidance/SuggestionDialog.h"

namespace {

class SuggestionGiftDialog : public SuggestionDialog {
public:
    bool init(int count) {
        if (!SuggestionDialog::init(false)) return false;
        setTitleByKey("str_suggestion_gift_title");
        setText(HString::format(LOC_STR("str_suggestion_gift_content"), count), 20);
        setChoices({{"str_go_check", {this, &SuggestionGiftDialog::goCheck}}});
        return true;
    }

private:
    void goCheck() {
        toFadeOut();
        const DepotDialog* bag = openDialog<DepotDialog>();
        // If the bag did not open, the advice just closes.
        if (!bag) return;
        bag->getMyTab()->setActivatedIndex(DepotDialog::kProps);
        bag->getPropLayer()->getPropGroup()->setActiveUIByType(DepotPropUIGroup::kGifts);
    }
};

std::shared_ptr<BattleItems> gifts() {
    return DataManager::SharedManager().getFinanceData().getAllGifts();
}

}  // namespace

bool SuggestionGift::check() {
    return !wasShown() && !gifts()->empty();
}

SuggestionDialog* SuggestionGift::createUI() {
    std::int64_t count = 0;
    // The named pointer keeps the list alive through the loop; a temporary inside the range
    // expression could be gone before the first pass. Counts are added, not entries: packs of 3
    // and 5 give 8.
    for (const auto packs = gifts(); const auto& pack : *packs)
        count += pack->getCount();
    return engine::make<SuggestionGiftDialog>(toInt(count));
}

void SuggestionGift::show() {
    Suggestion::show();
    markShown();
}
