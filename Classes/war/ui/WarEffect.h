#pragma once

#include "Classes/utils/Entity.h"

class RenderUnit;
class WarEffectManager;

/// Something that is seen for a while in a battle. Its manager runs it, and uses it again afterwards.
class WarEffect : public Entity {
public:
    /// Effects of one id look alike and can replace each other. What they show stands in the tables of their
    /// classes.
    enum Id {
        kMango,
        kNumber,
        kSequenSprite,
        kShootThrown,
        kGoblinThrown,
        kGoblinHit,
        kWallExplode,
        kCopterThrown,
        kCopterHit,
        kEntsThrown,
        kMageThrown,
        kSoulbladeThrown,
        kMagisterThrown,
        kMedusaThrown,
        kSkullshootThrown,
        kRamsThrown,
        kSting,
        kSkyRock,
        kSwordRise,
        kIceSnow,
        kSpellHero,
        kWallHit,
        kRedBluePick,
        kUseRedBlueItem,
        kWarRoar,
        kUnitStun,
        kUnitThunderstrike,
        kCritical,
        kHeroTip,
        kDropUnitSmoke,
        kIceFly,
        kMagicFireExplode,
        kMagiIceExplode,
        kUnitAttach,
        kUnitPig,
        kUnitFrozen,
        kUnitHealing,
        kUnitSheep,
        kAirStrikes,
        kAirStrikesThrown,
        kAirStrikesHit,
        kClawAttack,
    };

    /// Whether it sits on this unit, and must end before the view goes.
    [[nodiscard]] bool isOn(const RenderUnit& view) const { return !finished && m_view == &view; }

protected:
    WarEffect(WarEffectManager& manager, Id kind) : m_effects(manager) { id = kind; }

    WarEffectManager& m_effects;
    RenderUnit* m_view = nullptr;  ///< of an effect on a unit, while it runs
};
