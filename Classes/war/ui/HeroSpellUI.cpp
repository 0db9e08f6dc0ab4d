/*
 * Shows one of the hero's spells, with its cooldown and a blinking hint, and casts it. `update`
 * compares what can be cast now with the frame before, and changes the hint only when that
 * differs. For a drag spell, `dragMove` stores the aim, `updateShowUnitSelection` finds and marks
 * the targets, and `execute` posts the cast to the hero. `isSpellValid` relies on the state that
 * the last `update` stored, so the button needs its frames to answer rightly.
 */
#include "Classes/war/ui/HeroSpellUI.h"

#include "assets/catalogue.h"
#include "Classes/war/Hero.h"
#include "Classes/war/SpellHelper.h"
#include "Classes/war/SpellLauncher.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"

using engine::make;

namespace {

constexpr char kLayout[] = "spellctrl_layer";
enum Depth { kIcon = 1, kHint = 1000 };
constexpr float kBlinkTime = 1;  // each way

}  // namespace

bool HeroSpellUI::init(Hero& hero, std::size_t index) {
    m_hero = &hero;
    setRootLayout(kLayout);
    put(kLayout, UIHelper::createSprite(image_ui_units_downboard_big));
    put(kLayout, UIHelper::createSprite(image_ui_commonframe_big));
    // Not a failure: `m_launcher` stays null, and the questions about the spell answer false or 0.
    if (index >= hero.getLaunchers().size()) return true;
    m_launcher = hero.getLaunchers()[index].get();
    initSpellUI();
    return true;
}

void HeroSpellUI::initSpellUI() {
    const auto* icon = put(kLayout, UIHelper::createItemIcon(m_launcher->getSpellID()), Align::Center, kIcon);
    // A passive spell shows just its icon. It gets neither cooldown nor hints, so the code that
    // uses them must not run for it.
    if (isPasstive()) return;

    m_coolDown.emplace(getRootWidget(), icon->getContentSize().width, image_ui_commonframe_big.w);
    if (isDragUI())
        addPicture("arrow_layer", image_ui_dragskilltop);
    else
        m_click.emplace(getRootWidget());
    m_readyHint = addHint(image_ui_spell_ready);
    m_mpShortHint = addHint(image_ui_spell_mpshort);
    // Stored before the first frame, since `update` reacts only to a change. The call below also
    // hides the hint that does not apply.
    m_isCastable = isSpellValidInternal();
    m_isMpShort = isSpellMpShort();
    updateSkillSprite();
}

engine::Sprite* HeroSpellUI::addHint(const ImageData& image) {
    return put(kLayout, UIHelper::createSprite(image), Align::Center, kHint);
}

// --- The spell ---

bool HeroSpellUI::isTapUI() const {
    return m_launcher && m_launcher->isTap();
}

bool HeroSpellUI::isDragUI() const {
    return m_launcher && m_launcher->isDrag();
}

bool HeroSpellUI::isPasstive() const {
    return m_launcher && m_launcher->isPassive();
}

float HeroSpellUI::getSpellRange() const {
    return isDragUI() ? m_launcher->getSpellRange() : 0;
}

// False for an empty button and for a passive spell, before the hero is asked at all.
bool HeroSpellUI::isSpellValidInternal() const {
    return m_launcher && !isPasstive() && UnitHelper::canHeroLaunchSpell(m_hero, m_launcher);
}

bool HeroSpellUI::isSpellMpShort() const {
    // Mana equal to the cost is enough: with a cost of 30, 29.5 is short and 30 is not.
    return m_launcher && !isPasstive() &&
           m_hero->getCurrentData().mp < static_cast<float>(m_launcher->getCostMp());
}

// --- Its looks ---

void HeroSpellUI::update(float dt) {
    // Empty for a button without a spell and for a passive one, so the launcher and the hints are
    // there below.
    if (!m_coolDown) return;
    m_coolDown->setPercent(m_launcher->getPercent());
    m_coolDown->update(dt);
    if (m_click) m_click->update(dt);

    const bool isCastable = isSpellValidInternal();
    const bool isMpShort = isSpellMpShort();
    const bool hasChanged = isCastable != m_isCastable || isMpShort != m_isMpShort;
    m_isCastable = isCastable;
    m_isMpShort = isMpShort;
    // Restarting the hint in each frame would put its opacity back to 0 every time, and it would
    // never be seen.
    if (hasChanged) updateSkillSprite();
}

void HeroSpellUI::updateSkillSprite() {
    // Both hints go first, so that one at most is left. A spell that cannot be cast shows none,
    // even when mana is short too.
    removeSpellHint();
    if (!m_isCastable) return;
    engine::Sprite* hint = m_isMpShort ? m_mpShortHint : m_readyHint;
    hint->setVisible(true);
    hint->setOpacity(0);
    // Starts from clear; one blink takes 2 s, in and out.
    hint->runAction(make<engine::Forever>(
        make<engine::Sequence>(make<engine::FadeIn>(kBlinkTime), make<engine::FadeOut>(kBlinkTime))));
}

void HeroSpellUI::removeSpellHint() {
    for (engine::Sprite* hint : {m_readyHint, m_mpShortHint}) {
        hint->stopAllActions();
        hint->setVisible(false);
    }
}

// --- Casting ---

void HeroSpellUI::dragMove(engine::Point point) {
    if (!isDragUI()) return;
    // Kept in the battle's measure, so that the targets can be sought again later without the
    // finger's point.
    m_aim = {WarHelper::screenXToBattleEngineX(point.x), WarHelper::screenYToBattleEngineY(point.y)};
    updateShowUnitSelection();
}

void HeroSpellUI::updateShowUnitSelection() {
    if (!isDragUI()) return;
    // The old targets lose their mark before the list is replaced; one who has left the range
    // would otherwise keep it.
    showUnitBySkillCover(false);
    m_targets = SpellHelper::getSpellTargets(m_hero, m_launcher->getSpellID(), m_launcher->getSpellLevel(),
                                             m_aim.x, m_aim.y);
    showUnitBySkillCover(true);
}

void HeroSpellUI::showUnitBySkillCover(bool marked) {
    for (const Unit* target : m_targets) {
        RenderUnit* view = RenderUnitHelper::getRenderUnitFromUnit(target);
        // A target may have no view or a dead one; it is then left uncoloured, but stays in the
        // list.
        if (view && view->isAlive())
            view->setExternalColor(marked ? RenderUnitHelper::kTargeted : RenderUnitHelper::kNormal);
    }
}

void HeroSpellUI::execute() {
    // Seeks the targets once more, so that the cast is judged by where the units stand as the
    // finger lifts.
    updateShowUnitSelection();
    // Works on `m_targets`, so it must run before the exchange below empties that list.
    showUnitBySkillCover(false);
    const bool reachesAnybody = !std::exchange(m_targets, {}).empty();
    // The list stays empty for a tap spell, so only a drag spell is held to it.
    if (!isSpellValid() || (isDragUI() && !reachesAnybody)) return;

    m_hero->postLaunchSpell(m_launcher->getSpellID(), m_launcher->getSpellLevel(), m_aim.x, m_aim.y);
    if (m_click) m_click->showEffect();
    // Always there at this point: a valid spell is neither missing nor passive.
    m_coolDown->showEffect(false);
    // Takes the hint away at once, without waiting for an `update` to notice the change.
    removeSpellHint();
}
