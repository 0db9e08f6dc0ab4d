/*
 * Shows awards and rules in the same kind of row, with the text in one of two labels. Which label
 * is used depends on the row's position: `fill` works out the index and compares it with where the
 * rules begin.
 */
#include "Classes/camp/ui/union/UnionPromotionList.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"

namespace {

constexpr int kTextBytes = 600;
constexpr engine::Color3B kInk{78, 60, 27};

}  // namespace

bool UnionAwardItem::init() {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_forge_showbaord);
    m_title = addText("title", "", 20, Align::Left);
    m_title->setColor(kInk);
    m_rule = addText("rule", "", 20, Align::Left);
    m_rule->setColor(kInk);
    return true;
}

// The label not in use is emptied, because a reused row may still hold a text there.
void UnionAwardItem::setData(const stReward& award, bool isRule) {
    (isRule ? m_rule : m_title)->setString(UIHelper::getLimitString(award.desc, kTextBytes));
    (isRule ? m_title : m_rule)->setString("");
    AwardLayer::showPrizes(widget("awards"), award.rew);
}

UnionPromotionList* UnionPromotionList::create(engine::Size size) {
    return engine::make<UnionPromotionList>(
        size, ListShape{.layout = UnionAwardItem::kLayout, .pitch = 1.1f, .reused = true});
}

std::size_t UnionPromotionList::findRulePos(const std::vector<stReward>& rows) {
    // Starts at 1, so a first row without prizes does not turn the whole list into rules. If only
    // row 3 of four has no prizes, the result is 3; if all have some, it is the size.
    for (std::size_t i = 1; i < rows.size(); ++i) {
        if (rows[i].rew.empty()) return i;
    }
    return rows.size();
}

void UnionPromotionList::fill(UnionAwardItem& row, const stReward& award) {
    // The index comes from the address, so `award` must be the element inside `getItems()` and not
    // a copy. For a single row `findRulePos` gives 1, and only the test for the last row makes
    // index 0 a rule.
    const auto index = static_cast<std::size_t>(&award - getItems().data());
    // The game's own rules come last, also when they stand alone.
    row.setData(award, index >= findRulePos(getItems()) || index + 1 == getItems().size());
}
