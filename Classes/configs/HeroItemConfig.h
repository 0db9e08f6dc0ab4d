#pragma once

#include <string>

class HeroItemUIType;
class Ability;
struct UnitBattleData;

namespace Json {
class Value;
}

/// What a hero can carry: a piece of equipment or a spell.
class HeroItemConfig {
public:
    virtual ~HeroItemConfig() = default;

    /// Reads the server's record of the item.
    virtual void fromJson(const Json::Value& json);
    [[nodiscard]] virtual int getCoin() const = 0;
    [[nodiscard]] virtual int getZeus() const = 0;
    /// Names the item's picture and texts.
    [[nodiscard]] virtual int getLookId() const = 0;

    /// The key of the item's name.
    [[nodiscard]] const std::string& getStringId() const { return m_stringId; }
    [[nodiscard]] HeroItemUIType* getUIType() const { return m_slot; }
    void setUIType(HeroItemUIType* slot) { m_slot = slot; }

    /// Adds the ability to the stats when it is one of life, mana, defence, attack, critical blows and
    /// speeds.
    static void getAbilityValue(const Ability& ability, UnitBattleData& stats);

    // Texts for the workshop, which shows what a design can do. An ability that no text exists for gives an
    // empty one.

    /// The range within which the ability of a new piece will lie.
    [[nodiscard]] static std::string getAbilityInfoMinMax(const Ability& ability);
    /// The ability at one quality, and its value at the next. `current` is null when only the next has it.
    /// The texts stay as they are when the ability has none.
    static void getAbilityInfobyQualityType(const Ability* current, const Ability& next, std::string& line,
                                            std::string& nextValue);

private:
    std::string m_stringId;
    HeroItemUIType* m_slot = nullptr;
};
