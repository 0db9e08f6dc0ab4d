/*
 * Carries one drag from the first touch to the drop. Each move picks one of three states by the
 * finger's position, lets it preview its cells and tints the units that stand in the way; the
 * state does the counting and placing, while this class handles the figure, the replaced units and
 * the guides. The current state's cell list is shared by the tinting and the removal, so what was
 * last tinted is what a drop sends back to the bar.
 */
#include "Classes/war/ui/DragStateController.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/configs/TutorialFormationConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/DragEffect.h"
#include "Classes/war/ui/DragUIManager.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/RenderUnit.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

namespace {

constexpr float kLiftedScale = 1.1f;
constexpr int kLastBeginnerLevel = 4;

Skeleton* createFigure(ClassType* type) {
    if (!type->isHero()) return SkeletonFactory::sharedManager()->createSkeletonByType(type, true, nullptr);
    const DataManager& player = DataManager::SharedManager();
    const TutorialCheckPoint* reached = player.getTutorialCheckPoint();
    // Before `war_final_talking` he wears the set of the tutorial formation; later, or without a
    // checkpoint, the player's own equipment.
    const bool isFirstFight = reached && reached->id < TutorialCheckPoint::war_final_talking.id;
    const std::vector<int> worn = isFirstFight
                                      ? BattleConfigs::sharedConfigs()->tutorialFormation->getEquipDatas(type)
                                      : player.getHeroData().getActiveEquipsID();
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    Skeleton* hero = dresser.createHeroSkeleton(type, true, worn, nullptr);
    if (hero) dresser.raiseBanner(*hero);
    return hero;
}

}  // namespace

DragStateController::DragStateController(ClassType* type, DragUIManager* manager, RenderArmy* army,
                                         DragEffect* effect)
    : m_type(type), m_manager(manager), m_army(army), m_effect(effect), m_footprint(type) {}

DragStateController::~DragStateController() = default;

// --- Beginning ---

void DragStateController::dragStart() {
    // No unit leaves the bar yet: the first dragMove books it off through the state's preview.
    showFigure();
    m_effect->showUnitRestriction(m_type);
    showMultDragTips();
}

void DragStateController::beginDrag(int column, int row, RenderUnit* view) {
    // The unit returns to the bar and dragMove takes it from there again, so a count of 0 goes to
    // 1 and back to 0. It is off the field by then and does not stand in its own way.
    sendBackToBar(view);
    dragStart();
    dragMove(m_footprint.getCenter({column, row}));
}

void DragStateController::showFigure() {
    m_figure = createFigure(m_type);
    if (!m_figure) return;
    m_figure->setScale(kLiftedScale * RenderUnitHelper::getSkeletonScale(m_type->toUnitType()));
    m_figure->enableShadowBone(false);
    AnimationPlayer* animation = m_figure->createAnimationPlayer(SkeletonFactory::kPickedUp, true);
    if (!animation) animation = m_figure->createAnimationPlayer(SkeletonFactory::kStandAni, true);
    if (animation) {
        animation->reset(false);
        animation->play();
    }
    m_effect->showDragUnit(m_figure, animation);
}

void DragStateController::showMultDragTips() {
    if (DataManager::SharedManager().getLevel() <= kLastBeginnerLevel) m_effect->showMultDragTips();
}

// --- Moving ---

void DragStateController::dragMove(engine::Point point) {
    m_touchPoint = point;
    // The old state gives back its units before the new one counts what is available: with 1 held
    // and 4 on the bar, a line can draw on 5.
    if (DragState& state = chooseState(); &state != m_state) std::exchange(m_state, &state)->finish();
    m_state->update();
    showReplaceUnits();
    if (m_figure) m_figure->setPosition(point);
}

DragState& DragStateController::chooseState() {
    // A column goes before a row where both apply. The single state is the fallback even where it
    // is not valid; it then shows no cells.
    if (m_vertical.isDragValid()) return m_vertical;
    if (m_horizontal.isDragValid()) return m_horizontal;
    return m_single;
}

std::set<RenderUnit*> DragStateController::getReplaceUnits() const {
    // A set, since one wide unit may stand on several of the cells but must go back to the bar
    // only once.
    std::set<RenderUnit*> views;
    for (const GridCell cell : m_state->getCells())
        RenderUnitHelper::getUnitsInGridRange(cell.column, cell.row, m_footprint.width, m_footprint.height,
                                              &views);
    return views;
}

void DragStateController::showReplaceUnits() {
    // Those covered at the last move may be clear of the footprint now, so all colours are reset
    // first.
    m_army->setUnitsColorType(RenderUnitHelper::kNormal);
    for (RenderUnit* view : getReplaceUnits())
        view->setExternalColor(RenderUnitHelper::kReplaced);
}

// --- Letting go ---

void DragStateController::dragEnd() {
    // Must come before the state's dragEnd, which needs the places free and empties the cell list
    // that getReplaceUnits reads.
    removeReplaceUnits();
    m_state->dragEnd();
    clearGuides();
    EventUtil::postEvent(MyProtocal::kSelfLayoutChanged);
}

void DragStateController::dragCancel() {
    // Units in the way were only tinted and stay. One that was picked up from the field goes to
    // the bar, not back to its cell.
    m_state->dragCancel();
    clearGuides();
}

void DragStateController::removeReplaceUnits() {
    for (RenderUnit* view : getReplaceUnits())
        sendBackToBar(view);
}

void DragStateController::sendBackToBar(RenderUnit* view) {
    // The class is read before the removal, after which the view may be gone.
    m_manager->updateWarriorCount(view->getClassType(), 1);
    m_army->removeUnitByInput(view);
}

void DragStateController::clearGuides() {
    m_army->setUnitsColorType(RenderUnitHelper::kNormal);
    m_effect->clearUnitRestriction();
    m_effect->clearMultDragTips();
    m_effect->hideDragUnit();
    m_figure = nullptr;
}
