/*
 * Shows one side's totems as a row of animated figures. setData() drops the old row, then builds a
 * figure and an invisible touch node for each bonus whose kind has a picture. The nodes hang on
 * the shared WarHelper::_renderArmy, so that must be set before the first totem is built. update()
 * moves the figures on, while checkTouch() tests the nodes and answers with the bonus behind the
 * first one hit.
 */
#include "Classes/war/ui/RenderTotem.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/war/Bonus.h"
#include "Classes/war/BonusInfo.h"
#include "Classes/war/ui/RenderArmy.h"
#include "Classes/war/ui/WarHelper.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

constexpr float kCell = WarHelper::kGridSize;
/// In the order of their pictures.
constexpr const GlobalType* kKinds[] = {&GlobalType::at_totem, &GlobalType::hp_totem, &GlobalType::df_totem,
                                        &GlobalType::wall_totem};

}  // namespace

RenderTotem::Totem::Totem(std::shared_ptr<Bonus> shown, bool isOnLeft)
    : bonus(std::move(shown)), figure(spine_war_totem, isOnLeft), touchArea(engine::make<engine::Node>()) {
    touchArea->setNodeName("totem");
    touchArea->setContentSize({kCell, 1.75f * kCell});
    touchArea->setAnchorPoint({0.5f, 0});
    WarHelper::_renderArmy->addChild(touchArea.get());
}

RenderTotem::Totem::~Totem() {
    // The army holds the node as a child, so without this it would stay there after its totem is
    // gone.
    touchArea->removeFromParent();
}

void RenderTotem::setData(const BonusSet* totems) {
    m_totems.clear();
    if (!totems) return;
    const bool isOnLeft = WarHelper::isBattleLeftSide(m_isLeft);
    for (std::size_t place = 0; place < totems->getBonuses().size(); ++place) {
        const std::shared_ptr<Bonus>& bonus = totems->getBonuses()[place];
        const GlobalType* kind = bonus ? bonus->getInfo()->getClassType()->toUnitType() : nullptr;
        const auto picture = std::find(std::begin(kKinds), std::end(kKinds), kind);
        // An empty entry has a null kind, which matches no picture either. Its gap in the row
        // stays, because positions go by `place` and not by the number of totems shown.
        if (picture == std::end(kKinds)) continue;

        Totem& totem = m_totems.emplace_back(bonus, isOnLeft);
        WarFigure& figure = totem.figure;
        figure.play(SkeletonFactory::kStandAni);
        if (Bone* face = figure->findBone("wall")) face->setAttachIndex(static_cast<int>(picture - kKinds));
        // Place 0 lies 5.8 cells from the wall offset, place 1 3.9, place 2 2.0 and place 3 0.1.
        // The right side mirrors this.
        const float fromWall = kCell * (5.8f - 1.9f * static_cast<float>(place));
        figure->setPosition(
            {isOnLeft ? WarHelper::kLeftWallOffset + fromWall : WarHelper::kRightWallOffset - fromWall,
             WarHelper::kTopOffset + 0.2f * kCell});
        figure->setScale(0.8f);
        totem.touchArea->setPosition(figure->getPosition());
        WarHelper::addSkeletonHS_Unit(figure.get(), WarHelper::kGridRows, 1);
    }
}

void RenderTotem::update(float dt) {
    for (Totem& totem : m_totems)
        totem.figure.update(dt);
}

Bonus* RenderTotem::checkTouch(engine::Point point) const {
    for (const Totem& totem : m_totems) {
        if (totem.touchArea->getBoundingBox().contains(point)) return totem.bonus.get();
    }
    return nullptr;
}
