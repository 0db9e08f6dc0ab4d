/*
 * Fills a widget with a bar, a frame and a side piece, and sets the bar to the unit's current life
 * or mana on each `update`.
 */
#include "Classes/war/ui/HeroDataProcessUI.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/FadeProgress.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/war/Unit.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"

namespace {

constexpr float kSideOverhang = 5;
constexpr float kFrameRim = 4;  // the frame's picture is clear this far from its edge

}  // namespace

// `read()` runs while the members are still being set up. It needs `m_unit` and `m_value`, so both
// must stay declared before `m_bar`.
HeroDataProcessUI::HeroDataProcessUI(engine::Node* widget, const Unit* unit, Value value, Color color)
    : m_unit(unit),
      m_value(value),
      m_bar(FadeProgress::addToParent(
          widget, color == kRed ? image_ui_war_hpbar_enemy : image_ui_war_hpbar_own,
          color == kRed ? image_ui_war_hpbar_enemy_bk : image_ui_war_hpbar_own_bk, read())) {
    const engine::Size size = widget->getContentSize();
    // Wider than the widget by the clear rim on both sides, so that the visible frame meets the
    // bar's ends: 100 becomes 108.
    UIHelper::addNodeToCenter(
        widget, UIHelper::createNineSlice(image_ui_war_hp_frame, {size.width + 2 * kFrameRim, size.height}));
    engine::Sprite* side = UIHelper::createSprite(image_ui_war_hp_side);
    UIHelper::addNodeToLeftCenter(widget, side);
    side->setPositionX(side->getPositionX() - kSideOverhang);
    update();
}

float HeroDataProcessUI::read() const {
    // Without a unit the value is 0 from the start.
    if (!m_unit) return 0;
    return m_value == kHp ? m_unit->getCurrentData().hp : m_unit->getCurrentData().mp;
}

void HeroDataProcessUI::update() {
    m_bar->setValue(read());
}
