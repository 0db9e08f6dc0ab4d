/*
 * Reads the skin out of a map file, gives sizes on the map and starts a fight from it. The sizes
 * and the fight use the map held by MapPvEData, so that has to be loaded first. The skin needs
 * nothing but the file.
 */
#include "Classes/map/MapHelper.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/SPara.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/map/MapGeo.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SceneManager.h"
#include "Classes/war/ui/RenderUnitHelper.h"
#include "Classes/war/ui/WarInfoData.h"
#include "engine/data/Files.h"

#include <sstream>

std::string MapHelper::getSkinFromMapFile(const std::string& path) {
    constexpr int kLines = 10;
    constexpr std::string_view kValue = "value=\"";
    std::istringstream text(engine::Files::readText(path));
    std::string line;
    for (int i = 0; i < kLines && std::getline(text, line); ++i) {
        // The name and the value must stand on the same line; a line with the name alone is passed
        // over and the search goes on.
        if (line.find("name=\"skin\"") == std::string::npos) continue;
        const std::size_t value = line.find(kValue);
        if (value == std::string::npos) continue;
        const std::size_t begin = value + kValue.size();
        // Takes what lies between the quotes: value="ice" gives ice. When the closing quote is
        // missing, the count becomes huge and substr stops at the end of the line.
        const std::string skin = line.substr(begin, line.find('"', begin) - begin);
        engine::Log::line("%s: the skin is %s", getFileNameFromPath(path).c_str(), skin.c_str());
        return skin;
    }
    return "";
}

float MapHelper::getMapTileGridSize(float tiles) {
    // Uses the width alone: with tiles 32 wide, 2.5 tiles give 80.
    return tiles * MapPvEData::instance().getMapGeo()->getTileSize().width;
}

float MapHelper::getMapSkeletonScale(const ClassType& type) {
    constexpr float kShareOfBattleSize = 0.7f;
    // A unit drawn at 0.5 in battle gets 0.5 * 0.7 = 0.35 on the map.
    return RenderUnitHelper::getSkeletonScale(type.toUnitType()) * kShareOfBattleSize;
}

void MapHelper::switch2FightAt(int creepId, engine::Point point) {
    // The fight gets its parameters over this board, so they are put there before the scene is
    // changed. The creep travels as JSON text, for instance {"CreepID":7}.
    SharedMapManager& board = SharedMapManager::sharedManager();
    board.putValue(MyProtocal::kFightType, WarInfoData::kPve);
    board.putValue(MyProtocal::kAttach,
                   JsonUtil::toCompactText(JsonBuilder().set("CreepID", creepId).build()));
    board.putValue(SPara::kX, point.x);
    board.putValue(SPara::kY, point.y);
    board.putValue(SPara::kMapSkin, MapPvEData::instance().getSkin());
    SceneManager::sharedManager().runScene(SceneManager::kFight, SceneManager::kFlash);
}
