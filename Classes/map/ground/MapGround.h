#pragma once

#include "Classes/map/ground/MapBoard.h"
#include "Classes/map/IntPoint.h"
#include "Classes/ui/TouchHold.h"

#include <memory>
#include <string>

class MapCamp;
class MapHero;
class MapInstantItemManager;
class MapItemForHeroAction;
class MapItemWithType;
class MapObstacleItem;
class WarFog;

/// One loaded map: its tiles, all that stands on it, the hero, and the fog over them.
///
/// It belongs to the current `MapLayer`, which calls its `update`. What is outside the window is neither
/// drawn nor updated. Points are in units of the map; look-ups give null when they find nothing.
class MapGround : public MapBoard {
public:
    /// Above every object of the map, and above the fog.
    static constexpr int kOverlayZ = 20003;

    MapGround();
    ~MapGround() override;
    /// Null when the map's file is not loaded, or cannot be played.
    [[nodiscard]] static MapGround* create(const std::string& path) { return engine::make<MapGround>(path); }
    bool init(const std::string& path);

    [[nodiscard]] const std::string& getResourceFile() const { return m_path; }
    [[nodiscard]] const std::string& getMapID() const { return getMap()->getMapId(); }
    [[nodiscard]] MapHero* getMapHero() const { return m_hero; }
    [[nodiscard]] MapCamp* getCamp() const { return m_camp; }
    void setCamp(MapCamp* camp) { m_camp = camp; }
    [[nodiscard]] WarFog* getWarFog() const { return m_fog; }
    [[nodiscard]] MapInstantItemManager& getInstantItemManager() const { return *m_instantItems; }
    /// Holds all that stands on the map, with the z of `posy2ZOrder`.
    [[nodiscard]] engine::Node* getObjectLayer() const { return m_objectLayer; }
    [[nodiscard]] engine::Node* getMaskLayer() const { return m_maskLayer; }

    // --- Objects. None but the hero may move once it is there ---
    void addItem(MapItemWithType* item);
    /// A mere picture.
    void addDecoration(engine::Node* picture);
    /// All that the hero can go to, in the order of the file; he is not among them.
    [[nodiscard]] const std::vector<MapItemForHeroAction*>& getMapObjects() const { return m_objects; }
    [[nodiscard]] MapItemForHeroAction* findItemByID(int id) const;
    /// What a tap at the point means.
    [[nodiscard]] MapItemForHeroAction* findSelected(engine::Point point);
    /// The door or road block, open or not, and the unbeaten enemy within whose reach the point is.
    [[nodiscard]] MapObstacleItem* hitTestObstacle(engine::Point point) const;
    [[nodiscard]] MapItemForHeroAction* hitTestEnemy(engine::Point point) const;
    /// Whether the step from a tile to the next would lead through a closed door or road block.
    [[nodiscard]] bool isCrossing(IntPoint from, IntPoint to) const;
    /// The server has told the objects' states anew.
    void followStates();

    void onClick(engine::Point point);

    // --- Guides ---
    /// Until the map's story is told, no object is explained.
    [[nodiscard]] bool getMapPlotGuided() const { return m_isPlotGuided; }
    void setMapPlotGuided(bool guided) { m_isPlotGuided = guided; }
    /// Starts the guidance for something near the hero that the player has not met yet; true when it has.
    bool checkGuide();
    /// What that is about; null for the mini-map.
    [[nodiscard]] MapItemWithType* getGuideItem() const { return m_guideItem.get(); }
    /// Moves the window there, deaf to all touches, and then calls back.
    void setGuideItemWinCenter(const engine::Callback<void()>& then);

    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;
    void draw(engine::Renderer& renderer) override;

protected:
    void adjustWinPos() override;
    void forget(const engine::Node& node) override;

private:
    /// Something that is hidden outside the window.
    struct Sight {
        engine::Rect bounds;
        engine::Node* node;
        MapItemWithType* item;  // the same node, unless it is a mere picture
    };

    /// Whether a step leads from the tile out of the obstacle's reach.
    [[nodiscard]] static bool isAtEdge(const MapObstacleItem& obstacle, IntPoint tile);
    /// Back to where the way begins, should he have no way to there: the server keeps the doors and road
    /// blocks, and each device his place, so that they need not fit.
    void freeHero();
    void checkChildVisible();
    [[nodiscard]] bool isDueForGuide(const MapItemWithType& item) const;
    void showGuideItem(float);

    std::string m_path;
    engine::Color4B m_groundColor;
    engine::Node* m_objectLayer = nullptr;
    engine::Node* m_maskLayer = nullptr;
    MapHero* m_hero = nullptr;
    MapCamp* m_camp = nullptr;
    WarFog* m_fog = nullptr;
    std::unique_ptr<MapInstantItemManager> m_instantItems;

    std::vector<MapItemForHeroAction*> m_objects;
    std::vector<Sight> m_sights;
    /// Those in the window that move.
    std::vector<MapItemWithType*> m_awake;
    engine::Rect m_checkedWindow;

    bool m_isPlotGuided = false;
    engine::WeakRef<MapItemWithType> m_guideItem;
    engine::Callback<void()> m_onGuideItemShown;
    TouchHold m_touchHold;
};
