/*
 * Draws the button of one kind of potion and copies its count and cooldown from the hero's item in
 * each `update`. Using it only posts the wish to the hero; the number shown changes once the
 * item's own count does.
 */
#include "Classes/war/ui/HeroRedBlueItemUI.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/war/Hero.h"

namespace {

constexpr char kLayout[] = "item80_layout";
constexpr float kIconScale = 0.7f;
constexpr float kShadeScale = 0.95f;

}  // namespace

bool HeroRedBlueItemUI::init(Hero& hero, bool isRed) {
    m_hero = &hero;
    m_isRed = isRed;
    setRootLayout(kLayout);
    put(kLayout, UIHelper::createSprite(image_ui_forge_typeboard));
    put(kLayout, UIHelper::createSprite(image_ui_units_downboard));
    put(kLayout, UIHelper::createSprite(isRed ? image_ui_item_10000 : image_ui_item_10001))
        ->setScale(kIconScale);

    // The shade is a square a little smaller than the board: a board 100 wide gives 95.
    const float shadeSize = kShadeScale * static_cast<float>(image_ui_forge_typeboard.w);
    m_coolDown.emplace(getRootWidget(), shadeSize, shadeSize);
    m_click.emplace(getRootWidget());

    m_badge = addPicture("attach_layer", image_ui_utils_count_dot);
    m_count = addNumber("attach_layer", 20);
    // Shows the right count before the first frame; it needs the effects, the badge and the number
    // made above.
    update(0);
    return true;
}

void HeroRedBlueItemUI::update(float dt) {
    const HeroRedBlueItem& item = m_hero->getItem(m_isRed);
    setItemCount(item.getCount());
    // With no potion left the percentage is 0, whatever the item reports.
    m_coolDown->setPercent(item.getCount() > 0 ? item.getPercent() : 0);
    m_coolDown->update(dt);
    m_click->update(dt);
}

void HeroRedBlueItemUI::setItemCount(int count) {
    m_badge->setVisible(count != 0);
    m_count->setVisible(count != 0);
    // The text is set only when the number differs, as this runs in each frame.
    if (const std::string text = std::to_string(count); text != m_count->getString())
        m_count->setString(text);
}

void HeroRedBlueItemUI::useItem() {
    // A tap while the potion is not ready does nothing and shows no effect.
    if (m_hero->getItem(m_isRed).getState() != HeroRedBlueItem::kReady) return;
    m_click->showEffect();
    m_hero->postUseHeroItem(m_isRed);
    m_coolDown->showEffect(false);
}
