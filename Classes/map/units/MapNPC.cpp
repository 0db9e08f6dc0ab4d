/*
 * Builds a hero's figure from the type, equipment and name that MapPvEData holds under the
 * object's number, and sets a plate with his name above it. The figure has to be made before the
 * name, because the plate takes its place and height from it.
 */
#include "Classes/map/units/MapNPC.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/sprites/ColorLayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/UnitSkeletonFactory.h"

#include <cstdlib>

namespace {

constexpr float kFeetHeight = 0.15f;
constexpr float kFontSize = 28;
constexpr float kWidestName = 150;
/// White letters would be lost on snow without it.
constexpr engine::Color4B kPlate{0, 0, 0, 110};
constexpr float kPlateMargin = 6;

}  // namespace

bool MapNPC::init(const engine::Rect& rect, int id) {
    MapItemForHeroAction::init(MapItemType::npc_hero, rect, id);
    initNpcHero();
    const std::string name = MapPvEData::instance().getNpcHeroName(id);
    setName(name.empty() ? "Player1" : name);
    // Any star count but 0 means that he has been beaten, so he is shown in the opacity of the
    // beaten from the start.
    if (getStar() != 0) m_figure->setOpacity(kBeatenOpacity);
    return true;
}

void MapNPC::initNpcHero() {
    ClassType* type = MapPvEData::instance().getNpcHeroType(getID());
    // A stand-by type for a hero whose own is not known; showUnit below dereferences the pointer.
    if (!type) type = &ClassType::hero_orcthunder_none;
    const std::vector<int> worn = MapPvEData::instance().getNpcHeroEquips(getID());
    const UnitSkeletonFactory& dresser = *UnitSkeletonFactory::sharedManager();
    Skeleton* skeleton = worn.empty() ? dresser.createHeroSkeleton(type, false, nullptr)
                                      : dresser.createHeroSkeleton(type, false, worn, nullptr);
    m_figure.showUnit(*this, skeleton, *type, pointInSize(getContentSize(), 0.5f, kFeetHeight));
    // The side he faces is drawn at random, so it can differ each time he is made.
    m_figure.face(lrand48() % 2 != 0);
}

void MapNPC::setName(const std::string& name) {
    m_name = MyLabel::create(name, kFontSize);
    m_name->setMaxWidth(kWidestName);
    auto* plate = engine::make<engine::ColorLayer>(kPlate);
    const engine::Size size = m_name->getRealSize();
    plate->setContentSize({size.width + 2 * kPlateMargin, size.height});
    // Taking off half the width centres the plate over the figure: a name 100 wide makes a plate
    // of 112, which begins 56 to the left.
    plate->setPosition(m_figure->getPosition() +
                       engine::Point(-plate->getContentSize().width / 2, m_figure->getSize().height));
    UIHelper::addNodeToCenter(plate, m_name);
    addChild(plate);
}

std::string MapNPC::getName() const {
    return m_name->getString();
}
