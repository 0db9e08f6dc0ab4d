/*
 * Draws a projectile of the battle for as long as it flies. getId finds the look that fits its
 * thrower or spell, the constructor builds the sprite, skeleton or trail which that look asks for,
 * and start ties the effect to one projectile as its listener. While update copies place and angle
 * each frame, the hit arrives through onTargetFinish, which shows the look's splash or explosion
 * and finishes. The nodes are kept, so an effect can serve one projectile after another.
 */
#include "Classes/war/ui/ThrownEffect.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/Thrown.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/SequenSpriteEffect.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/ui/WarTrail.h"
#include "Classes/war/Unit.h"
#include "Classes/war/UnitInfo.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>
#include <cmath>
#include <numbers>

// A look is found by its thrower or by its spell, never by both: where one is set, the other keeps
// its default.
struct ThrownEffect::Look {
    Id id;
    GlobalType* thrower = nullptr;
    int spellId = -1;  ///< instead of a thrower
    // What flies; pictures point to the right
    const ImageData* picture = nullptr;
    const SequenceImageData* frames = nullptr;
    const ResourceData* skeleton = nullptr;
    bool flipped = false;  ///< for shots whose angle counts from a flight to the left
    // Needs a thrower, as the scale is taken from that unit's skeleton.
    bool scaledAsThrower = false;
    const ImageData* smoke = nullptr;
    const ImageData* fire = nullptr;
    // Its hit
    std::optional<Id> explosion{};
    // Independent of the explosion: a look may have either, both or none, and with none the
    // projectile just disappears.
    const SequenceImageData* splash = nullptr;
};

namespace {

using Look = ThrownEffect::Look;
using enum WarEffect::Id;

// clang-format off
constexpr Look ShootThrownEffect      {.id = kShootThrown,      .thrower = &GlobalType::hackbuteer, .picture = &image_shooter_hbullet, .flipped = true};
constexpr Look SkullshootThrownEffect {.id = kSkullshootThrown, .thrower = &GlobalType::skullshoot, .picture = &image_shooter_arrow};
constexpr Look EntsThrownEffect       {.id = kEntsThrown,       .thrower = &GlobalType::ents, .picture = &image_ents_stone};
constexpr Look GoblinThrownEffect     {.id = kGoblinThrown,     .thrower = &GlobalType::goblin, .picture = &image_goblin_powder, .scaledAsThrower = true, .explosion = kGoblinHit};
constexpr Look CoperThrownEffect      {.id = kCopterThrown,     .thrower = &GlobalType::copter, .picture = &image_copter_shell, .smoke = &image_particle_blacksmoke, .explosion = kCopterHit};
// No thrower is named, so this look is found by its spell number whoever has cast it.
constexpr Look AirStrikesThrownEffect {.id = kAirStrikesThrown, .spellId = 1002, .picture = &image_copter_shell, .smoke = &image_particle_blacksmoke, .explosion = kAirStrikesHit};
constexpr Look MageThrownEffect       {.id = kMageThrown,       .thrower = &GlobalType::mage, .picture = &image_mage_ball, .splash = &image_sp_seq6_magichit};
constexpr Look MagisterThrownEffect   {.id = kMagisterThrown,   .thrower = &GlobalType::hero_magister, .picture = &image_mage_ball, .splash = &image_sp_seq6_magichit};
constexpr Look MedusaThrownEffect     {.id = kMedusaThrown,     .thrower = &GlobalType::medusa, .frames = &image_fire_seq5_no, .flipped = true, .splash = &image_fire_seq9_no};
constexpr Look SoulbladeThrownEffect  {.id = kSoulbladeThrown,  .thrower = &GlobalType::hero_soulblade, .skeleton = &spine_war_effect_sword_whirlwind, .scaledAsThrower = true};
// Has nothing but a trail: without a picture, frames or a skeleton, the fire alone marks the shot.
constexpr Look RamsThrownEffect       {.id = kRamsThrown,       .thrower = &GlobalType::rams, .fire = &image_rams_fire};
// clang-format on

constexpr const Look* kLooks[] = {&ShootThrownEffect,     &SkullshootThrownEffect, &EntsThrownEffect,
                                  &GoblinThrownEffect,    &CoperThrownEffect,      &AirStrikesThrownEffect,
                                  &MageThrownEffect,      &MagisterThrownEffect,   &MedusaThrownEffect,
                                  &SoulbladeThrownEffect, &RamsThrownEffect};

}  // namespace

// A shot that comes from no spell has to be passed as -1, the default in the looks. For a spell
// the thrower is left null, so 1002 matches only the air strike, and an unlisted spell gives none
// even if its caster has a look for his ordinary shots.
std::optional<WarEffect::Id> ThrownEffect::getId(const Thrown& thrown, int spellId) {
    const GlobalType* thrower = spellId < 0 ? thrown.getThrower()->getUnitInfo()->getUnitType() : nullptr;
    for (const Look* look : kLooks) {
        if (look->thrower == thrower && look->spellId == spellId) return look->id;
    }
    return {};
}

// The kind must be listed in kLooks, as the result of the search is dereferenced at once; each id
// that getId returns is.
ThrownEffect::ThrownEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_look(**std::ranges::find(kLooks, kind, &Look::id)) {
    // The scale is asked for only where the look wants it, since a spell's look has no thrower to
    // ask about.
    const float scale = m_look.scaledAsThrower ? RenderUnitHelper::getSkeletonScale(m_look.thrower) : 1;
    if (m_look.picture || m_look.frames) {
        m_sprite = engine::make<CCSequenSprite>();
        m_sprite->setScale(scale);
        m_sprite->setChangeTime(SequenSpriteEffect::kFrameTime);
        m_sprite->setLoop(true);
    }
    if (m_look.skeleton) m_figure.emplace(*m_look.skeleton)->setScale(scale);
    // Fire goes before smoke, here and in start, so that the kind of trail and its picture agree.
    if (m_look.smoke || m_look.fire)
        m_trail = engine::make<WarTrail>(m_look.fire ? WarTrail::kFire : WarTrail::kSmoke);
}

// Defined here, where the sprite and the trail are complete types; the header only declares them.
ThrownEffect::~ThrownEffect() = default;

void ThrownEffect::start(Thrown& thrown) {
    WarEffect::start();
    // Set before anything is drawn, because showSprite and updatePosition read the projectile from
    // this member.
    m_thrown = &thrown;
    thrown.listener = this;
    if (m_sprite) showSprite();
    if (m_figure) {
        m_figure->get()->setFlipX(WarHelper::isBattleLeftSide(thrown.isLeft()));
        m_figure->play(SkeletonFactory::kDefaultAni, WarFigure::kLoop);
        m_effects.addSkeletonNode(m_figure->get());
    }
    // Comes before the trail is shown, so that the trail starts at this projectile and not where
    // the last run ended.
    updatePosition();
    if (m_trail) m_trail->show(m_effects, m_look.fire ? *m_look.fire : *m_look.smoke);
}

// Chooses picture and direction anew for each run, as one look serves both bullets and arrows of
// the hackbuteer. The look's flip and the mirrored view cancel each other out: a flipped bullet is
// drawn unflipped when the battle is mirrored.
void ThrownEffect::showSprite() {
    const bool isArcher = m_thrown->getClassType() == &ClassType::hackbuteer_arrow;
    if (m_look.frames) {
        m_sprite->setImageData(*m_look.frames);
        m_sprite->active(true);
    } else {
        ResourceDataHelper::createSpirte(isArcher ? image_shooter_arrow : *m_look.picture, m_sprite);
    }
    // The angle of an archer's arrow is only its slope, whichever way it flies.
    m_sprite->setFlipX((isArcher ? !m_thrown->isLeft() : m_look.flipped) != WarHelper::isMirrored());
    m_effects.addSpriteNode(m_sprite);
}

void ThrownEffect::update(float dt) {
    updatePosition();
    if (m_sprite) m_sprite->update(dt);
    if (m_figure) m_figure->update(dt);
}

// Places all parts from the projectile's current position. Without a sprite the trail lies right
// on it; with one it is moved to the rear end.
void ThrownEffect::updatePosition() {
    engine::Point at = WarHelper::battleToScreen({m_thrown->getX(), m_thrown->getY()});
    if (m_figure) m_figure->get()->setPosition(at);
    if (m_sprite) {
        const float angle = WarHelper::battleAngleToScreenAngle(m_thrown->getAngle());
        m_sprite->setPosition(at);
        m_sprite->setRotation(angle);
        // The smoke comes out of the shell's end.
        const float radians = angle * std::numbers::pi_v<float> / 180;
        // Half the width, backwards from the centre. With a width of 40 in an unmirrored view this
        // is -20: at angle 0 the trail is moved by (-20, 0), at angle 90 by (0, 20).
        const float back = m_sprite->getContentSize().width * (WarHelper::isMirrored() ? 0.5f : -0.5f);
        if (m_trail) at = at + engine::Point{std::cos(radians), -std::sin(radians)} * back;
    }
    if (m_trail) m_trail->setPosition(at);
}

// Called through the listener when the projectile ends its flight. The target may be null, which
// counts as not on the left. The hit has to be shown before finish, which lets go of the
// projectile and with it the position.
void ThrownEffect::onTargetFinish() {
    const Unit* target = m_thrown->getTarget();
    hitTarget(WarHelper::battleToScreen({m_thrown->getX(), m_thrown->getY()}),
              target && WarHelper::isBattleLeftSide(target->isLeft()));
    finish();
}

void ThrownEffect::hitTarget(engine::Point at, bool isTargetOnLeft) {
    if (m_look.splash) m_effects.startSequenEffect(at, isTargetOnLeft, *m_look.splash);
    if (m_look.explosion) {
        m_effects.startSingleSpineEffect(*m_look.explosion, at);
        SoundManager::sharedManager()->playSoundEffect(sound_explo1);
    }
}

void ThrownEffect::finish() {
    WarEffect::finish();
    // Cuts the tie on both sides, so the projectile no longer reports to an effect that has ended
    // and is free for another listener. It needs a projectile, so finish must follow a start, and
    // update must not run again until the next one.
    std::exchange(m_thrown, nullptr)->listener = nullptr;
    if (m_sprite) m_sprite->removeFromParent();
    if (m_figure) m_figure->get()->removeFromParent();
    if (m_trail) m_trail->removeFromParent();
}
