/*
 * Builds the panel of the player's hero and turns the way of one finger into a potion drunk or a
 * spell cast. `touchBegin` picks one button at most, `touchMove` aims it or lets go of it, and
 * `touchEnd` uses what is still picked. Ending and cancelling both go through `deselect`, which
 * also takes the marks off the army. Bars and buttons get frames only in the normal state, the
 * head also during the fades.
 */
#include "Classes/war/ui/HeroInWarUI.h"

#include "assets/catalogue.h"
#include "Classes/utils/HString.h"
#include "Classes/war/Hero.h"
#include "Classes/war/HeroInfo.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/HeroAvatarWarUI.h"
#include "Classes/war/ui/HeroRedBlueItemUI.h"
#include "Classes/war/ui/HeroSpellUI.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

#include <algorithm>

using engine::make;

namespace {

// Seconds for a full turn, thus 90 degrees a second.
constexpr float kGearTurnTime = 4;
/// A spell is aimed above the finger, which would hide it.
constexpr engine::Point kAboveFinger{0, WarHelper::kGridSize};

// The arrays hold pointers, so null can stand for no hit. If two buttons overlap, the first in the
// array wins.
template <class Buttons>
typename Buttons::value_type findAt(const Buttons& buttons, engine::Point point) {
    const auto found =
        std::ranges::find_if(buttons, [point](auto* button) { return button->hitTest(point); });
    return found == buttons.end() ? nullptr : *found;
}

}  // namespace

// Defined here, where `HeroAvatarWarUI` is a complete type; the header only declares it, yet holds
// a `Ref` to it.
HeroInWarUI::HeroInWarUI() = default;
HeroInWarUI::~HeroInWarUI() = default;

bool HeroInWarUI::init(RenderArmy& army, DragEffect& dragEffect, Hero& hero) {
    m_army = &army;
    m_dragEffect = &dragEffect;
    m_hero = &hero;
    setRootLayout("war_hero_panel");
    addHead();
    addBars();
    addButtons();
    showUIs(false);
    return true;
}

void HeroInWarUI::addHead() {
    addPicture("gear", image_ui_battleborn_garden);
    addPicture("gear", image_ui_battleborn_gear)
        ->runAction(make<engine::Forever>(make<engine::RotateBy>(kGearTurnTime, 360.0f)));
    const HeroInfo& info = *m_hero->getHeroInfo();
    m_avatar = make<HeroAvatarWarUI>(info.getUnitType(), info.getIconIndex());
    m_avatar->setLayout(widget("hero_portrait1"), image_ui_hero_frame_clip);
    addPicture("head_layout", image_ui_battleborn_trabecula, Align::Right);
}

void HeroInWarUI::addBars() {
    using Bar = HeroDataProcessUI;
    setBackground("hero_bar", image_ui_battleborn_bar);
    m_bars.emplace_back(widget("hp_layout"), m_hero, Bar::kHp, Bar::kRed);
    m_bars.emplace_back(widget("mp_layout"), m_hero, Bar::kMp, Bar::kBlue);
}

void HeroInWarUI::addButtons() {
    m_potions = {put("reditem_layer", make<HeroRedBlueItemUI>(*m_hero, true)),
                 put("blueitem_layer", make<HeroRedBlueItemUI>(*m_hero, false))};
    // The layouts count from 1: index 0 goes into `spell1_layout`. A hero with fewer spells still
    // gets all the buttons.
    for (std::size_t i = 0; i < kSpells; ++i) {
        m_spells[i] =
            put(HString::format("spell%d_layout", static_cast<int>(i) + 1), make<HeroSpellUI>(*m_hero, i));
    }
}

void HeroInWarUI::update(float dt) {
    if (getState() == kFinished) return;
    m_avatar->update(dt);
    // Each fade of the panel lasts until its next frame; the head's own actions run on their own
    // time.
    if (getState() == kFadeIn) return toNormal();
    if (getState() == kFadeOut) return toFinish();

    for (HeroDataProcessUI& bar : m_bars)
        bar.update();
    for (HeroRedBlueItemUI* potion : m_potions)
        potion->update(dt);
    for (HeroSpellUI* spell : m_spells)
        spell->update(dt);
    // Comes after the buttons' own updates. A tap spell ignores it.
    if (m_selectedSpell) m_selectedSpell->updateShowUnitSelection();
}

// --- Coming and going ---

void HeroInWarUI::toNormal() {
    MyWidgetLayer::toNormal();
    showUIs(true);
}

void HeroInWarUI::toFadeIn() {
    MyWidgetLayer::toFadeIn();
    showUIs(false);
    m_avatar->fade(true);
}

void HeroInWarUI::toFadeOut() {
    MyWidgetLayer::toFadeOut();
    // Lets go of a spell that is being aimed, so that lifting the finger later casts nothing.
    touchCancel();
    m_avatar->fade(false);
    showUIs(false);
}

// --- Touches ---

HeroRedBlueItemUI* HeroInWarUI::getSelectRedBlueItem(engine::Point point) const {
    return findAt(m_potions, point);
}

HeroSpellUI* HeroInWarUI::getSelectedSpellUI(engine::Point point) const {
    return findAt(m_spells, point);
}

bool HeroInWarUI::touchBegin(engine::Point point) {
    // Drops whatever an earlier touch left picked, so that two buttons can never be picked at
    // once.
    touchCancel();
    if (getState() != kNormal || !m_hero->isAlive()) return false;
    // A potion is picked even when it cannot be drunk yet; `useItem` decides that when the finger
    // lifts.
    m_selectedPotion = getSelectRedBlueItem(point);
    if (m_selectedPotion) return true;

    HeroSpellUI* spell = getSelectedSpellUI(point);
    // Refusing the touch here also keeps the `FightingUI` from holding on to this finger.
    if (!spell || !spell->isSpellValid()) return false;
    m_selectedSpell = spell;
    // Gives a drag spell its first aim, at the finger itself; a tap spell ignores it.
    spell->dragMove(point);
    return true;
}

void HeroInWarUI::touchMove(engine::Point point) {
    // A potion or a tap spell is dropped for good once the finger leaves its button; coming back
    // does not pick it again. A drag spell is meant to leave its button and stays picked.
    if (m_selectedPotion && !m_selectedPotion->hitTest(point)) m_selectedPotion = nullptr;
    if (!m_selectedSpell) return;
    if (!m_selectedSpell->isTapUI())
        dragSpellTo(point + kAboveFinger);
    else if (!m_selectedSpell->hitTest(point))
        m_selectedSpell = nullptr;
}

void HeroInWarUI::dragSpellTo(engine::Point point) {
    // Must come before `dragMove`, which marks the new targets: the other way round it would wipe
    // those marks.
    m_army->setUnitsColorType(RenderUnitHelper::kNormal);
    m_selectedSpell->dragMove(point);
    m_dragEffect->showDragSpell(point, m_selectedSpell->getSpellRange());
}

void HeroInWarUI::touchEnd() {
    if (m_selectedPotion) m_selectedPotion->useItem();
    if (m_selectedSpell) {
        // May cast nothing, for want of targets or mana; the drag effect fades out in either case.
        m_selectedSpell->execute();
        if (m_selectedSpell->isDragUI()) m_dragEffect->fadeOutDragSpell(true);
    }
    deselect();
}

void HeroInWarUI::touchCancel() {
    if (m_selectedSpell && m_selectedSpell->isDragUI()) m_dragEffect->fadeOutDragSpell(false);
    deselect();
}

// The army's colours are reset only when a spell was picked, so the test must come before the
// pointers are cleared.
void HeroInWarUI::deselect() {
    if (m_selectedSpell) m_army->setUnitsColorType(RenderUnitHelper::kNormal);
    m_selectedPotion = nullptr;
    m_selectedSpell = nullptr;
}
