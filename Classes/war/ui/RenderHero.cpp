/*
 * Turns a hero's casts into animations, sounds and effects on the field. `displaySpell` notes the
 * id of the spell, and the cast, the sound and the field effects go by it, as do the waiting and
 * finishing animations later. `update` watches the state of the logic hero for those later steps,
 * and also runs the tips and the delayed claws. `displaySpellFinish` sets the id back to 0, which
 * has no row in the tables.
 */
#include "Classes/war/ui/RenderHero.h"

#include "Classes/configs/GlobalType.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/HeroTipAI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/ui/WarHelper.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

namespace {

constexpr int kAirStrike = 1002;
constexpr int kClaws = 1102;
constexpr int kSwordRise = 1501;
constexpr int kSnowfall = 1702;
constexpr float kClawsDelay = 0.9f;

struct SpellAnimations {
    int spellId;
    const char* cast;
    const char* wait = nullptr;  ///< loops from the end of the cast until the spell is finished
    const char* finish = nullptr;
};

constexpr SpellAnimations kSpellAnimations[] = {
    {1101, "dash"},
    {1500, "firesmash"},
    {1502, "sword_whirlwind_go", "sword_whirlwind_wait", "sword_whirlwind_back"},
    {1600, "shout_1"},
    {1601, "greathammer"},
};

/// One rock falls on each point that the spell is aimed at.
constexpr struct {
    int spellId;
    int look;
} kSkyRocks[] = {{1000, 0}, {1021, 1}, {1022, 2}, {1023, 0}, {1024, 1}, {1025, 2}};

// A spell without a row gets the common cast and null for the other two, so nothing special is
// played while it lasts or when it ends.
SpellAnimations getAnimations(int spellId) {
    for (const SpellAnimations& row : kSpellAnimations) {
        if (row.spellId == spellId) return row;
    }
    return {spellId, SkeletonFactory::kSpell1Ani};
}

Skeleton* createSkeleton(const Hero& hero, SpineBatch* batch) {
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    Skeleton* skeleton = dresser.createHeroSkeleton(
        hero.getClassType(), WarHelper::isBattleLeftSide(hero.isLeft()), hero.getActiveEquipsID(), batch);
    // The factory may give no skeleton; then there is nothing to raise a banner on, and null is
    // passed on to the view.
    if (skeleton) dresser.raiseBanner(*skeleton);
    return skeleton;
}

}  // namespace

RenderHero::RenderHero(RenderArmy& army, Hero& hero)
    : RenderUnit(army, hero, createSkeleton(hero, army.getSpineBatch())), m_hero(hero) {
    if (!army.isWarReplay() && hero.isLeft()) m_tips = std::make_unique<HeroTipAI>(*this);
}

RenderHero::~RenderHero() = default;

void RenderHero::displaySpell() {
    // Needs a launcher, so this may only be called during a cast. The id is stored first because
    // `showSpellInWarEffect` picks the effects by it.
    m_spellId = m_hero.getCurrentLauncher()->getSpellID();
    // A hero may have learnt what is another's own spell.
    const char* cast = getAnimations(m_spellId).cast;
    m_figure.play(m_figure.has(cast) ? cast : SkeletonFactory::kSpell1Ani);
    showSpellInWarEffect();
    if (isLeftLogic()) EventUtil::postEvent(MyProtocal::Msg_HeroSpell_Launch);
    getRenderArmy()->getEffects().startSpellEffect(m_figure->getPosition());
    if (getUnitType() == &GlobalType::witch) {
        SoundManager::sharedManager()->playUnitSpellEffect(getUnitType());
    } else {
        SoundManager::sharedManager()->playSpellEffect(m_spellId);
    }
}

void RenderHero::displaySpellFinish() {
    if (const char* finish = getAnimations(m_spellId).finish) m_figure.play(finish);
    // The hero may stay in the finished state for several frames, and `update` calls this in each
    // of them. With the id at 0 no finishing animation is found, so it isn't started over.
    m_spellId = 0;
}

void RenderHero::update(float dt) {
    RenderUnit::update(dt);
    if (m_tips && getRenderArmy()->getPhase() == RenderArmy::kFighting) m_tips->updateTipAI(dt);

    if (m_hero.getState() == Unit::kSpellFinished) {
        displaySpellFinish();  // the battle tells nobody of this state
    } else if (m_hero.getState() == Unit::kSpell && !m_figure.isPlaying()) {
        // The cast has run out but the spell goes on. Of the spells in the table, 1502 alone has a
        // loop for this.
        if (const char* wait = getAnimations(m_spellId).wait) m_figure.play(wait, WarFigure::kLoop);
    }
    // `dt` already contains the speed of the army: at speed 2 the 0.9 s pass in 0.45 s. An empty
    // delay is not counted down.
    if (m_clawsDelay && (*m_clawsDelay -= dt) <= 0) showClaws();
}

void RenderHero::showSpellInWarEffect() {
    WarEffectManager& effects = getRenderArmy()->getEffects();
    const SpellLauncher& spell = *m_hero.getCurrentLauncher();
    const std::vector<SpellPoint>& points = spell.getPoints();  // none when the last enemy has just died
    const float timing = spell.getConfig().getTiming();

    for (const auto& rock : kSkyRocks) {
        // The points are handed on even when there are none. The sword below needs a check of its
        // own, since `front()` of an empty vector is undefined.
        if (rock.spellId == m_spellId) effects.startTripleSkyRockEffect(points, isLeftInBattle(), rock.look);
    }
    if (m_spellId == kAirStrike) {
        effects.startAirStrikesEffect(isLeftInBattle());
    } else if (m_spellId == kClaws) {
        // The claws wait for the cast to get under way; `update` counts the delay down and then
        // calls `showClaws`.
        m_clawsDelay = kClawsDelay;
    } else if (m_spellId == kSwordRise && !points.empty()) {
        effects.startSwordRiseEffect(WarHelper::battleToScreen(points.front()), timing);
    } else if (m_spellId == kSnowfall) {
        effects.startIceSnowEffect({static_cast<float>(WarHelper::kScreenWidth) / 2, 0}, timing);
    }
}

void RenderHero::showClaws() {
    // Emptied so that the claws come once per cast. They go to a fixed place on the field, so
    // nothing is asked of the launcher, which may have moved on during the delay.
    m_clawsDelay.reset();
    getRenderArmy()->getEffects().startClawAttackEffect(WarHelper::battleToScreen({4, 2}), false);
}
