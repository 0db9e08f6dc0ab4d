/*
 * Draws what guides the finger in four layer nodes that init makes: the checkerboard, the
 * footprint tips, the arrows and the marks on enemies; the figure in the hand is a direct child.
 * The sprites of the first two are built up front and then shown, hidden or moved, while arrows
 * and marks are added on demand and stay until the caller clears them. `Msg_Start` ends the
 * placing: it empties the first two layers and creates the spell circle, without which the spell
 * calls do nothing.
 */
#include "Classes/war/ui/DragEffect.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/DragSpellEffect.h"
#include "Classes/war/ui/Footprint.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/ui/WarHelper.h"
#include "Classes/war/UnitHelper.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "skeleton/AnimationPlayer.h"

namespace {

using engine::make;
using engine::Point;

enum ZOrder { kBackGridsZ = 0, kGridTipsZ = 50, kArrowsZ = 99, kFiguresZ = 100 };
constexpr float kCell = WarHelper::kGridSize;
const Footprint kOneCell{1, 1};

// Counts along a row first: index kGridColums is {0, 1}. initBackGridsSprite and showBackGrids
// must both go by it, or a sprite would show the state of another cell.
GridCell getCell(int index) {
    return {index % WarHelper::kGridColums, index / WarHelper::kGridColums};
}

engine::Sprite* addSprite(engine::Node* parent, const ImageData& image, Point place) {
    engine::Sprite* sprite = UIHelper::createSprite(image);
    sprite->setPosition(place);
    parent->addChild(sprite);
    return sprite;
}

// The scale comes from the unscaled content size, so a second call replaces the old stretch and
// does not add to it. An image without a size is left alone, as it would divide by zero.
void stretch(engine::Node* sprite, int columns, int rows) {
    const engine::Size size = sprite->getContentSize();
    if (size.width <= 0 || size.height <= 0) return;
    sprite->setScaleX(kCell * static_cast<float>(columns) / size.width);
    sprite->setScaleY(kCell * static_cast<float>(rows) / size.height);
}

/// Each has its own pace, so that a column of them glitters.
engine::Action* createPulse() {
    const auto fadeTo = [](int opacity) { return make<engine::FadeTo>(randomFloat(0.3f, 0.5f), opacity); };
    const bool darkensFirst = randomIndex(2) == 0;
    return make<engine::Forever>(
        make<engine::Sequence>(fadeTo(darkensFirst ? 50 : 255), fadeTo(darkensFirst ? 255 : 50)));
}

}  // namespace

DragEffect* DragEffect::create(WarController* controller) {
    return make<DragEffect>(controller);
}

DragEffect::DragEffect() = default;
DragEffect::~DragEffect() = default;

bool DragEffect::init(WarController* controller) {
    m_controller = controller;
    m_backGrids = addLayer(kBackGridsZ);
    m_gridTips = addLayer(kGridTipsZ);
    m_arrows = addLayer(kArrowsZ);
    m_marks = addLayer(kFiguresZ);
    initBackGridsSprite();
    EventUtil::addListener(this, &DragEffect::onWarStart, MyProtocal::Msg_Start);
    return true;
}

engine::Node* DragEffect::addLayer(int z) {
    auto* layer = make<engine::Node>();
    addChild(layer, z);
    return layer;
}

void DragEffect::initBackGridsSprite() {
    for (int i = 0; i < WarHelper::kGridColums * WarHelper::kGridRows; ++i) {
        const GridCell cell = getCell(i);
        const ImageData& image = (cell.column + cell.row) % 2 == 1 ? image_war_grid_1 : image_war_grid_2;
        stretch(addSprite(m_backGrids, image, kOneCell.getCenter(cell)), 1, 1);
    }
    m_backGrids->setVisible(false);
    // One tip for each column is the most that can be lit: showGridTip walks these sprites, and
    // points beyond their number get none.
    for (int i = 0; i < WarHelper::kGridColums; ++i)
        addSprite(m_gridTips, image_war_grid_cover, {})->setVisible(false);
}

void DragEffect::update(float dt) {
    if (m_dragAnimation) m_dragAnimation->update(dt);
    if (m_spell) m_spell->update(dt);
}

// --- Placing units ---

void DragEffect::showBackGrids(bool shown) {
    m_backGrids->setVisible(shown);
    if (!shown) return;
    int index = 0;
    for (const auto& sprite : m_backGrids->getChildren())
        sprite->setVisible(kOneCell.isFreeAt(getCell(index++)));
}

void DragEffect::showGridTip(Point point, int width, int height) {
    showGridTip(std::vector{point}, width, height);
}

void DragEffect::showGridTip(const std::vector<Point>& points, int width, int height) {
    auto point = points.begin();
    for (const auto& tip : m_gridTips->getChildren()) {
        if (point == points.end()) {
            tip->stopAllActions();
            tip->setVisible(false);
            continue;
        }
        // A drag calls this with each move of the finger, so the pulse starts only when a tip
        // comes up from hidden; a lit one would else gather one endless action after another.
        // Hiding stops the pulse for the same reason.
        if (!tip->isVisible()) tip->runAction(createPulse());
        tip->setVisible(true);
        tip->setPosition(*point++);
        stretch(tip, width, height);
    }
}

void DragEffect::showDragUnit(Skeleton* skeleton, AnimationPlayer* animation) {
    // The same figure again changes nothing, not even the animation. hideDragUnit passes null for
    // both, so that update has no animation of a removed figure left to advance.
    if (skeleton == m_dragUnit) return;
    if (m_dragUnit) m_dragUnit->removeFromParent();
    m_dragUnit = skeleton;
    m_dragAnimation = animation;
    if (skeleton) addChild(skeleton, kFiguresZ);
}

void DragEffect::showMultDragTips() {
    // The four moves of half a cell add up to zero (-0.5 + 0.5 + 0.5 - 0.5), so an arrow swings
    // around its place, two seconds a round, and does not drift away.
    const auto bob = [](float way) { return make<engine::MoveBy>(0.5f, Point{0, way * kCell}); };
    for (int column = 0; column < WarHelper::kGridColums; ++column) {
        addSprite(m_arrows, image_formation_ttip_arrow,
                  kOneCell.getCenter({column, WarHelper::kGridRows + 1}))
            ->runAction(
                make<engine::Forever>(make<engine::Sequence>(bob(-0.5f), bob(0.5f), bob(0.5f), bob(-0.5f))));
    }
}

void DragEffect::showUnitRestriction(ClassType* type) {
    if (type->isHero()) return;
    for (const auto& view : m_controller->getRenderArmy()->getRenderUnits()) {
        ClassType* other = view->getClassType();
        const bool isObstacle = other == &ClassType::barrel_none || other == &ClassType::rock_none;
        if (view->isLeftLogic() || other->isHero() || isObstacle) continue;
        // Above zero the enemy gets the `restricted` image, below zero `restricting`, and at zero
        // no mark.
        if (const int advantage = UnitHelper::getClassRestriction(type, other); advantage != 0) {
            addSprite(m_marks, advantage > 0 ? image_ui_restricted : image_ui_restricting,
                      RenderUnitHelper::getUnitTopPoint(view.get()));
        }
    }
}

// --- The fight ---

void DragEffect::onWarStart(engine::Object*) {
    // Unsubscribed at the first start, since another one would replace the circle in use.
    EventUtil::removeListener(this, MyProtocal::Msg_Start);
    clearWarPrepare();
    m_spell = std::make_unique<DragSpellEffect>(this);
}

void DragEffect::clearWarPrepare() {
    m_backGrids->removeAllChildren();
    m_gridTips->removeAllChildren();
}

void DragEffect::showDragSpell(Point point, float range) {
    if (m_spell) m_spell->show(point, range);
}

void DragEffect::hideDragSpell() {
    if (m_spell) m_spell->hide();
}

void DragEffect::fadeOutDragSpell(bool gone) {
    if (m_spell) m_spell->fadeOut(gone);
}
