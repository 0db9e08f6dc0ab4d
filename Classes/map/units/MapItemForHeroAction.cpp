/*
 * Puts an object on its tile, gives it a halo if its render config wants one, and carries its
 * requests to the server. A subclass calls ask with a callback; the reply arrives in hear, which
 * passes it on. The figure is shared with the subclasses, which choose its skeleton, while update
 * advances it here.
 */
#include "Classes/map/units/MapItemForHeroAction.h"

#include "Classes/configs/MapFactionType.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/MapHelper.h"
#include "Classes/map/units/MapItemHalo.h"
#include "Classes/utils/ViewUtil.h"
#include "net/GameNet.h"
#include "skeleton/Skeleton.h"

namespace {

constexpr float kReachInTiles = 1.5f;
/// The share of its size at which a tap still misses it, both edges together.
constexpr float kSelectMargin = 0.15f;
constexpr float kHaloHeight = 0.11f;

}  // namespace

bool MapItemForHeroAction::init(const MapItemType& type, const engine::Rect& rect, int id) {
    // This has to come first: it sets the position that getVPos reads below, and the type that the
    // render config and isEnemy depend on.
    MapItemWithType::init(type, rect, id, true);
    const MapGeo& geo = *MapPvEData::instance().getMapGeo();
    // Heroes keep the tile they are on. Others move to the nearest path point, because
    // getStopPosition by default sends the hero to their own tile.
    const bool walks = &type == &MapItemType::hero || &type == &MapItemType::hero_follower;
    setPosition(geo.getTileCentre(walks ? getVPos() : geo.nearestPathPoint(getVPos())));
    const HeroActionRenderConfig* config = getHeroActionRenderConfig();
    if (config && config->halo) addHalo();
    return true;
}

void MapItemForHeroAction::addHalo() {
    // An enemy gives (false, false), the player's hero, when friendly, (true, false), and another
    // friendly unit (true, true).
    m_halo = MapItemHalo::create(!isEnemy(), !isEnemy() && getItemType() != &MapItemType::hero);
    m_halo->setPosition(pointInSize(getContentSize(), 0.5f, kHaloHeight));
    addChild(m_halo, -1);
}

void MapItemForHeroAction::update(float seconds) {
    if (m_halo) m_halo->update(seconds);
    m_figure.advance(seconds);
}

void MapItemForHeroAction::showLooping(const ResourceData& skeleton, const char* animation) {
    m_figure.show(*this, skeleton, getInnerMidPoint());
    m_figure.play(animation, MapFigure::kLoop);
}

bool MapItemForHeroAction::isEnemy() const {
    const MapFactionType* faction = getItemType()->faction;
    return faction == &MapFactionType::enemy || faction == &MapFactionType::creep;
}

const HeroActionRenderConfig* MapItemForHeroAction::getHeroActionRenderConfig() const {
    return MapManualConfigs::getHeroActionRenderConfig(getItemType());
}

// --- Its place ---

bool MapItemForHeroAction::hitTest(engine::Point point) const {
    return point.distance(getPosition()) < MapHelper::getMapTileGridSize(kReachInTiles);
}

engine::Rect MapItemForHeroAction::getSelectRect() const {
    const engine::Rect bounds = getBoundRect();
    // Half the margin goes at each edge: bounds of 100 by 100 give a rectangle of 85 by 85 that
    // begins 7.5 further in.
    return {pointInRect(bounds, kSelectMargin / 2, kSelectMargin / 2), bounds.size * (1 - kSelectMargin)};
}

float MapItemForHeroAction::getFigureLandY() const {
    // The base version is named outright because subclasses override getLandY with a call to this
    // method, and a virtual call would recurse without end. The figure's offsets are in the
    // object's space, hence the scale: an edge at 100, offsets 12 and 3 and scale 2 give 130.
    return MapItemWithType::getLandY() + (m_figure->getPositionY() + m_figure->getGpPoint().y) * getScaleY();
}

// --- The server ---

void MapItemForHeroAction::ask(int command, const Json::Value& body, const OnReply& onSuccess) {
    // Leaving before m_onSuccess is replaced keeps the open request paired with its own callback.
    if (isAsking()) return;
    m_onSuccess = onSuccess;
    m_request = GameNet::instance().send(command, body, {this, &MapItemForHeroAction::hear}, true);
}

void MapItemForHeroAction::hear(NetResponse* reply) {
    // The player may be at home by now, or on another map.
    if (reply->result == 0 && isRunning()) m_onSuccess(reply);
}

Json::Value MapItemForHeroAction::idBody() const {
    Json::Value body;
    body[SPara::kID] = getID();
    return body;
}

Json::Value MapItemForHeroAction::pveBody() const {
    Json::Value body = idBody();
    body["t"] = "pve";
    return body;
}
