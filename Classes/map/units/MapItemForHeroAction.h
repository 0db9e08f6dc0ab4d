#pragma once

#include "Classes/map/units/MapFigure.h"
#include "Classes/map/units/MapItemWithType.h"
#include "net/NetRequest.h"

#include <json/forwards.h>

class MapItemHalo;
struct HeroActionRenderConfig;

/// An object that the hero can go to, and that does something when he stops there.
///
/// It stands on the centre of the nearest tile that can be walked on.
class MapItemForHeroAction : public MapItemWithType {
public:
    bool init(const MapItemType& type, const engine::Rect& rect, int id);
    /// Advances its halo and its figure.
    void update(float seconds) override;

    virtual void onHeroStop() {}
    /// The server has told its state anew, which the player may not have seen change.
    virtual void followState() {}
    /// Whether it waits for the server.
    [[nodiscard]] bool isAsking() const { return m_request.isOpen(); }

    [[nodiscard]] bool isEnemy() const;
    [[nodiscard]] bool isUnbeatenEnemy() const { return isEnemy() && getUnitState() == 0; }
    /// Null for a kind that has none.
    [[nodiscard]] const HeroActionRenderConfig* getHeroActionRenderConfig() const;

    /// Within a tile and a half.
    [[nodiscard]] bool hitTest(engine::Point point) const override;
    /// Where a tap means it.
    [[nodiscard]] engine::Rect getSelectRect() const;
    /// Where a teleport sets the hero down.
    [[nodiscard]] engine::Point getStepPoint() const { return getPosition(); }
    /// Whether the player has to confirm the walk to it.
    [[nodiscard]] virtual bool getShowInteractiveFlag() const { return true; }

protected:
    using OnReply = engine::Callback<void(NetResponse*)>;

    /// Shows a skeleton at its middle, in an animation that goes on for ever.
    void showLooping(const ResourceData& skeleton, const char* animation);
    /// For `getLandY` of those whose figure stands anywhere but on the rectangle's lower edge.
    [[nodiscard]] float getFigureLandY() const;

    /// Sends a request while the player waits, unless its last one is still open. Only a success is told, and
    /// only while the object is on stage.
    void ask(int command, const Json::Value& body, const OnReply& onSuccess);
    /// The bodies that name it: by its number alone, and as an object of a PvE map.
    [[nodiscard]] Json::Value idBody() const;
    [[nodiscard]] Json::Value pveBody() const;

    MapFigure m_figure;

private:
    void addHalo();
    void hear(NetResponse* reply);

    MapItemHalo* m_halo = nullptr;
    NetRequest m_request;
    OnReply m_onSuccess;
};
