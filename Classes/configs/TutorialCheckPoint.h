/*
 * Names the stages of the tutorial as static objects of one type, from `null_check` to `end`, so
 * that code can refer to a stage by its address.
 */
#pragma once

#include "Classes/configs/BetterEnum.h"

/// Checkpoints of the tutorial, in its order; it is done from `end` on.
class TutorialCheckPoint : public BetterEnum<TutorialCheckPoint> {
public:
    using BetterEnum::BetterEnum;
    // These are declarations only: a new checkpoint also needs a definition, and its place in this
    // list does not give it a value.
    static TutorialCheckPoint null_check, hero_choose, story_start_before_war, story_end_before_war, embattle,
        war_begin_talking, drag_hero, war_start, use_skill_1, war_final_talking, recruit_soldiers,
        recruit_boost, recharge_tuto, formation_tuto, claim1To2, forge_equip, wear_equip, claim2To3,
        armament_research, armament_research_boost, recruit_new_soldiers, recruit_new_soldiers_boost,
        war_new_soldiers, claim3To4, buy_weapon, wear_weapon, enter_map, claim_map_task, upgrade_research,
        upgrade_research_boost, upgrade_soldier, upgrade_soldier_boost, infuse, strengthen, pvp, set_defence,
        set_totem, league, mystery, end;
};
