#pragma once

class BonusSet;
class RedBluePickItem;
class Thrown;
class Unit;

/// Told of what happens in a battle, to show it. A battle comes out the same with and without one: its calls
/// must not change anything in the battle, and must not draw from its random generator.
class BattleListener {
public:
    virtual ~BattleListener() = default;
    virtual void onBattle_End(bool leftWins) = 0;
    virtual void onBattle_AddUnit(Unit* unit) = 0;
    virtual void onBattle_RemoveUnit(Unit* unit) = 0;
    virtual void onBattle_TotemChanged(BonusSet* totems) = 0;
    /// `spellId` is -1 for an ordinary shot.
    virtual void onBattle_AddThrown(Thrown* thrown, int spellId) = 0;
    virtual void onBattle_AddPickItem(RedBluePickItem* item) = 0;
    /// Event 1 shakes the field with the given strength.
    virtual void onBattle_RenderEvent(int event, float value) = 0;
};
