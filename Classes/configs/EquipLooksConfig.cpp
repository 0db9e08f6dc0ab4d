/*
 * Turns a row of the design table into a look and works out what improving and breaking a piece
 * cost or return. The row's flat lists become maps by material, and its list of qualities becomes
 * ranges by quality and ability. The cost methods read only the lists by quality id, so they give
 * 0 for a disabled look, whose lists stay empty.
 */
#include "Classes/configs/EquipLooksConfig.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SPara.h"

#include <algorithm>
#include <numeric>

void EquipLooksConfig::initFromJson(const Json::Value& row) {
    id = JsonUtil::GetWithDefault(row, SPara::kID, 0);
    group = JsonUtil::GetWithDefault(row, SPara::kGroupID, 0);
    disable = JsonUtil::GetWithDefault(row, "disable", false);
    if (disable) return;

    const int heroIndex = JsonUtil::GetWithDefault(row, SPara::kType, -1);
    // Index 1 is `hero_orc`; without the key, -1 finds no row and the look stays everybody's.
    if (GlobalType* const* hero = rowAt(GlobalType::s_heroTypeArray, heroIndex)) heroType = *hero;
    showSkin = SkinData::createFromJson(JsonUtil::member(row, "ab_s"), false);
    hideSkin = SkinData::createFromJson(JsonUtil::member(row, "ab_h"), false);
    slot = HeroItemUIType::Get(JsonUtil::GetWithDefault(row, SPara::kEquipType, std::string()));
    identifyCoin = JsonUtil::GetWithDefault(row, SPara::kIdentifiedCoin, 0);
    identifyTime = JsonUtil::GetWithDefault(row, SPara::kIdentifiedTime, 0);
    level = limitedCount(JsonUtil::GetWithDefault(row, SPara::kLv, 0));
    breakNum = JsonUtil::GetWithDefault(row, "breaknum", 0);
    noForge = JsonUtil::GetWithDefault(row, "n_forge", false);
    stoneCounts = JsonUtil::AsVector<int>(JsonUtil::member(row, "idts"));
    strengthenExps = JsonUtil::AsVector<int>(JsonUtil::member(row, "exps"));

    // Material and count in turn; "breaks" has one count for each pair.
    const std::vector<int> pairs = JsonUtil::AsVector<int>(JsonUtil::member(row, "metas"));
    const std::vector<int> breaks = JsonUtil::AsVector<int>(JsonUtil::member(row, "breaks"));
    // With metas 7, 5, 8, 3 and breaks 2, 0, forging takes five of 7 and three of 8, while
    // breaking returns two of 7 only. A last material without a count is taken as 0.
    for (std::size_t i = 0; i < pairs.size(); i += 2) {
        const int material = pairs[i];
        const int count = i + 1 < pairs.size() ? pairs[i + 1] : 0;
        // Stored before the count is checked, so breaking can return a material that forging does
        // not take.
        if (i / 2 < breaks.size() && breaks[i / 2] > 0) breakMaterials[material] = breaks[i / 2];
        if (count == 0) continue;
        materials[material] = count;
        const ClassType* type = ClassType::Get(material);
        // When several materials are basic, the last one in the row stays.
        if (type && type->isBasicMater()) basicMaterial = material;
    }

    const Json::Value& qualities = JsonUtil::member(row, SPara::kValue);
    // The list is read by quality id, so one of another length leaves all abilities empty instead
    // of giving them to the wrong quality.
    if (qualities.size() != QualityType::s_enums->size()) return;
    for (QualityType* quality : *QualityType::s_enums) {
        auto& ranges = abilities[quality];
        for (const Json::Value& range :
             JsonUtil::member(JsonUtil::element(qualities, quality->id), "abili")) {
            Ability ability;
            ability.initFromJson(range, false);
            if (ability.type) ranges.insert_or_assign(ability.type, ability);
        }
    }
}

int EquipLooksConfig::getStrengthenCost(int quality) const {
    const int* exp = rowAt(strengthenExps, quality);
    return exp ? static_cast<int>(1LL * *exp * ParamsConfig::equip_exp2coin) : 0;
}

// Adds up the stones of the qualities below this one and returns two thirds, cut down. With counts
// 3, 6, 10, quality 2 gives (3 + 6) * 2 / 3 = 6, and quality 0 gives nothing.
int EquipLooksConfig::getBreakEngStoneNum(int quality) const {
    const auto qualities = std::clamp<std::ptrdiff_t>(quality, 0, std::ssize(stoneCounts));
    const long long stones = std::accumulate(stoneCounts.begin(), stoneCounts.begin() + qualities, 0LL);
    // Multiplying first loses less: 5 stones give 3, where dividing first would give 2.
    return static_cast<int>(stones * 2 / 3);
}
