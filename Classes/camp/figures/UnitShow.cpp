/*
 * Shows one animated unit on a plate and keeps it moving. setClassType builds, dresses and places
 * the unit and makes this layer its delegate; update drives it, and onOver picks the next
 * animation whenever one ends. A tap starts the cheer, after which onOver leads back to standing.
 */
#include "Classes/camp/figures/UnitShow.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/utils/MathUtils.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr char kLayout[] = "unit_show";
constexpr float kAttackChance = 0.1f;

struct Stance {
    float scale;
    float height;  ///< as a share of the plate's
};
constexpr Stance kOnFoot{.scale = 1.2f, .height = 0.5f};
constexpr Stance kHovering{.scale = 1.1f, .height = 0.3f};

}  // namespace

bool UnitShow::init() {
    MyWidgetLayer::init(kLayout);
    m_back = setBackground(kLayout, image_ui_forge_showbaord, {80, 21, 1, 1});
    addPicture("plate", image_unit_showplate);
    scheduleUpdate();
    return true;
}

void UnitShow::setClassType(ClassType* type) {
    setClassType(type, DataManager::SharedManager().getHeroData().getActiveEquipsID());
}

void UnitShow::setClassType(ClassType* type, const std::vector<int>& equipmentIds) {
    m_unit = CampUnit::create(type);
    if (!m_unit) return;
    Skeleton* skeleton = m_unit->getSkeleton();
    skeleton->enableShadowBone(false);
    skeleton->setSpBoneColorEnable(true);
    m_unit->dress(equipmentIds);
    m_unit->setAnimDelegate(this);
    m_unit->changePlayer(CampUnit::kStand, false, true);

    WidgetLayout* plate = widget("plate");
    const Stance stance = type->toUnitType() == &GlobalType::copter ? kHovering : kOnFoot;
    // Multiplies the scale the skeleton already has instead of replacing it. On a plate 200 high,
    // a unit on foot is placed at 100 and a copter at 60.
    skeleton->setScale(skeleton->getScale() * stance.scale);
    skeleton->setPosition({plate->getWidth() / 2, plate->getHeight() * stance.height});
    plate->addChild(skeleton);
}

void UnitShow::update(float seconds) {
    if (m_unit) m_unit->update(seconds);
}

void UnitShow::onOver(const std::string& state) {
    // Only a finished stand can lead to an attack, about one time in ten, so attacks and cheers
    // are followed by a stand.
    const bool strikes = state == CampUnit::kStand && byChance(kAttackChance);
    m_unit->changePlayer(strikes ? CampUnit::kAttack : CampUnit::kStand, false, true);
}

bool UnitShow::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // Claims a touch anywhere on the figure's area, not just one its widgets take, so that
    // ccTouchEnded hears of it.
    return MyWidgetLayer::ccTouchBegan(touch, event) || hitTest(touch->getLocation());
}

void UnitShow::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    MyWidgetLayer::ccTouchEnded(touch, event);
    // A tap during an attack or a cheer is ignored, so neither is cut short.
    if (m_unit && m_unit->getCurState() == CampUnit::kStand)
        m_unit->changePlayer(CampUnit::kPlay, false, true);
}
