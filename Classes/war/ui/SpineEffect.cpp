/*
 * Plays a skeleton's animation once, as described by the look that belongs to the effect's id. The
 * constructor builds a figure for each skeleton of the look, and every start picks one of them and
 * one animation by chance. From then on update counts down the delay, advances the figure, plays a
 * following animation if the look has one, and calls finish. The figures outlive a run, so the
 * same effect can be started again.
 */
#include "Classes/war/ui/SpineEffect.h"

#include "assets/catalogue.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "skeleton/SkeletonFactory.h"

// The looks below fill this with designated initialisers, so their fields must be named in the
// order in which they are declared here.
struct SpineEffect::Look {
    Id id;
    std::vector<const ResourceData*> skeletons;                         ///< any one of them
    std::vector<const char*> animations{SkeletonFactory::kDefaultAni};  ///< any one of them
    // Started by update once the first animation has run out; null ends the effect right there.
    const char* then = nullptr;                                         ///< an animation that follows
    float scale = 1;
    bool amongUnits = false;  ///< behind those that stand before it; else over all
    // Shows the figure during the cue's delay too; it stands still until the delay is over.
    bool waitsInSight = false;
    float impact = 0;  ///< seconds until it slows the battle down, when the left side has cast it
};

namespace {

using Look = SpineEffect::Look;
using enum WarEffect::Id;

// clang-format off
const Look MangoEffect          {.id = kMango,            .skeletons = {&spine_war_effect_manga}};
const Look CriticalEffect       {.id = kCritical,         .skeletons = {&spine_war_effect_critical}};
const Look StingSpineEffect     {.id = kSting,            .skeletons = {&spine_war_effect_stingStab}, .scale = 0.85f};
const Look GoblinHitEffect      {.id = kGoblinHit,        .skeletons = {&spine_war_effect_goblin_hit1, &spine_war_effect_goblin_hit2}};
const Look CopterHitEffect      {.id = kCopterHit,        .skeletons = {&spine_war_effect_goblin_hit1, &spine_war_effect_goblin_hit2}};
const Look IceFlyEffect         {.id = kIceFly,           .skeletons = {&spine_war_effect_iceClick}, .animations = {"click_1", "click_2"}, .amongUnits = true};
const Look DropUnitSmokeEffect  {.id = kDropUnitSmoke,    .skeletons = {&spine_war_effect_dropSmoke}, .scale = 0.75f};
const Look WallHitEffect        {.id = kWallHit,          .skeletons = {&spine_war_effect_wall}, .animations = {"fly_1", "fly_2", "fly_3"}, .amongUnits = true};
const Look WallExplodeEffect    {.id = kWallExplode,      .skeletons = {&spine_war_effect_explore1, &spine_war_effect_explore2}};
// The only look of two parts: "born" plays first, then "gone", and then the effect finishes.
const Look HeroTipEffect        {.id = kHeroTip,          .skeletons = {&spine_war_effect_herothink}, .animations = {"born"}, .then = "gone"};
const Look UseRedBlueItemEffect {.id = kUseRedBlueItem,   .skeletons = {&spine_war_effect_rbget}};
const Look SpellHeroEffect      {.id = kSpellHero,        .skeletons = {&spine_war_effect_spelllight}};
const Look WarRoarEffect        {.id = kWarRoar,          .skeletons = {&spine_war_effect_warroar}};
// The rock can be seen while its delay runs. The impact is counted from the start, not from the
// end of that delay.
const Look SkyRockEffect        {.id = kSkyRock,          .skeletons = {&spine_war_effect_skyrock}, .amongUnits = true, .waitsInSight = true, .impact = 2};
const Look ClawAttackEffect     {.id = kClawAttack,       .skeletons = {&spine_war_effect_rams_clawattack}, .impact = 2};
const Look SwordRiseEffect      {.id = kSwordRise,        .skeletons = {&spine_war_effect_sword_rise}};
const Look IceSnowEffect        {.id = kIceSnow,          .skeletons = {&spine_war_effect_snow}};
const Look AirStrikesHitEffect  {.id = kAirStrikesHit,    .skeletons = {&spine_war_effect_airstrikes_explode}, .amongUnits = true};
const Look MagicFireExplode     {.id = kMagicFireExplode, .skeletons = {&spine_war_effect_magicfire_explode}, .scale = 0.8f};
const Look MagiIceExplode       {.id = kMagiIceExplode,   .skeletons = {&spine_war_effect_magi_iceexplode}};
// clang-format on

constexpr const Look* kLooks[] = {
    &MangoEffect,          &CriticalEffect,      &StingSpineEffect,    &GoblinHitEffect,   &CopterHitEffect,
    &IceFlyEffect,         &DropUnitSmokeEffect, &WallHitEffect,       &WallExplodeEffect, &HeroTipEffect,
    &UseRedBlueItemEffect, &SpellHeroEffect,     &WarRoarEffect,       &SkyRockEffect,     &ClawAttackEffect,
    &SwordRiseEffect,      &IceSnowEffect,       &AirStrikesHitEffect, &MagicFireExplode,  &MagiIceExplode};

// Searches the table in order. An id without an entry is logged and gets the first look, so the
// caller always receives a valid reference; it may be kept, as the looks live as long as the
// program.
const Look& getLook(WarEffect::Id kind) {
    for (const Look* look : kLooks) {
        if (look->id == kind) return *look;
    }
    engine::Log::assertion("this effect is no skeleton", __FILE__, __func__, __LINE__);
    return *kLooks[0];
}

}  // namespace

SpineEffect::SpineEffect(WarEffectManager& manager, Id kind)
    : WarEffect(manager, kind), m_look(getLook(kind)) {
    for (const ResourceData* skeleton : m_look.skeletons)
        m_figures.emplace_back(*skeleton)->setScale(m_look.scale);
}

// Sets up everything that belongs to one run, as the effect may have been used before. The figure
// has to be chosen first, for the lines after it and getFigure work on that choice.
void SpineEffect::start(const Cue& cue) {
    WarEffect::start();
    m_delay = cue.delay;
    // The flip stands for a cast from the left side; for any other the count stays at 0, and
    // update posts no impact.
    m_untilImpact = cue.flip ? m_look.impact : 0;
    m_figure = &m_figures[randomIndex(m_figures.size())];

    Skeleton* skeleton = m_figure->get();
    skeleton->setPosition(cue.at);
    skeleton->setFlipX(cue.flip);
    skeleton->setVisible(m_delay <= 0 || m_look.waitsInSight);
    m_figure->play(m_look.animations[randomIndex(m_look.animations.size())]);
    // Among the units, the y of the cue decides what the figure hides and what hides it; otherwise
    // it goes to the manager's own nodes.
    if (m_look.amongUnits) {
        WarHelper::addSkeletonHS_PosY(skeleton, cue.at.y, true);
    } else {
        m_effects.addSkeletonNode(skeleton);
    }
}

// Call it after start, since it changes the figure chosen for this run. With index 2, a bone with
// a single attachment is left alone, while bones with two or more are switched. The lower bound of
// 1 keeps bones without attachments out when the index is 0.
void SpineEffect::setAttachmentIndex(int index) {
    for (Bone& bone : getFigure()->getBones()) {
        if (std::ssize(bone.getSetup().attachments) >= std::max(index, 1)) bone.setAttachIndex(index);
    }
}

void SpineEffect::update(float dt) {
    // The test for more than 0 comes first, so the message is posted once: with 2 seconds and
    // steps of 0.5 it goes out on the fourth update, and later ones skip it. It stands before the
    // delay's early return so that both run at the same time.
    if (m_untilImpact > 0 && (m_untilImpact -= dt) <= 0)
        EventUtil::postEvent(MyProtocal::Msg_HeroSpell_Impact);
    if (m_delay > 0) {
        // The update that ends the delay only shows the figure; its animation moves from the next
        // one on.
        if ((m_delay -= dt) <= 0) getFigure()->setVisible(true);
        return;
    }
    if (m_figure->update(dt)) return;
    // Without the check of what is showing, the following animation would start over each time it
    // ended and the effect would never finish.
    if (m_look.then && !m_figure->shows(m_look.then)) {
        m_figure->play(m_look.then);
    } else {
        finish();
    }
}

void SpineEffect::finish() {
    WarEffect::finish();
    // Only taken off the screen; m_figures keeps it for another run.
    getFigure()->removeFromParent();
}
