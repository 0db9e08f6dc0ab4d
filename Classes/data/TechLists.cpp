/*
 * Supplies two ordered lists: the camp's is built on first use and kept in a static until `reset`,
 * the laboratory's is fixed.
 */
#include "Classes/data/TechLists.h"

#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"

const std::vector<TechType*>& TechLists::user_tech_list(int playerLevel) {
    std::vector<TechType*>& open = s_userTechs;
    if (!open.empty()) return open;
    open = {&TechType::arms};
    std::vector<TechType*> closed;
    // Whichever of these two the level has reached follows arms directly. With only recr reached,
    // the order is arms, recr, store, mine, popu, wall, eng_max.
    for (TechType* tech : {&TechType::eng_max, &TechType::recr})
        (playerLevel >= TechsConfig::getStudyNeedLv(tech, 1, 0) ? open : closed).push_back(tech);
    open.insert(open.end(), {&TechType::store, &TechType::mine, &TechType::popu, &TechType::wall});
    open.insert(open.end(), closed.begin(), closed.end());
    return open;
}

const std::vector<ArmTechType*>& TechLists::war_tech_list() {
    static const std::vector<ArmTechType*> list{
        &ArmTechType::life_value, &ArmTechType::at_normal, &ArmTechType::at_sting, &ArmTechType::at_magic,
        &ArmTechType::dt_none,    &ArmTechType::dt_light,  &ArmTechType::dt_heavy};
    return list;
}
