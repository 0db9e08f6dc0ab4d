/*
 * Builds the skill page from two groups that read the same hero data: the grid lists the inactive
 * skills, the outline shows the active ones by index. Each has a board of its own, one to unload a
 * placed skill and one to load, sell or learn the others. An update rereads both through the base
 * page, then decides whether the hint about the store is needed.
 */
#include "Classes/camp/ui/items/DepotSkillLayer.h"

#include "Classes/camp/ui/items/DepotSingleSkillUIBoard.h"
#include "Classes/camp/ui/items/WornOutline.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/utils/CCLocalizedString.h"

#include <algorithm>

namespace {

HeroData& hero() {
    return DataManager::SharedManager().getHeroData();
}

bool canRise(const std::shared_ptr<BattleItem>& skill) {
    return DataManager::SharedManager().skillCanUpgrade(skill->getID());
}

/// The skills in no slot. Those not learnt have a lock, which pulses when they can be.
class DepotSkillUIGroup : public DepotUIGroup {
public:
    void updateData() override {
        const HeroData::Skills& skills = hero().getInactiveSkills();
        setData(std::make_shared<BattleItems>(skills.begin(), skills.end()), false);
        const auto first = std::ranges::find_if(getItems(), canRise);
        // A refresh must not take away a focus that is already set, hence the test for a negative
        // index. If skills 0 and 1 cannot be upgraded but skill 2 can, slot 2 gets the focus.
        if (getActiveIndex() < 0 && expectsFocus() && first != getItems().end())
            setActiveUIByIndex(static_cast<int>(first - getItems().begin()));
    }

private:
    void decorate(MyItemUI& slot) override {
        const std::shared_ptr<BattleItem>& skill = slot.getDataContext();
        if (skill) slot.setLocked(skill->getLevel() < 0, canRise(skill));
    }
};

// The active list may be shorter than the row of slots: with two skills placed, index 2 gives
// null.
class SkillEditUIGroup : public WornUIGroup {
    std::shared_ptr<BattleItem> getWorn(std::size_t index) const override {
        const HeroData::Skills& skills = hero().getActiveSkills();
        return index < skills.size() ? skills[index] : nullptr;
    }
};

/// The board of a placed skill.
class DepotSkillUIBoard : public ItemDetailBoard {
public:
    bool init() {
        ItemDetailBoard::init("item_detail_noicon");
        m_isShowPrice = false;
        m_unload = addActionButton("unload_btn", "str_unload_skill", &MyItemUIEx::unload);
        return true;
    }

private:
    void showButtons(MyItemUIEx&) override { m_unload->setVisible(true); }

    RectTextButton* m_unload = nullptr;
};

class SkillOutline : public WornOutline {
public:
    bool init() {
        return WornOutline::init(engine::make<SkillEditUIGroup>(), engine::make<DepotSkillUIBoard>());
    }
};

}  // namespace

bool DepotSkillLayer::init() {
    addGrid<DepotSkillUIGroup>()->setIsSkillUI(true);
    SkillOutline* outline = addOutline(engine::make<SkillOutline>());
    outline->getEditGroup()->setIsSkillUI(true);
    // This board is built from the outline, so the outline has to exist first.
    addBoard(engine::make<DepotSingleSkillUIBoard>(outline));
    m_storeHint = addText("hint", LOC_STR("str_buy_public_skills_tips"), 24, Align::Center);
    return true;
}

void DepotSkillLayer::updateData() {
    DepotPage::updateData();
    m_storeHint->setVisible(!hero().isHavePublicSkills());
}
