#pragma once

#include "Classes/utils/EntityManager.h"
#include "Classes/utils/TouchAbleManager.h"
#include "Classes/war/ui/WarEffect.h"
#include "engine/stage/Node.h"

#include <vector>

class RedBluePickItem;
class SequenceImageData;
class Skeleton;
class SpineBatch;
class SpineEffect;
class Thrown;

/// The effects of one battle: starts them, runs them, and keeps the finished ones to be used again. As a node
/// it lies over the armies. Points are those of the screen; `flip` mirrors a picture.
///
/// While 512 run, no more start. The army that owns it calls `clear` before its battle goes.
class WarEffectManager : public engine::Node, public EntityManager, public TouchAbleManager {
public:
    static constexpr int kNumbersZ = 200;

    /// That of the current battle, or null.
    [[nodiscard]] static WarEffectManager* sharedManager();
    WarEffectManager();
    bool init();

    void onWarStart();
    /// Ends and forgets all effects.
    void clear();
    /// Ends those that sit on a unit.
    void finishEffectsOf(const RenderUnit& view);

    // --- For the effects: their place in the picture ---
    void addSpriteNode(engine::Node* sprite);
    void addSkeletonNode(Skeleton* skeleton);

    // --- What happens to units ---
    static void onUnitDoAttack(const RenderUnit& view);
    /// Sparks, blood or much blood, by how well the weapon suits the armour.
    void onUnitDamage(const RenderUnit& attacker, const RenderUnit& target);
    void onUnitCriticalHurt(const RenderUnit& view);
    /// `type` is one of `UnitEffect`.
    void onAddEffect(RenderUnit& view, int type, Entity* cause);
    /// The number of a hit (below 0) or a cure. It is no effect: it goes by the screen's time.
    void startDropHpEffect(engine::Point at, int value, bool critical);
    /// Where the numbers are that can be seen now.
    [[nodiscard]] std::vector<engine::Point> getNumberPoints() const;
    void startUnitSuspendEffect(RenderUnit& view);
    void startUnitHealingEffect(RenderUnit& view);
    void startUnitAttachEffect(RenderUnit& view, int type, Entity& cause);
    void startIceFlyUnitEffect(const RenderUnit& view, float scale);

    // --- What flies and lies in the battle ---
    void startThrownEfect(Thrown& thrown, int spellId);
    void startRedBluePickEffect(RedBluePickItem& item);

    // --- Spells ---
    void startSpellEffect(engine::Point at);
    void startSkyRockEffect(engine::Point at, bool flip, int look, float delay);
    /// One after the other, at points of the battle.
    void startTripleSkyRockEffect(const std::vector<engine::Point>& points, bool flip, int look);
    void startAirStrikesEffect(bool fromLeft);
    void startClawAttackEffect(engine::Point at, bool flip);
    void startSwordRiseEffect(engine::Point at, float delay);
    void startIceSnowEffect(engine::Point at, float delay);
    void startMagicFireExplode(engine::Point at, float delay);
    void startWarroarEffect(engine::Point at);

    // --- At a point ---
    /// Any look of `SpineEffect` as it stands.
    void startSingleSpineEffect(WarEffect::Id id, engine::Point at, float delay = 0);
    /// Once or, with a target, until that finishes.
    void startSequenEffect(engine::Point at, bool flip, const SequenceImageData& frames,
                           Entity* target = nullptr);
    /// A burst of `MangoOddData`; nothing for -1.
    void startMangoEffect(engine::Point at, int index);
    void startNumberEffect(engine::Point at, float value);
    void startStingStabEffect(engine::Point at);
    void startCritcalEffect(engine::Point at, bool flip);
    void startWallHitEffect(engine::Point at, bool flip);
    void startDropSmokeEffect(engine::Point at);
    void startHeroTipEffect(engine::Point at, int picture);
    /// `type` is that of the potion's row.
    void startRedBlueImpactEffect(engine::Point at, int type);

private:
    /// Null when there is no room.
    template <class Effect, class... Arguments>
    Effect* start(WarEffect::Id id, Arguments&&... arguments);
    SpineEffect* startSpine(WarEffect::Id id, engine::Point at, bool flip = false, float delay = 0);

    SpineBatch* m_batch = nullptr;
};
