/*
 * Builds a hero's card and keeps its figure moving and changing clothes. `init` lays out the
 * pictures, the figure and the button, then schedules `update`, which advances the animation and
 * counts the seconds in the current suit. The timer and the button both change suits through
 * `onSwitchEquip`. The button and a tap on the card also make the layer show this hero's details.
 */
#include "Classes/hero_choose/HeroChooseBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/hero_choose/HeroChooseLayer.h"
#include "engine/input/Touch.h"
#include "engine/sprites/ClippingNode.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

namespace {

constexpr float kSecondsPerSuit = 5;
constexpr int kLastSuit = 9;
constexpr float kFigureScale = 1.75f;

// The suits go round as 0, 2, 3 and so on to 9, then 0 again; 1 is passed over.
int suitAfter(int suit) {
    if (suit == kLastSuit) return 0;
    return suit == 0 ? 2 : suit + 1;
}

}  // namespace

bool HeroChooseBoard::init(const Hero& hero, HeroChooseLayer* layer) {
    MyWidgetLayer::init("hero_choose_board");
    m_hero = hero;
    m_layer = layer;
    addPicture("unit_bg", *hero.background);
    addFigure();
    addPicture("mask", image_herochoose_mask);
    addPicture("frame", image_herochoose_frame);
    put("showplate", UIHelper::createSprite(image_unit_showplate), Align::Center, -1);
    addLabel("hero_name", UIHelper::getItemName(hero.type->id), 24);
    addButton("switch_equip", image_herochoose_change_equip, [this] {
        onSwitchEquip();
        m_layer->showHeroInfo(this);
    });
    scheduleUpdate();
    return true;
}

void HeroChooseBoard::addFigure() {
    m_figure = UnitSkeletonFactory::sharedManager()->createHeroSkeleton(m_hero.type, false, nullptr);
    // Without a skeleton the card simply has no figure, which is why `wear` and `update` test
    // their pointers.
    if (!m_figure) return;
    engine::Sprite* stencil = UIHelper::createSprite(image_herochoose_unit_bg1);
    stencil->setAnchorPoint({0, 0});
    auto* window = engine::make<engine::ClippingNode>(stencil, 0.05f);
    // The window takes the stencil's size, so the figure is cut to the shape of that picture.
    window->setContentSize(stencil->getContentSize());
    put("unit_clip_layer", window);

    m_figure->setPosition(widget("hero_pos")->getPosition());
    m_figure->setScale(kFigureScale);
    window->addChild(m_figure);
    wear(0);
    m_standing = m_figure->createAnimationPlayer(SkeletonFactory::kStandAni, true);
    if (m_standing) m_standing->play();
}

void HeroChooseBoard::wear(int suit) {
    m_suit = suit;
    if (m_figure)
        UnitSkeletonFactory::sharedManager()->initiateHeroSkeleton(*m_figure, m_hero.type->toUnitType(),
                                                                   suit);
}

void HeroChooseBoard::onSwitchEquip() {
    wear(suitAfter(m_suit));
    // Pressing the button also restarts the count, so a suit picked by hand stays its full five
    // seconds.
    m_secondsInSuit = 0;
}

void HeroChooseBoard::update(float seconds) {
    if (m_standing) m_standing->update(seconds);
    m_secondsInSuit += seconds;
    // At most one change per call, and time left over is dropped: after a frame of 12 seconds the
    // figure moves on by one suit.
    if (m_secondsInSuit >= kSecondsPerSuit) onSwitchEquip();
}

bool HeroChooseBoard::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    return hitTest(touch->getLocation());
}

void HeroChooseBoard::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    // A tap has to end on the card as well as begin there; sliding off before letting go cancels
    // it.
    if (hitTest(touch->getLocation())) m_layer->showHeroInfo(this);
}
