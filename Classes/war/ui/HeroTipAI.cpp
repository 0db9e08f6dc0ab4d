/*
 * Each kind of tip has an optional countdown in `m_waits`: empty while the tip did not hold at its
 * last check, a number of seconds once it has been shown. `updateTipAI` tests the empty kinds on
 * each call and counts the others down. Both ways lead through `checkAndShowHeroTip`, which
 * empties the countdown, tests the condition and, if it holds, starts the bubble and draws a new
 * wait.
 */
#include "Classes/war/ui/HeroTipAI.h"

#include "Classes/utils/MathUtils.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderHero.h"
#include "Classes/war/ui/WarEffectManager.h"
#include "Classes/war/UnitHelper.h"

namespace {

constexpr HeroTipAI::TipType kTypes[] = {HeroTipAI::kHpPotion, HeroTipAI::kMpPotion, HeroTipAI::kSpell};
constexpr float kLowHp = 0.5f;
constexpr float kLowMp = 0.7f;

}  // namespace

void HeroTipAI::updateTipAI(float dt) {
    const Hero& hero = *m_view.getLogicHero();
    if (hero.isSpellHosting() || !hero.isInBattle()) return;
    for (const TipType type : kTypes) {
        if (!m_waits[type]) checkAndShowHeroTip(type);
    }
    // The return allows one repeated tip per call. Kinds later in the list are then not counted
    // down by this `dt`, so their wait grows a little.
    for (const TipType type : kTypes) {
        if (m_waits[type] && (*m_waits[type] -= dt) <= 0 && checkAndShowHeroTip(type)) return;
    }
}

bool HeroTipAI::checkTipTypeValid(TipType type) const {
    Hero& hero = *m_view.getLogicHero();
    if (type == kSpell) {
        return std::any_of(hero.getLaunchers().begin(), hero.getLaunchers().end(), [&](const auto& spell) {
            return UnitHelper::canHeroLaunchSpellByMP(&hero, spell.get());
        });
    }
    const UnitBattleData& now = hero.getCurrentData();
    const UnitBattleData& full = hero.getMaxData();
    // The limits are strict: with 200 hit points at most, 99 is low and 100 is not.
    const bool isLow = type == kHpPotion ? now.hp < kLowHp * full.hp : now.mp < kLowMp * full.mp;
    return isLow && hero.getItem(type == kHpPotion).getState() == HeroRedBlueItem::kReady;
}

bool HeroTipAI::checkAndShowHeroTip(TipType type) {
    // Emptied before the test, so that a tip that no longer holds is tested on each update again
    // and comes back without a wait.
    m_waits[type].reset();
    if (!checkTipTypeValid(type)) return false;
    showHeroTipWarEffect(type);
    return true;
}

void HeroTipAI::showHeroTipWarEffect(TipType type) {
    const Skeleton& figure = *m_view.getSkeleton();
    const engine::Point behindHead = figure.getTopPoint() - engine::Point{0.1f * figure.getSize().width, 0};
    m_view.getRenderArmy()->getEffects().startHeroTipEffect(behindHead, type);
    reComputeHeroTipState(type);
}

void HeroTipAI::reComputeHeroTipState(TipType type) {
    m_waits[type] = type == kSpell ? randomFloat(6, 8) : randomFloat(4, 6);
}
