/*
 * Fills a piece of equipment from the server's record or from a replay, and writes the form that
 * replays keep. Coin, experience and ultimate level are not written there, so reading a replay
 * leaves those fields as they were. Writer and reader share the tags and the scale of hundredths,
 * so a change to one needs the same change in the other.
 */
#include "Classes/configs/EquipConfig.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/JsonUtil.h"

#include <algorithm>

namespace {

// The replay record is its own length, then pairs of tag and value; the number of abilities is followed by a
// pair of type and amount for each.
enum Tag { kQuality = 2, kSlot = 3, kOpenLevel = 4, kLook = 5, kAbilities = 6 };

/// Hundredths, cut towards zero. Other players' games compute the same, so the odd 0.1 must stay.
int toHundredths(float value) {
    // 1.5 gives 150.1 and is stored as 150, but -0.05 gives -4.9 and is stored as -4.
    const double hundredths = static_cast<double>(value * 100) + 0.1;
    // Casting a double that no int can hold is undefined, so the bounds come before the cast.
    const int stored = static_cast<int>(std::clamp(hundredths, -2e9, 2e9));
    return stored == -1 ? -2 : stored;  // -1 ends the list of equipment in a hero's record
}

}  // namespace

void EquipConfig::fromJson(const Json::Value& json) {
    m_lookId = JsonUtil::GetWithDefault(json, SPara::kID, 0);
    m_coin = JsonUtil::GetWithDefault(json, SPara::kCoin, 0);
    m_openLevel = countOf(json, SPara::kLv);
    m_quality = QualityType::Get(JsonUtil::GetWithDefault(json, SPara::kQualityType, 0));
    m_slot = HeroItemUIType::Get(JsonUtil::GetWithDefault(json, SPara::kHeroItemUIType, 0));
    m_exp = experienceOf(json, m_exp);
    m_ultimateLevel = JsonUtil::GetWithDefault(json, "ulv", m_ultimateLevel);

    const Json::Value& abilities = JsonUtil::member(json, SPara::kValue);
    // The abilities have to be read last, since a record without them leaves here.
    if (!abilities.isObject()) return;
    for (auto ability = abilities.begin(); ability != abilities.end(); ++ability) {
        AbilityType* const type = AbilityType::Get(ability.name());
        if (type) m_abilities.emplace_back(type, static_cast<float>(JsonUtil::asDouble(*ability)));
    }
}

int EquipConfig::writeToReplay(std::vector<int>& stream) const {
    // An index stays valid through the inserts below, which may move the vector's storage.
    const std::size_t start = stream.size();
    // The leading 0 keeps the place of the length, which counts itself: with two abilities it
    // becomes 11 + 4 = 15.
    stream.insert(stream.end(),
                  {0, kQuality, m_quality ? m_quality->id : 0, kSlot, m_slot ? m_slot->id : 0, kOpenLevel,
                   m_openLevel, kLook, m_lookId, kAbilities, static_cast<int>(m_abilities.size())});
    for (const Ability& ability : m_abilities) {
        stream.insert(stream.end(), {ability.type->id, toHundredths(ability.value)});
    }
    return stream[start] = static_cast<int>(stream.size() - start);
}

int EquipConfig::readfromReplay(const std::vector<int>& stream, unsigned start) {
    if (start >= stream.size()) return 0;
    // At least 1, so that a caller who adds the result to `start` moves on even when the record
    // claims 0 or less.
    const std::size_t length = std::clamp<std::size_t>(std::max(stream[start], 1), 1, stream.size() - start);
    const std::size_t end = start + length;
    for (std::size_t i = start + 1; i + 1 < end; i += 2) {
        const int value = stream[i + 1];
        switch (stream[i]) {
            case kQuality:
                m_quality = QualityType::Get(value);
                break;
            case kSlot:
                m_slot = HeroItemUIType::Get(value);
                break;
            case kOpenLevel:
                m_openLevel = value;
                break;
            case kLook:
                m_lookId = value;
                break;
            case kAbilities:
                m_abilities.clear();
                // With 15 numbers from index 0 and two abilities, the tag is at 9 and the pairs
                // begin at 11 and 13; `i` ends on 13 and the outer loop steps past the record. A
                // count that is too high stops at `end`.
                for (int rest = value; rest > 0 && i + 3 < end; --rest) {
                    i += 2;
                    AbilityType* const type = AbilityType::Get(stream[i]);
                    if (type) m_abilities.emplace_back(type, static_cast<float>(stream[i + 1]) / 100);
                }
                break;
            default:
                break;
        }
    }
    return static_cast<int>(length);
}
