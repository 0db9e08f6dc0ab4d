#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

/// Somebody on a map who can be fought, and who lets nobody pass until he is beaten.
class MapEnemy : public MapItemForHeroAction {
public:
    /// What the player has won from him; 0 until he is beaten.
    [[nodiscard]] int getStar() const { return getUnitState(); }

protected:
    static constexpr int kBeatenOpacity = 180;

    /// Asks for his army, and goes to the fight.
    void askForFight();
    /// What the fight calls him; empty for the name of his army.
    [[nodiscard]] virtual std::string getName() const { return ""; }

private:
    void preparePveFightCallback(NetResponse* reply);
};
