/*
 * Fills the result screen after an attack on the world boss with the damage, the coins, the losses
 * and a tip. init loads the layout first, since the other steps look up widgets by name. The title
 * and the victory sound are the same for every result.
 */
#include "Classes/war/ui/WarResultDialogWorldBoss.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/SoundManager.h"

bool WarResultDialogWorldBoss::init(const WarResultData* result) {
    if (!WarCommonResultDialog::init("ui_warResult_worldboss.json", result)) return false;
    setBackground("title", image_war_result_title_worldboss);
    addTitleText("str_war_world_boss");
    addDamage();
    addReward();
    if (!m_result.loss.empty()) addLosses(LOC_STR("str_loss"), "supply");
    addTip();

    SoundManager::sharedManager()->playSoundEffect(sound_vic);
    toastOverCoin();
    return true;
}

void WarResultDialogWorldBoss::addDamage() {
    addHeading("boss_damage_board", LOC_STR("str_war_contribution"), 24);
    addWell("boss_damage_item");
    setWarRrewards("boss_damage_icon", image_boss_damage_icon, "boss_damage_value", m_result.hurt);
}

void WarResultDialogWorldBoss::addReward() {
    addHeading("war_reward_board", LOC_STR("str_war_reward_label"), 24);
    // Coins are shown only if they are the first reward; otherwise the heading stands alone. The
    // test for emptiness has to come first, because front() needs an element.
    if (m_result.rewards.empty() || m_result.rewards.front().getType() != ClassType::coin.id) return;
    addWell("war_reward_item");
    setWarRrewards("war_reward_icon", image_ui_item_101, "war_reward_value",
                   m_result.rewards.front().getCount());
}

void WarResultDialogWorldBoss::addTip() {
    // Without a tip its well is left out too.
    if (m_result.tip.empty()) return;
    addWell("tips");
    addText("tip_text", m_result.tip, 20, Align::Center)->setColor(Colors::kCaption);
}
