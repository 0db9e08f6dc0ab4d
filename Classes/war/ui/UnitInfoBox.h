#pragma once

#include "Classes/war/ui/WarInfoBox.h"

class HeroInfo;
class QualityType;
class Unit;

/// A unit's name and values, with what its army's technologies and totems add in green.
class UnitInfoBox : public WarInfoBox {
public:
    /// Nothing for null. Without a parent it goes to the scene.
    static void show(const Unit* unit, engine::Node* parent);
    /// False for a unit whose class has no values at its level.
    bool init(const Unit& unit);

    /// Writes the quality's name and colour to those that are not null; nothing for an unknown quality.
    static void setEquipQualityInfo(const QualityType* quality, std::string* text, engine::Color3B* color);

private:
    // From the bottom up: each raises `y`.
    void addValues(const Unit& unit, float& y);
    void addNameVal(const std::string& name, int value, int bonus, float& y);
    void addEquipment(const HeroInfo& hero, float& y);
    void addTitle(const Unit& unit, float& y);
};
