/*
 * Gives battle scenes their textures, music and frame rate, and a place for their controller.
 * Derived constructors collect unit types with addUnitsFromArmy and addOwnUnits, then hand over a
 * controller or refuse the battle. The collected types decide which atlases are loaded and, later,
 * which are released, so they must stay the same in between.
 */
#include "Classes/war/ui/WarScene.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/ui/WarController.h"
#include "Classes/war/UnitInfo.h"
#include "engine/base/Log.h"
#include "engine/stage/Director.h"

namespace {

// Seconds per frame: 50 frames a second in battle against 30 elsewhere.
constexpr double kBattleFrame = 0.02;
constexpr double kUsualFrame = 1.0 / 30;

/// The units that are too large for the atlases that are always there.
constexpr struct {
    // A type may stand in several rows and then brings all their atlases, as rams does for the
    // unit and its effects.
    const GlobalType* type;
    const ResourceData* atlas;
} kUnitResources[] = {
    {&GlobalType::rams, &plist_war_unit_rams},
    {&GlobalType::rams, &plist_war_effect_rams},
};

// Loaded for every such scene, whoever takes part.
constexpr const GlobalType* kFaces[] = {&GlobalType::hero_magister, &GlobalType::hero_orcthunder,
                                        &GlobalType::hero_soulblade, &GlobalType::witch};

// The flag may be held as a bool or as an int, so both are compared; if it is not there, it counts
// as false. While it is set no unit types are collected, and getAtlases returns an empty list.
bool skipsUnitAtlases() {
    const Any flag = SharedMapManager::sharedManager().getValue(MyProtocal::kToPvp, false);
    return flag == Any(true) || flag == Any(1);
}

}  // namespace

WarScene::WarScene(SceneManager::SceneType type) : MyScene(type) {
    SoundManager::sharedManager()->preloadBGM(SoundManager::kWar);
}

WarScene::~WarScene() = default;

// --- Resources ---

void WarScene::addUnitsFromArmy(const ArmyInfo* army) {
    // An army may be null and then adds nothing. Units of the same type are merged by the set.
    if (!army || skipsUnitAtlases()) return;
    for (const auto& unit : army->getUnits())
        m_unitTypes.insert(unit->getUnitType());
}

void WarScene::addOwnUnits() {
    if (skipsUnitAtlases()) return;
    const DataManager& player = DataManager::SharedManager();
    // A type can be listed with a count of 0; it won't be seen, so its atlas is not asked for.
    for (const auto& [type, count] : player.getArmyData().getAvailableUnits()) {
        if (count > 0) m_unitTypes.insert(type->toUnitType());
    }
    if (const ClassType* hero = player.getHeroType()) m_unitTypes.insert(hero->toUnitType());
}

std::vector<const ResourceData*> WarScene::getAtlases() const {
    std::vector<const ResourceData*> atlases;
    for (const auto& row : kUnitResources) {
        if (m_unitTypes.contains(row.type)) atlases.push_back(row.atlas);
    }
    return atlases;
}

// Called for asynchronous loading and again in onEnter, so a scene entered without the former
// still has its resources. The same requests can therefore come twice.
void WarScene::setLoadResources() {
    for (const ResourceData* atlas : getAtlases())
        ResourceLoader::sharedLoader()->addPListImage(getResourceGroup(), atlas);
    for (const GlobalType* hero : kFaces)
        ResourceDataHelper::loadHeroFace(getResourceGroup(), hero);
}

void WarScene::asyncLoadAllResource() {
    // The scene's own resources are named before the base class begins to load.
    setLoadResources();
    MyScene::asyncLoadAllResource();
}

void WarScene::releaseAllResource() {
    MyScene::releaseAllResource();
    // The counterpart of setLoadResources: whatever is added there needs its removal here.
    for (const ResourceData* atlas : getAtlases())
        ResourceLoader::sharedLoader()->removeResource(getResourceGroup(), atlas->loadPath);
    for (const GlobalType* hero : kFaces)
        ResourceDataHelper::unloadHeroFace(getResourceGroup(), hero);
}

// --- On stage ---

void WarScene::onEnter() {
    setLoadResources();
    MyScene::onEnter();
    SoundManager::sharedManager()->playMusic(SoundManager::kWar);
    engine::Director::shared().setFrameInterval(kBattleFrame);
}

void WarScene::onExit() {
    MyScene::onExit();
    // Cleared after the base class has left the stage, so that code running during the exit can
    // still reach the controller.
    m_controller = nullptr;
    // The interval belongs to the shared director; without this the next scene would go on at the
    // battle's rate.
    engine::Director::shared().setFrameInterval(kUsualFrame);
}

void WarScene::setWarContrller(WarController* controller, std::shared_ptr<WarInfoData> record) {
    // Set first, so that anything asking the scene for its controller during the setup finds it.
    // The reference is weak; it is addChild that ties the controller to the scene. The data must
    // precede the layout, which builds on it.
    m_controller = controller;
    addChild(controller);
    controller->initWarData(std::move(record));
    controller->setUILayout();
}

void WarScene::refuse(const std::string& fault) {
    engine::Log::line("a battle is refused: %s", fault.c_str());
    // There is no controller to draw a landscape, so the message gets a plain one behind it.
    addChild(UIHelper::createBackground(image_war_back_common));
    MyMessageBox::showMessage(LOC_STR("str_notify"), LOC_STR("str_battle_refused"),
                              {this, &WarScene::goBack});
}

void WarScene::goBack(int /*button*/, void* /*value*/) {
    SceneManager::sharedManager().goBackMainScene(SceneManager::kCommon);
}
