// A map of the package, and one with 16 times its tiles: the argument tells how many times as wide and high.

#include "assets/catalogue.h"
#include "benchmarks/Allocations.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/MapGeo.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/ui/WidgetJsonStorage.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "engine/stage/Scene.h"
#include "tests/skeleton/PackageStage.h"

#include <benchmark/benchmark.h>
#include <regex>
#include <sstream>

namespace {

// Maps are numbered from 0, so these are the files maplevel1000 to maplevel1023.
constexpr int kMaps = 24;
constexpr int kForestMap = 14;  // the largest one with trees
constexpr float kFrame = 1 / 45.0F;

std::string mapFile(int map) {
    return HString::format("maps/maplevel%d.tmx", 1000 + map);
}

// Replaces the first whole number of this attribute by number * factor + offset: `width="30"` with
// factor 4 and offset 0 becomes `width="120"`. The blank before the name keeps "width" from
// matching inside "tilewidth". The attribute must be there, since std::stoi throws on the empty
// text that a failed search leaves.
std::string withNumber(const std::string& line, const std::string& attribute, int factor, int offset) {
    std::smatch found;
    std::regex_search(line, found, std::regex(" " + attribute + "=\"(-?\\d+)\""));
    return found.prefix().str() +
           HString::format(" %s=\"%d\"", attribute, std::stoi(found[1]) * factor + offset) +
           found.suffix().str();
}

/// The map with all its objects, so many times side by side and above each other.
std::string repeated(const std::string& path, int times) {
    // The file is read twice: parsed here for the size of one copy in pixels, and line by line
    // below for the text to be repeated. The second reading depends on the layout of the file,
    // with its indentation and each object on a line of its own.
    const auto* file = engine::make<engine::MapFile>(path);
    const int width = file->getColumns() * static_cast<int>(file->getTileSize().width);
    const int height = file->getRows() * static_cast<int>(file->getTileSize().height);
    std::istringstream lines(engine::Files::readText(path));
    std::string text;
    std::string rows;
    for (std::string line; std::getline(lines, line);) {
        if (line.starts_with("<map") || line.starts_with(" <layer")) {
            text += withNumber(withNumber(line, "width", times, 0), "height", times, 0);
        } else if (line.starts_with("  <object ")) {
            // The offsets are whole map sizes. With 4 copies each way, i = 6 is the copy in column
            // 2 of row 1, so x grows by twice the width and y by one height.
            for (int i = 0; i < times * times; ++i)
                text += withNumber(withNumber(line, "x", 1, i % times * width), "y", 1, i / times * height);
        } else if (std::isdigit(line[0])) {
            // A row of tile numbers is repeated sideways. The last row of a layer has no comma at
            // its end and needs one here, because more numbers follow it. The rows are held back
            // until the layer's data ends.
            for (int i = 0; i < times; ++i)
                rows += line.ends_with(',') ? line : line + ",";
        } else {
            // The first line after the numbers puts out the collected block once for each copy
            // downwards. The comma after the very last number is then removed, and emptying `rows`
            // keeps the block from being written again.
            for (int i = 0; i < times; ++i)
                text += rows;
            if (!std::exchange(rows, "").empty()) text.pop_back();
            text += line;
        }
    }
    return text;
}

/// The hero walks from object to object while the window follows him, with the fog as it is on a first visit.
void BM_MapFrame(benchmark::State& state) {
    PackageStage stage;
    WidgetJsonStorage::shareLayoutStorage()->loadWidgetJson();
    const std::string path = stage.writable() / "map.tmx";
    FileUtil::writeStringToFile(path, repeated(mapFile(kForestMap), static_cast<int>(state.range(0))));
    ResourceLoader& loader = *ResourceLoader::sharedLoader();
    // The generated map and the pictures it needs form one group, which is loaded before the layer
    // is made from the same path.
    loader.addTmxMap("map", path);
    loader.addPListImage("map", &plist_map_elements_forest);
    loader.addPListImage("map", &plist_map_path_forest);
    loader.loadGroup("common");
    loader.loadGroup("map");
    Json::Value player;
    player["base"]["herot"] = 0;
    DataManager::SharedManager().syncData(player);
    MapPvEData& data = MapPvEData::instance();
    Json::Value answer = JsonUtil::GetJsonFromString(R"({"first": true})");
    for (int id = 0; id < 100; ++id)  // nothing is in his way
        answer["states"][std::to_string(id)] = 1;
    data.fromJson(answer);

    MapLayer* layer = MapLayer::create(path);
    if (!layer) return state.SkipWithError("the map cannot be loaded");
    stage.scene()->addChild(layer);
    MapGround& ground = *layer->getMapGround();
    MapHero& hero = *ground.getMapHero();
    // Beside each object of the first copy, where a tap means nothing but the ground.
    std::vector<engine::Point> goals;
    MapGeo& geo = *data.getMapGeo();
    for (const MapItemForHeroAction* object : ground.getMapObjects()) {
        // The spot 3 units to the right of the object is moved to the nearest tile that can be
        // walked on. The first spot that is kept becomes the reference: later ones count only if a
        // path leads to them from there, so the hero can go from any goal to the next.
        const IntPoint tile = geo.nearestPathPoint({object->getVPos().x + 3, object->getVPos().y});
        const bool isReached =
            goals.empty() || !geo.getTileSearcher().findPath(geo.points2map(goals[0]), tile).empty();
        if (isReached && !ground.findSelected(geo.getTileCentre(tile)))
            goals.push_back(geo.getTileCentre(tile));
    }
    hero.changeToPosition(goals[0]);

    std::size_t walks = 0;
    const long allocations = countAllocations();
    for (auto _ : state) {
        // The counter is raised before it is used, so the first walk leads to goals[1], as he
        // already stands on goals[0]. After the last goal he starts over.
        if (!hero.isWalk()) hero.walkTo(goals[++walks % goals.size()]);
        ground.setWinCenter(hero.getPosition());
        stage.step(kFrame);
    }
    // Counted from just before the loop, so this is the average for one frame without the setting
    // up.
    state.counters["allocations"] =
        static_cast<double>(countAllocations() - allocations) / static_cast<double>(state.iterations());
    state.counters["tiles"] = geo.getTileCount();
    state.counters["nodes"] = static_cast<double>(ground.getObjectLayer()->getChildrenCount());
    // The layer goes first, while the resources and the player's data that it was built from are
    // still there.
    stage.scene()->removeAllChildren();
    loader.reset();
    DataManager::SharedManager().reset();
}
// The fixed number of frames, about 67 seconds at 45 a second, gives both sizes the same length of
// walk.
BENCHMARK(BM_MapFrame)->Arg(1)->Arg(4)->Iterations(3000)->Unit(benchmark::kMicrosecond);

/// Where one can walk on a map, each tile cut into so many across and up.
std::unique_ptr<MapGeo> readGrid(int map, int times) {
    const auto* file = engine::make<engine::MapFile>(mapFile(map));
    const engine::Size size{static_cast<float>(file->getColumns() * times),
                            static_cast<float>(file->getRows() * times)};
    // Each cell is one unit wide and high, so the size in units is also the number of cells.
    auto geo = std::make_unique<MapGeo>(size, engine::Size{1, 1}, size);
    const std::vector<std::uint32_t>& gids = file->getLayer("path")->gids;
    for (int y = 0; y < geo->getRows(); ++y) {
        // Integer division leads from a cell back to its tile: with 4 cells to a tile, cell (9, 5)
        // belongs to tile (2, 1). A tile can be walked on where the "path" layer has any number
        // but 0.
        for (int x = 0; x < geo->getColumns(); ++x)
            geo->setPathFlag(x, y, gids[y / times * file->getColumns() + x / times] != 0);
    }
    return geo;
}

struct Way {
    int map = 0;
    IntPoint from, to;
    std::size_t length = 0;
};

// Searches a path to every tile of the map and keeps the longest; among equals the first one found
// stays. A tile that cannot be reached gives an empty path and never wins. That is one search for
// each tile, so this belongs in the preparation and not in a timed loop.
Way longestWayFrom(MapGeo& geo, int map, IntPoint from) {
    Way longest;
    for (int y = 0; y < geo.getRows(); ++y) {
        for (int x = 0; x < geo.getColumns(); ++x) {
            const std::size_t length = geo.getTileSearcher().findPath(from, {x, y}).size();
            if (length > longest.length) longest = {map, from, {x, y}, length};
        }
    }
    return longest;
}

void BM_MapLongestPath(benchmark::State& state) {
    const PackageStage stage;
    Way longest;
    for (int map = 0; map < kMaps; ++map) {
        const auto geo = readGrid(map, 1);
        // The longest way begins where the longest from anywhere ends.
        const Way way = longestWayFrom(*geo, map, longestWayFrom(*geo, map, geo->nearestPathPoint({})).to);
        // Only a strictly longer way replaces the best so far, and it carries its map's number,
        // which is needed to read that grid again below.
        if (way.length > longest.length) longest = way;
    }
    const int times = static_cast<int>(state.range(0));
    const auto geo = readGrid(longest.map, times);
    std::size_t length = 0;
    for (auto _ : state) {
        // The ends are scaled with the grid: tile (5, 3) becomes cell (20, 12) at 4 cells to a
        // tile, the top left cell of that tile. The way thus joins the same places at both sizes,
        // but over more cells.
        length = geo->getTileSearcher()
                     .findPath({longest.from.x * times, longest.from.y * times},
                               {longest.to.x * times, longest.to.y * times})
                     .size();
    }
    state.counters["steps"] = static_cast<double>(length);
}
BENCHMARK(BM_MapLongestPath)->Arg(1)->Arg(4)->Iterations(500)->Unit(benchmark::kMicrosecond);

}  // namespace
