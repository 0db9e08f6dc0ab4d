/*
 * Stores a wall as a unit of fixed class, level and place, so that only its life varies.
 */
#include "Classes/war/WallInfo.h"

#include "Classes/configs/ClassType.h"

std::shared_ptr<WallInfo> WallInfo::create(int life) {
    return create({ClassType::wall_none.id, life}, 0);
}

std::shared_ptr<WallInfo> WallInfo::create(const std::vector<int>& row, int version) {
    auto wall = std::make_shared<WallInfo>();
    wall->initiate(row, version);
    return wall;
}

std::vector<int> WallInfo::getData() const {
    return {getClassType()->id, m_life};
}

int WallInfo::initiate(const std::vector<int>& row, int /*version*/) {
    setLevel(0);
    // The row's class id is not read. The level is set before this, as the class lookup uses it.
    setClassType(&ClassType::wall_none);
    setLeftBottom(7, 0);
    m_life = row[1];
    return 2;
}
