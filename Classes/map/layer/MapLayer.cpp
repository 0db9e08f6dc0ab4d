/*
 * Joins the ground, the HUD and the mini-map into one scrolling view of a map. Drags from
 * BoardLayer move the ground and fold the HUD away, taps go to the ground as map points, and the
 * end of a drag brings the HUD back. Events can centre the hero or point the tutorial at a HUD
 * button, but only while the layer is on stage.
 */
#include "Classes/map/layer/MapLayer.h"

#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapMenu.h"
#include "Classes/map/minimap/MiniMap.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/map/units/MapTeleporter.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Motion.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"

namespace {

// The mini-map lies above the HUD, and both lie above the ground at 0.
constexpr int kMenuZ = 11;
constexpr int kMiniMapZ = 13;
constexpr float kFocusSeconds = 0.5f;

}  // namespace

MapLayer::~MapLayer() {
    // Another layer may already have taken over as the current one, and its entry must survive.
    if (_currentInstance == this) _currentInstance = nullptr;
}

bool MapLayer::init(const std::string& path) {
    BoardLayer::init();
    if (!MapGround::create(path)) return false;
    addBoardNode(m_ground, 0);
    m_menu = MapMenu::create();
    addChild(m_menu, kMenuZ);
    m_miniMap = MiniMap::create(*m_ground);
    addChild(m_miniMap, kMiniMapZ);
    return true;
}

void MapLayer::onEnter() {
    BoardLayer::onEnter();
    TaskGuideManager::SharedManager().createGuideLayer(getParent(), this);
    EventUtil::addListener(this, &MapLayer::focusHero, MyProtocal::kMapFocusHero);
    EventUtil::addListener(this, &MapLayer::initReturnCampBtnTutoData, MyProtocal::TutoMsg_Map_ReturnCampBtn);
    EventUtil::addListener(this, &MapLayer::initMapTaskBtnTutoData, MyProtocal::TutoMsg_Map_MapTaskBtn);
}

void MapLayer::onExit() {
    // Has to name the same events as onEnter, or a listener would outlive the layer's time on
    // stage.
    for (const char* event : {MyProtocal::kMapFocusHero, MyProtocal::TutoMsg_Map_ReturnCampBtn,
                              MyProtocal::TutoMsg_Map_MapTaskBtn}) {
        EventUtil::removeListener(this, event);
    }
    BoardLayer::onExit();
}

void MapLayer::update(float seconds) {
    // Comes first, so that a slide has moved the ground before the others update.
    BoardLayer::update(seconds);
    m_menu->update(seconds);
    m_ground->update(seconds);
    m_miniMap->update(seconds);
}

// --- Fingers ---

void MapLayer::onTouchDrag(engine::Point delta) {
    // A finger that stays put must not fold the HUD away, and a ground that is already moving is
    // not dragged as well.
    if (delta == engine::Point() || m_ground->isMoving()) return;
    m_ground->setPosition(m_ground->getPosition() + delta);
    m_ground->setScale(getDefBoardScale());
    m_menu->toScaleOut();
}

void MapLayer::onTouchDragEnd() {
    m_menu->toScaleIn();
}

void MapLayer::onTouchClick(engine::Point inWindow) {
    m_ground->onClick(winPos2Map(inWindow));
}

void MapLayer::focusHero(engine::Object*) {
    // A hero 100 units right of the centre moves the board 100 to the left at scale 1, and 50 at
    // scale 0.5.
    const engine::Point away = m_ground->getWinCenter() - m_ground->getMapHero()->getPosition();
    m_ground->stopAllActions();
    m_ground->runAction(engine::make<engine::MoveBy>(kFocusSeconds, away * m_ground->getScale()));
}

// --- The HUD and the mini-map ---

engine::Node* MapLayer::showMenuButton(MenuButton button) {
    // The HUD may be folded after a drag, so it is brought back before one of its buttons is
    // handed out.
    m_menu->toScaleInNow();
    if (button == kHomeButton) return m_menu->getHomeBtn();
    return button == kMapTaskButton ? m_menu->getMapTaskBtn() : m_menu->getMiniMapBtn();
}

void MapLayer::updateMiniMapIcon(MapItemForHeroAction& item) {
    m_miniMap->updateIcon(item);
}

void MapLayer::chooseTeleporter(MapTeleporter& from) {
    // Marks the teleporter where the hero stands before the mini-map opens for the choice.
    m_miniMap->lightUpTelep(from);
    m_miniMap->show(true, from.getID());
}

void MapLayer::initReturnCampBtnTutoData(engine::Object*) {
    Tutorial::pointAt(showMenuButton(kHomeButton), getMapMenu());
}

void MapLayer::initMapTaskBtnTutoData(engine::Object*) {
    Tutorial::pointAt(showMenuButton(kMapTaskButton), getMapMenu());
}
