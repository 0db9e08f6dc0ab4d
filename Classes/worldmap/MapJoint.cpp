/*
 * Places the flag of a map on its page and answers taps on it. `init` only copies the table's row;
 * the flags come later, when `drawJoint` goes from the root down through the children.
 */
#include "Classes/worldmap/MapJoint.h"

#include "Classes/configs/MapConfigs.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/worldmap/FlagWithStars.h"
#include "Classes/worldmap/MapJointView.h"
#include "Classes/worldmap/MapProgress.h"
#include "Classes/worldmap/WorldmapDescLayer.h"

namespace {

/// The flag's foot begins so far below the joint.
constexpr float kFlagDrop = 5;

// A player whose level suffices is told to finish the map before; others are told the level they
// need. Levels count from 0 but are shown from 1, so 9 reads as 10.
std::string whyClosed(int map) {
    const int level = Singleton<MapConfigs>::sharedInstance().getMapOpenLevel(map);
    if (DataManager::SharedManager().getLevel() >= level)
        return HString::format(LOC_STR("str_kill_every_enemy"), MapConfigs::getMapName(map - 1));
    return HString::format("%s, %s", LOC_STR("str_uncivilized"),
                           UIHelper::getString(LOC_STR("str_necessary_level"), std::to_string(level + 1LL)));
}

}  // namespace

bool MapJoint::init(MapJointView* view, const MapJointConfig& row) {
    m_view = view;
    m_id = row.getId();
    m_position = {static_cast<float>(row.getX()), static_cast<float>(row.getY())};
    return true;
}

void MapJoint::drawJoint() {
    const MapType* mode = m_view->getMapType();
    m_flag = FlagWithStars::create(FlagWithStars::stateOf(mode, m_id), mode, m_id);
    // A flag 40 wide on a joint at (200, 100) goes to (180, 95).
    m_flag->setPosition(m_position - engine::Point{m_flag->getContentSize().width / 2, kFlagDrop});
    m_view->addChild(m_flag, 1);
    for (MapJoint* child : m_children)
        child->drawJoint();
}

bool MapJoint::hitTest(engine::Point point) const {
    // A joint that was never drawn has no flag and cannot be hit.
    return m_flag && m_flag->hitTest(point);
}

void MapJoint::onClick() const {
    // Whether it is open is asked at the tap, not taken from the flag drawn earlier.
    progressOf(m_view->getMapType()).isOpen(m_id) ? showMapDetail() : ToastBox::show(whyClosed(m_id));
}

void MapJoint::showMapDetail() const {
    openDialog<WorldmapDescLayer>(m_view->getMapType(), m_id);
}
