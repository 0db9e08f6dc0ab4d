/*
 * Decides what can be done with a skill that is in no slot. Two separate questions count: whether
 * it belongs to the hero's type, which rules out a sale, and whether it is learnt, which chooses
 * between loading and learning. Loading and learning go straight to the focused item's
 * `MyItemUIEx`, while a sale is priced here first.
 */
#include "Classes/camp/ui/items/DepotSingleSkillUIBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"

#include <algorithm>

namespace {

// A hero type without an entry in `heroSpellIds` has no skills of its own, so every skill then
// counts as public.
bool isHerosOwn(const BattleItem& skill) {
    const auto& lists = BattleConfigs::sharedConfigs()->heroSpellIds;
    const auto own = lists.find(DataManager::SharedManager().getHeroData().getHeroTypeID());
    return own != lists.end() && std::ranges::count(own->second, skill.getID()) > 0;
}

}  // namespace

bool DepotSingleSkillUIBoard::init(engine::Node* outline) {
    CoveringBoard::init(outline);
    m_isShowPrice = false;
    m_load = addActionButton("load_btn", "str_load_skill", &MyItemUIEx::load);
    m_noRoom = addNoRoomNote("str_skill_load_full");
    m_sell =
        hideOnRestore(addTextButton("sell_btn", "str_sell_skill", {this, &DepotSingleSkillUIBoard::sell}));
    m_learn = addActionButton("open_btn", "str_open_the_skills", &MyItemUIEx::upgradeSkill);
    m_coin = hideOnRestore(addPicture("glod_icon", image_ui_item_101));
    m_cost = hideOnRestore(addLabel("glod_value", "", 20, Align::Left));
    return true;
}

void DepotSingleSkillUIBoard::showButtons(MyItemUIEx& action) {
    const BattleItem& skill = action.getItem();
    m_sell->setVisible(!isHerosOwn(skill));
    // Level 0 is already learnt and leads to the load button or the note, never both. At level -1
    // the skill is offered for learning if it can be.
    if (skill.getLevel() >= 0) {
        m_load->setVisible(action.loadCheck());
        m_noRoom->setVisible(!m_load->isVisible());
    } else if (DataManager::SharedManager().skillCanUpgrade(skill.getID())) {
        offerToLearn(action);
    }
}

void DepotSingleSkillUIBoard::offerToLearn(const MyItemUIEx& action) {
    const std::optional<Price> price = action.getUpgradeSkillPrice();
    if (!price) return;
    m_cost->setString(std::to_string(price->getCoin()));
    m_cost->setVisible(true);
    m_coin->setVisible(true);
    m_learn->setVisible(true);
}

void DepotSingleSkillUIBoard::sell() {
    MyItemUIEx* action = getUIEx();
    if (!action) return;
    const BattleItem& skill = action->getItem();
    // A look without a config has no price, so nothing is sold.
    if (const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(skill.getLookID()))
        action->sellSkill(Prices::ofSoldSkill(*spell, skill.getLevel()));
}
