/*
 * Builds the texts for a camp technology from its level rows and localized strings. describe tells
 * what a level gives, gain what the next one adds, and both read their rows through rowOf for the
 * player's kind of hero. Recruiting speed, opened classes and the mine have wordings of their own;
 * the rest show the row's plain value. A missing row gives an empty text or null.
 */
#include "Classes/camp/ui/army/TechnologyTexts.h"

#include "assets/ImageData.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/RecrLvConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/render/ResourceDataHelper.h"

namespace {

/// The technologies that simply raise a number.
struct Raise {
    const TechType* tech;
    const char* captionKey;
    const char* sign;
};
// gain looks a technology up here by address. The sign is appended after the number, and an empty
// one adds nothing.
const Raise kRaises[] = {
    {&TechType::popu, "str_population_upper_limit", "{ui_symbol_population}"},
    {&TechType::store, "str_largest_gold_reserves", ""},
    {&TechType::wall, "str_the_walls_of_maximum_health", "{ui_war_wall}"},
    {&TechType::mine, "str_gold_output_per_hour", ""},
    {&TechType::eng_max, "str_eng_maximum", "{ui_item_106}"},
};

const TechLevelData* rowOf(const TechType& tech, int level) {
    return TechsConfig::getLevelData(&tech, level,
                                     DataManager::SharedManager().getUserAccount().getHerotype());
}

float perHour(const TechLevelData& mine) {
    // The row holds the output per second: 0.5 there makes 1800 per hour.
    return mine.sal_s * 3600;
}

std::string describeDrill(int level) {
    const TechLevelData* now = rowOf(TechType::recr, level);
    const TechLevelData* next = rowOf(TechType::recr, level + 1);
    if (!now) return "";
    // A next row alone is not enough: the player's own level also limits how far this may rise.
    // When it may, values of 10 and 15 read ": 10%=>15%", else just ": 10%".
    const bool canRise = next && level < RecrLvConfig::sharedConfigs()->getRecrLvByHeroLv(
                                             DataManager::SharedManager().getLevel());
    return LOC_STR("str_recruiting_speed") +
           (canRise ? HString::format(": %d%%=>%d%%", now->v, next->v) : HString::format(": %d%%", now->v));
}

}  // namespace

std::string TechnologyTexts::nameKey(const TechType& tech) {
    return "str_tech_" + tech.name;
}

std::string TechnologyTexts::describe(const TechType& tech, int level, bool next) {
    // Passes over `next`, because describeDrill finds out for itself whether a rise is possible.
    if (&tech == &TechType::recr) return describeDrill(level);
    if (&tech == &TechType::arms && !next) return LOC_STR("str_recruit_all");
    // The row and the caption must change together: "_desc2" goes with the next level's row,
    // "_desc1" with the present one's.
    const TechLevelData* row = rowOf(tech, next ? level + 1 : level);
    if (!row) return "";
    const std::string captions = HString::format("%s\n%s:", LOC_STR(nameKey(tech) + "_desc"),
                                                 LOC_STR(nameKey(tech) + (next ? "_desc2" : "_desc1")));
    // For this technology the value is the id of a class, so its name is shown instead of the
    // number.
    if (&tech == &TechType::arms) return captions + UIHelper::getItemName(row->v);
    if (&tech == &TechType::mine) return captions + HString::format("%d/h", static_cast<int>(perHour(*row)));
    return captions + std::to_string(row->v);
}

std::string TechnologyTexts::gain(const TechType& tech, int level) {
    const TechLevelData* now = rowOf(tech, level);
    const TechLevelData* next = rowOf(tech, level + 1);
    // A gain needs both rows, so at the last level the text is empty.
    if (!now || !next) return "";
    if (&tech == &TechType::arms) {
        const ImageData* picture = ResourceDataHelper::getUnitClassImageData(openedClass(level + 1));
        return HString::format("%s:@\n@%s{%s}", LOC_STR("str_can_recruit"), UIHelper::getItemName(next->v),
                               picture ? picture->name : "");
    }
    if (&tech == &TechType::recr)
        return HString::format("%s:%d%%=>%d%%", LOC_STR("str_recruiting_speed"), now->v, next->v);

    const int more =
        &tech == &TechType::mine ? static_cast<int>(perHour(*next) - perHour(*now)) : next->v - now->v;
    for (const Raise& raise : kRaises) {
        if (raise.tech == &tech)
            return HString::format("%s+%d%s", LOC_STR(raise.captionKey), more, raise.sign);
    }
    // Reached by a technology that has neither a wording above nor an entry in kRaises; a new one
    // shows no gain until it is added there.
    return "";
}

ClassType* TechnologyTexts::openedClass(int level) {
    const TechLevelData* row = rowOf(TechType::arms, level);
    return row ? ClassType::Get(row->v) : nullptr;
}
