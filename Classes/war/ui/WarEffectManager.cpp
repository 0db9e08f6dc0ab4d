/*
 * Turns events of a battle, such as hits, states of units, flying things and spells, into effects
 * on the screen. A request picks an id and a place, and ends in `start`, which takes a waiting
 * effect of that id or builds one, puts it among the active ones and hands it its arguments. Looks
 * that need more, such as a picture, an angle or a scale, are set on the effect that comes back.
 * The numbers of hits and cures go round this: they are plain child nodes that remove themselves.
 * The z-orders of the children keep sprites, skeletons, their batch and the numbers in layers.
 */
#include "Classes/war/ui/WarEffectManager.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/AirStrikesEffect.h"
#include "Classes/war/ui/MangoOddData.h"
#include "Classes/war/ui/NumberEffect.h"
#include "Classes/war/ui/RedBluePickEffect.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/SequenSpriteEffect.h"
#include "Classes/war/ui/SpineEffect.h"
#include "Classes/war/ui/ThrownEffect.h"
#include "Classes/war/ui/UnitAttachEffect.h"
#include "Classes/war/ui/UnitFrozenEffect.h"
#include "Classes/war/ui/UnitHealingEffect.h"
#include "Classes/war/ui/UnitPigEffect.h"
#include "Classes/war/ui/UnitSheepEffect.h"
#include "Classes/war/ui/UnitStunEffect.h"
#include "Classes/war/ui/UnitThunderstrikeEffect.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitEffect.h"
#include "Classes/war/UnitInfo.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "skeleton/SpineBatch.h"

namespace {

constexpr int kMaxActive = 512;
constexpr int kMaxWaiting = 128;  // of one id

// Things of one texture lie together, to be drawn in one go. The batch must come after its skeletons.
enum ZOrder { kSpritesZ = 1, kSkeletonsZ = 100, kBatchZ = 101 };

/// By `WarHelper::Restriction`.
constexpr const SequenceImageData* kHitFrames[] = {&image_sp_seq6_spark, &image_sp_seq6_blood,
                                                   &image_sp_seq6_heavyblood};

// `kind` is no picture index yet: `MangoOddData::getMangoIndex` turns it into one. An effect
// without a row here gets no burst.
constexpr struct {
    UnitEffect::Id effect;
    int kind;
} kBursts[] = {{UnitEffect::kBlocked, 2}, {UnitEffect::kImmune, 3}, {UnitEffect::kDodged, 4}};

}  // namespace

// It is looked up through the current army at each call, so callers must be ready for null and
// should not keep the pointer beyond that army.
WarEffectManager* WarEffectManager::sharedManager() {
    return WarHelper::_renderArmy ? &WarHelper::_renderArmy->getEffects() : nullptr;
}

WarEffectManager::WarEffectManager() : EntityManager(kMaxActive, kMaxWaiting) {}

bool WarEffectManager::init() {
    // Must run before the first skeleton comes, since `addSkeletonNode` hands out this batch. It
    // is made only here, which is why `clear` leaves it in place.
    m_batch = new SpineBatch(128);
    addChild(m_batch, kBatchZ);
    return true;
}

void WarEffectManager::onWarStart() {
    clearArrayByID(WarEffect::kDropUnitSmoke);
}

// The entities go first, then what else hangs on the node. That includes the damage numbers, which
// are no entities and so are unknown to the base class.
void WarEffectManager::clear() {
    EntityManager::clear();
    for (const auto& child : getChildren()) {
        if (child != m_batch) removeChild(child);
    }
}

// Effects on a unit hold a bare pointer to its view, so this has to be called while the view still
// lives.
void WarEffectManager::finishEffectsOf(const RenderUnit& view) {
    for (Entity* effect : m_active) {
        // Places in `m_active` can be null. The cast relies on active entities being a
        // `WarEffect`, as those added by `start` are. `isOn` is false for finished ones, so they
        // are not finished twice.
        if (effect && static_cast<WarEffect*>(effect)->isOn(view)) effect->finish();
    }
}

void WarEffectManager::addSpriteNode(engine::Node* sprite) {
    addChild(sprite, kSpritesZ);
}

void WarEffectManager::addSkeletonNode(Skeleton* skeleton) {
    // The skeleton is drawn through the shared batch, whose z-order is one above that of the
    // skeletons, so it comes after them.
    skeleton->setSpineBatch(m_batch);
    addChild(skeleton, kSkeletonsZ);
}

// An id must go with the same `Effect` class in each call, because a waiting effect is fetched by
// id and used as that class. The constructor runs once, but `start` of the effect runs at each
// use, so whatever differs between two uses has to be set there or by the caller afterwards.
template <class Effect, class... Arguments>
Effect* WarEffectManager::start(WarEffect::Id id, Arguments&&... arguments) {
    // Checked before anything is fetched or built, so a refused request leaves the waiting effects
    // as they are. Callers that use the result must test it for null.
    if (m_active.getCount() == m_active.getCapacity()) return nullptr;
    auto* effect = fetchEntity<Effect>(id);
    if (!effect) effect = new Effect(*this, id);
    addEntityToActive(effect);
    effect->start(std::forward<Arguments>(arguments)...);
    return effect;
}

SpineEffect* WarEffectManager::startSpine(WarEffect::Id id, engine::Point at, bool flip, float delay) {
    return start<SpineEffect>(id, SpineEffect::Cue{at, flip, delay});
}

// --- What happens to units ---

void WarEffectManager::onUnitDoAttack(const RenderUnit& view) {
    // Only this class passes the index of its blow; the others pass -1.
    const bool hasSoundPerBlow = view.getClassType() == &ClassType::witch_none;
    SoundManager::sharedManager()->playClassAttackSoundEffect(
        view.getClassType(), hasSoundPerBlow ? view.getLogicUnit()->getHitIndex() : -1);
}

void WarEffectManager::onUnitDamage(const RenderUnit& attacker, const RenderUnit& target) {
    // The result is used as the index into `kHitFrames`, so the enum and that table must keep the
    // same order. A factor of 1.5 gives `kStrong`, 2, and so the heavy blood; a factor of 0.5
    // gives `kWeak`, 0, and so the spark.
    const auto restriction =
        WarHelper::getAttackDefenceRestriction(attacker.getAttackType(), target.getDefenceType());
    startSequenEffect(RenderUnitHelper::getUnitEffectPoint(&target), target.isLeftInBattle(),
                      *kHitFrames[restriction]);
}

void WarEffectManager::onUnitCriticalHurt(const RenderUnit& view) {
    startMangoEffect(RenderUnitHelper::getUnitEffectPoint(&view), RenderUnitHelper::getCriticalIndex());
}

void WarEffectManager::onAddEffect(RenderUnit& view, int type, Entity* cause) {
    if (type == UnitEffect::kSting) {
        startStingStabEffect(RenderUnitHelper::getUnitEffectPoint(&view));
    } else if (type == UnitEffect::kEncouraged) {
        startWarroarEffect(RenderUnitHelper::getUnitCenterPoint(&view));
    } else if ((type == UnitEffect::kBurning || type == UnitEffect::kPoisoned) && cause) {
        // `UnitAttachEffect` takes the cause by reference, so burning or poison without a cause
        // shows nothing.
        startUnitAttachEffect(view, type, *cause);
    }
    // Runs whatever the branches above did. `kImmune`, for example, finds kind 3, and the index
    // made from it goes to `startMangoEffect`, which drops negative ones.
    for (const auto& [effect, kind] : kBursts) {
        if (effect != type) continue;
        startMangoEffect(RenderUnitHelper::getUnitEffectPoint(&view), MangoOddData::getMangoIndex(kind));
    }
}

// Not bound by the limit of active effects, as it never calls `start`. A value of -35 shows "-35"
// and rises by 10 in 0.7 seconds; 20 shows "+20" in another font. A critical one is red, gets no
// plus sign, and shrinks from 1.4 to its normal size instead of rising.
void WarEffectManager::startDropHpEffect(engine::Point at, int value, bool critical) {
    using namespace engine;
    constexpr float kFontSize = 30;
    constexpr float kTime = 0.7f;
    if (value == 0) return;
    const bool isCure = value > 0 && !critical;
    const FontNumType& font = critical ? FontNumType::red0 : isCure ? FontNumType::blue1 : FontNumType::blue0;
    MyNumber* number = MyNumber::create((isCure ? "+" : "") + std::to_string(value), kFontSize, &font);
    number->setPosition(at);
    // Criticals lie at 202, cures at 201 and other hits at 200. `getNumberPoints` knows numbers by
    // these z-orders.
    addChild(number, kNumbersZ + (critical ? 2 : isCure ? 1 : 0));

    if (critical) number->setScale(1.4f);
    // The two branches make different action types; the cast gives the conditional one common
    // type.
    Action* motion =
        critical ? static_cast<Action*>(make<ScaleTo>(kTime, 1.0f)) : make<MoveBy>(kTime, Point{0, 10});
    // `RemoveSelf` must come last: it takes the number off the node once the motion is over, and
    // nothing else here does so before `clear`.
    number->runAction(make<Sequence>(make<Ease>(motion, Ease::Curve::Out, 0.2f), make<RemoveSelf>()));
}

// Goes by z-order alone: sprites at 1, skeletons at 100 and the batch at 101 fall below the limit.
// Another kind of child placed at 200 or more would be counted as a number. The points are those
// of the moment, with the rise so far.
std::vector<engine::Point> WarEffectManager::getNumberPoints() const {
    std::vector<engine::Point> points;
    for (const auto& child : getChildren()) {
        if (child->getZOrder() >= kNumbersZ) points.push_back(child->getPosition());
    }
    return points;
}

// Reads the state from the logic unit, so that must be suspended before this is called. A state
// not listed here starts nothing.
void WarEffectManager::startUnitSuspendEffect(RenderUnit& view) {
    const int kind = view.getLogicUnit()->getSuspend().getCurrentSuspendState();
    if (kind == UnitSuspend::kStun) start<UnitStunEffect>(WarEffect::kUnitStun, view);
    if (kind == UnitSuspend::kFreeze) start<UnitFrozenEffect>(WarEffect::kUnitFrozen, view);
    if (kind == UnitSuspend::kPig) start<UnitPigEffect>(WarEffect::kUnitPig, view);
    if (kind == UnitSuspend::kSheep) start<UnitSheepEffect>(WarEffect::kUnitSheep, view);
    if (kind == UnitSuspend::kThunder) start<UnitThunderstrikeEffect>(WarEffect::kUnitThunderstrike, view);
}

void WarEffectManager::startUnitHealingEffect(RenderUnit& view) {
    start<UnitHealingEffect>(WarEffect::kUnitHealing, view);
}

void WarEffectManager::startUnitAttachEffect(RenderUnit& view, int type, Entity& cause) {
    start<UnitAttachEffect>(WarEffect::kUnitAttach, view, type, cause);
}

void WarEffectManager::startIceFlyUnitEffect(const RenderUnit& view, float scale) {
    SpineEffect* splinters = startSpine(WarEffect::kIceFly, view.getSkeleton()->getPosition());
    if (!splinters) return;
    splinters->getFigure()->setScale(scale);
    // Puts the splinters at the depth for things before the units of that row: row 2 gives -450.
    splinters->getFigure()->setZOrder(WarHelper::getDepth(view.getUnitInfo()->getRow(), true));
}

// --- What flies and lies in the battle ---

void WarEffectManager::startThrownEfect(Thrown& thrown, int spellId) {
    // Some thrown things may have no id, and then nothing is started.
    if (const auto id = ThrownEffect::getId(thrown, spellId)) start<ThrownEffect>(*id, thrown);
}

void WarEffectManager::startRedBluePickEffect(RedBluePickItem& item) {
    start<RedBluePickEffect>(WarEffect::kRedBluePick, item);
}

// --- Spells ---

void WarEffectManager::startSpellEffect(engine::Point at) {
    startSpine(WarEffect::kSpellHero, at);
}

void WarEffectManager::startSkyRockEffect(engine::Point at, bool flip, int look, float delay) {
    if (SpineEffect* rock = startSpine(WarEffect::kSkyRock, at, flip, delay)) rock->setAttachmentIndex(look);
}

void WarEffectManager::startTripleSkyRockEffect(const std::vector<engine::Point>& points, bool flip,
                                                int look) {
    // Starts one rock for each point, however many there are, half a second apart: three points
    // give delays of 0, 0.5 and 1. The points are converted here, mirroring included, but `flip`
    // is passed on as it is.
    for (std::size_t i = 0; i < points.size(); ++i)
        startSkyRockEffect(WarHelper::battleToScreen(points[i]), flip, look, 0.5f * static_cast<float>(i));
}

void WarEffectManager::startAirStrikesEffect(bool fromLeft) {
    start<AirStrikesEffect>(WarEffect::kAirStrikes, fromLeft);
}

void WarEffectManager::startClawAttackEffect(engine::Point at, bool flip) {
    startSpine(WarEffect::kClawAttack, at, flip);
}

void WarEffectManager::startSwordRiseEffect(engine::Point at, float delay) {
    startSingleSpineEffect(WarEffect::kSwordRise, at, delay);
}

void WarEffectManager::startIceSnowEffect(engine::Point at, float delay) {
    startSingleSpineEffect(WarEffect::kIceSnow, at, delay);
}

void WarEffectManager::startMagicFireExplode(engine::Point at, float delay) {
    startSingleSpineEffect(WarEffect::kMagicFireExplode, at, delay);
}

void WarEffectManager::startWarroarEffect(engine::Point at) {
    startSpine(WarEffect::kWarRoar, at);
}

// --- At a point ---

void WarEffectManager::startSingleSpineEffect(WarEffect::Id id, engine::Point at, float delay) {
    // The result is dropped, so with no room left the request just shows nothing.
    startSpine(id, at, false, delay);
}

void WarEffectManager::startSequenEffect(engine::Point at, bool flip, const SequenceImageData& frames,
                                         Entity* target) {
    start<SequenSpriteEffect>(WarEffect::kSequenSprite, at, flip, frames, target);
}

void WarEffectManager::startMangoEffect(engine::Point at, int index) {
    // Left before `startSpine`, so that no place among the active effects is taken for nothing.
    if (index < 0) return;
    if (SpineEffect* burst = startSpine(WarEffect::kMango, at)) burst->getFigure().setAttachment(1, index);
}

void WarEffectManager::startNumberEffect(engine::Point at, float value) {
    // The cast cuts off the fraction: 12.9 shows as 12.
    start<NumberEffect>(WarEffect::kNumber, at, static_cast<int>(value));
}

void WarEffectManager::startStingStabEffect(engine::Point at) {
    if (SpineEffect* stab = startSpine(WarEffect::kSting, at))
        stab->getFigure()->setRotation(randomFloat(-60, 60));
}

void WarEffectManager::startCritcalEffect(engine::Point at, bool flip) {
    startSpine(WarEffect::kCritical, at, flip);
}

void WarEffectManager::startWallHitEffect(engine::Point at, bool flip) {
    SpineEffect* chips = startSpine(WarEffect::kWallHit, at, flip);
    // Bones 1 to 3 each draw their own picture. The loop's condition also covers the case that no
    // effect was started.
    for (std::size_t bone = 1; chips && bone <= 3; ++bone)
        chips->getFigure().setAttachment(bone, randomIndex(5));
}

void WarEffectManager::startDropSmokeEffect(engine::Point at) {
    startSpine(WarEffect::kDropUnitSmoke, at);
}

void WarEffectManager::startHeroTipEffect(engine::Point at, int picture) {
    if (SpineEffect* tip = startSpine(WarEffect::kHeroTip, at, true))
        tip->getFigure().setAttachment(2, picture);
}

void WarEffectManager::startRedBlueImpactEffect(engine::Point at, int type) {
    // Types 2 and 4 show picture 0; any other type shows picture 1.
    const bool isBlue = type == 2 || type == 4;
    SpineEffect* burst = startSpine(WarEffect::kUseRedBlueItem, at);
    if (burst) burst->getFigure().setAttachment(3, isBlue ? 0 : 1);
}
