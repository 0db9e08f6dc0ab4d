/*
 * Turns a map's file into a ground that can be played. The tile map comes first, since its sizes
 * set up the geometry in `MapPvEData`, in which the walkable tiles are then marked. A map without
 * such a tile is refused before the hero is placed and before there are objects. Each object of
 * the file then becomes a static item, an item from the factory or a mere picture.
 */
#include "Classes/map/ground/MapLoader.h"

#include "Classes/configs/MapItemType.h"
#include "Classes/configs/MapManualConfigs.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/units/MapItemFactory.h"
#include "Classes/map/units/MapItemForHeroAction.h"
#include "Classes/map/units/MapStaticItem.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/loadres/TmxResourceUnit.h"
#include "engine/sprites/Sprite.h"

bool MapLoader::loadFromFile(const std::string& path) {
    const TmxResourceUnit* unit = TmxResourceUnit::find(path);
    if (!unit) {
        engine::Log::assertion("MapLoader::loadFromFile TmxResourceUnit* unit can't not be null", __FILE__,
                               __func__, __LINE__);
        return false;
    }
    engine::MapFile* file = unit->getMapFile();
    if (!m_ground.TileMap::init(file)) return false;

    MapPvEData& map = MapPvEData::instance();
    const engine::Size tiles{static_cast<float>(file->getColumns()), static_cast<float>(file->getRows())};
    map.initGeo(tiles, file->getTileSize(), m_ground.getContentSize());
    if (!initPathinfo("path")) {
        engine::Log::line("%s: the map has no way to walk on", path.c_str());
        return false;
    }
    map.placeHero();
    initObjectLayer(*unit);
    return true;
}

bool MapLoader::initPathinfo(const std::string& layerName) {
    const engine::TileLayer* layer = m_ground.getLayer(layerName);
    if (!layer) return false;
    MapGeo& geo = *MapPvEData::instance().getMapGeo();
    bool hasWay = false;
    for (int row = 0; row < geo.getRows(); ++row) {
        for (int column = 0; column < geo.getColumns(); ++column) {
            if (m_ground.getMap()->getTileProperties(layer->gidAt(column, row)).getInteger("pathinfo") == 0)
                continue;
            // The geometry counts rows from the bottom: with 10 rows, row 0 of the file becomes
            // row 9 here.
            geo.setPathFlag(column, geo.getRows() - row - 1, true);  // the file counts from the top
            hasWay = true;
        }
    }
    return hasWay;
}

void MapLoader::initObjectLayer(const TmxResourceUnit& unit) {
    for (const TmxObjInfo& object : unit.getObjects()) {
        // The first match wins: a type with a static configuration is not looked up as an item,
        // and the gid counts only when neither table knows the type.
        if (const StaticItemRenderConfig* config = MapManualConfigs::getStaticItemConfig(object.unitType)) {
            m_ground.addItem(MapStaticItem::create(*config, object.rect));
        } else if (MapItemType::Get(object.unitType)) {
            // The factory may give null; such an object is left out, and the loading goes on.
            if (MapItemForHeroAction* item = MapItemFactory::createMapItem(object)) m_ground.addItem(item);
        } else if (object.gid != 0) {
            loadSpiteFromGid(object);
        } else {
            engine::Log::line("Load Map: Wrong UintType : %s, and gid == 0 ", object.unitType.c_str());
        }
    }
}

void MapLoader::loadSpiteFromGid(const TmxObjInfo& object) {
    const engine::MapFile::Tileset* tileset = m_ground.getMap()->getTileset(object.gid);
    const std::string file = tileset ? getFileNameFromPath(tileset->image) : "";
    // The frame is named like the tileset's picture without its ending: "tree.png" gives "tree".
    // Without a dot, `rfind` gives `npos` and the whole name is kept.
    engine::Sprite* sprite = engine::Sprite::fromFrame(file.substr(0, file.rfind('.')));
    if (!sprite) {
        engine::Log::assertion("MapLoader::loadSpiteFromGid sprite cann't be null", __FILE__, __func__,
                               __LINE__);
        return;
    }
    // The object's place is the origin of its rectangle, so the picture must hang by its corner
    // and not by its middle.
    sprite->setAnchorPoint({});
    sprite->setPosition(object.rect.origin);
    m_ground.addDecoration(sprite);
}
