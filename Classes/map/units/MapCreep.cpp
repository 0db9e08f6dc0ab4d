/*
 * Shows an enemy army as a looping base, one soldier chosen from its units, and a row of stars,
 * and starts the fight when the hero strikes. `init` reads the army from the map data and passes
 * the chosen soldier to `loadChild`; without an army just the base is shown. `update` drives the
 * animations, and `onHeroStop` either tells the player why he cannot fight or asks the server for
 * the fight.
 */
#include "Classes/map/units/MapCreep.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/map/layer/RateStars.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MathUtils.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

namespace {

constexpr float kStarsScale = 0.5f;
/// Times the soldier's height
constexpr float kArrowHeight = 1.3f;

/// The one who makes the most impression: a hero, else one of the larger kinds, else any.
ClassType& chooseSoldier(const std::vector<stUnitsInfo>& units) {
    constexpr int kFirstLarge = 5;
    constexpr int kLastLarge = 15;
    // A hero wins wherever he is in the list, so the whole list is searched for one before the
    // kinds are looked at.
    for (const stUnitsInfo& unit : units) {
        if (unit.type->isHero()) return *unit.type;
    }
    for (const stUnitsInfo& unit : units) {
        const GlobalType* kind = unit.type->toUnitType();
        if (kind && kind->id >= kFirstLarge && kind->id <= kLastLarge) return *unit.type;
    }
    // The cast drops the fraction: with 4 units, a draw of 2.7 gives index 2. The list must not be
    // empty, which `init` checks before it calls.
    return *units[static_cast<std::size_t>(randomFloat(0, static_cast<float>(units.size())))].type;
}

}  // namespace

bool MapCreep::init(const engine::Rect& rect, int id, bool facesLeft) {
    MapItemForHeroAction::init(MapItemType::creep, rect, id);
    setAnchorPoint({});
    m_base.show(*this, spine_map_creep);
    m_base->setFlipX(facesLeft);
    m_base.play(SkeletonFactory::kDefaultAni, MapFigure::kLoop);

    const auto info = MapPvEData::instance().getCreepInfo(id);
    if (info && !info->getUnitsInfo().empty()) {
        // The arrow needs all three: a creep not yet beaten, marked as critical, on a map of type
        // 0.
        const bool isNormalMap = DataManager::SharedManager().getMapIdInfo().getCurType() == 0;
        loadChild(chooseSoldier(info->getUnitsInfo()), facesLeft,
                  getStar() == 0 && info->getIsCritical() && isNormalMap);
    }
    if (getStar() != 0) {
        // The soldier and the stars are children, so without the cascade the opacity would not
        // reach them.
        setCascadeOpacity(true);
        setOpacity(kBeatenOpacity);
    }
    return true;
}

void MapCreep::loadChild(ClassType& type, bool facesLeft, bool withArrow) {
    Skeleton* skeleton = type.isHero()
                             ? UnitSkeletonFactory::sharedManager()->createHeroSkeleton(&type, false, nullptr)
                             : SkeletonFactory::sharedManager()->createSkeletonByType(&type, false, nullptr);
    if (!skeleton)
        engine::Log::assertion("MapCreep::loadChild skeleton != NULL)", __FILE__, __func__, __LINE__);
    m_figure.showUnit(*this, skeleton, type, {}, 1);
    m_figure.face(facesLeft);
    const float height = m_figure->getSize().height;

    RateStars* stars = RateStars::create();
    stars->setData(getStar());
    stars->setScale(kStarsScale);
    stars->setPosition({-stars->getContentSize().width / 2, height});
    addChild(stars, 1);

    if (!withArrow) return;
    // A soldier 100 high has his stars at 100 and the arrow at 130, clear of them.
    m_arrow.emplace(*this, engine::Point(0, height * kArrowHeight));
    m_arrow->setIsBlue(false);
}

void MapCreep::update(float seconds) {
    MapEnemy::update(seconds);
    // The base is private to this class, so the inherited `update` cannot advance it.
    m_base.advance(seconds);
    if (m_arrow) m_arrow->update(seconds);
}

void MapCreep::onHeroStop() {
    const auto info = MapPvEData::instance().getCreepInfo(getID());
    if (!info) return;
    // In the first two cases no request goes out, so the hero's `update` finds nothing pending and
    // lets him stand again.
    switch (findObstacle(*info)) {
        case FightObstacle::NoChances:
            return ToastBox::show(LOC_STR("str_no_more_chances"));
        case FightObstacle::NoEnergy:
            return openEnergyInsufficientDialog();
        case FightObstacle::None:
            return askForFight();
    }
}
