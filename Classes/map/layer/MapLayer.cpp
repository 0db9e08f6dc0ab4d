#include "Classes/map/layer/MapLayer.h"

#include "Classes/map/ground/MapGround.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Motion.h"
#include "guidance/TaskGuideManager.h"
#include "guidance/Tutorial.h"

namespace {

constexpr float kFocusSeconds = 0.5f;

}  // namespace

MapLayer::~MapLayer() {
    if (_currentInstance == this) _currentInstance = nullptr;
}

bool MapLayer::init(const std::string& path) {
    BoardLayer::init();
    if (!MapGround::create(path)) return false;
    addBoardNode(m_ground, 0);
    return true;
}

void MapLayer::onEnter() {
    BoardLayer::onEnter();
    TaskGuideManager::SharedManager().createGuideLayer(getParent(), this);
    EventUtil::addListener(this, &MapLayer::focusHero, MyProtocal::kMapFocusHero);
    EventUtil::addListener(this, &MapLayer::pointAtHomeButton, MyProtocal::TutoMsg_Map_ReturnCampBtn);
    EventUtil::addListener(this, &MapLayer::pointAtMapTaskButton, MyProtocal::TutoMsg_Map_MapTaskBtn);
}

void MapLayer::onExit() {
    for (const char* event : {MyProtocal::kMapFocusHero, MyProtocal::TutoMsg_Map_ReturnCampBtn,
                              MyProtocal::TutoMsg_Map_MapTaskBtn}) {
        EventUtil::removeListener(this, event);
    }
    BoardLayer::onExit();
}

void MapLayer::update(float seconds) {
    BoardLayer::update(seconds);
    m_ground->update(seconds);
}

// --- Fingers ---

void MapLayer::onTouchDrag(engine::Point delta) {
    if (delta == engine::Point() || m_ground->isMoving()) return;
    m_ground->setPosition(m_ground->getPosition() + delta);
    m_ground->setScale(getDefBoardScale());
}

void MapLayer::onTouchDragEnd() {}

void MapLayer::onTouchClick(engine::Point inWindow) {
    m_ground->onClick(winPos2Map(inWindow));
}

void MapLayer::focusHero(engine::Object*) {
    const engine::Point away = m_ground->getWinCenter() - m_ground->getMapHero()->getPosition();
    m_ground->stopAllActions();
    m_ground->runAction(engine::make<engine::MoveBy>(kFocusSeconds, away * m_ground->getScale()));
}

// --- The HUD and the mini-map ---

engine::Layer* MapLayer::getMapMenu() const {
    return nullptr;
}

engine::Node* MapLayer::showMenuButton(MenuButton) {
    return nullptr;
}

void MapLayer::updateMiniMapIcon(MapItemForHeroAction&) {}

void MapLayer::chooseTeleporter(MapTeleporter&) {}

void MapLayer::pointAtHomeButton(engine::Object*) {
    Tutorial::pointAt(showMenuButton(kHomeButton), getMapMenu());
}

void MapLayer::pointAtMapTaskButton(engine::Object*) {
    Tutorial::pointAt(showMenuButton(kMapTaskButton), getMapMenu());
}
