/*
 * Builds one page: the picture of a set, a joint for each row of its table, then the flags from
 * the root down. `m_joints` owns the joints, while the links between them and `m_touched` are
 * plain pointers. A touch is remembered when it begins and counts as a click only if it ends on
 * the same flag.
 */
#include "Classes/worldmap/MapJointView.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/MyScene.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/base/Log.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>

bool MapJointView::init(int set, const MapType* mode) {
    m_set = set;
    m_mode = mode;
    setCascadeOpacity(true);
    initBackground();
    if (MapJoint* root = createMapJoints()) root->drawJoint();
    return true;
}

void MapJointView::initBackground() {
    // Each page takes the size of the first set's picture, whatever its own measures.
    setContentSize(ResourceDataHelper::getTextureRect(image_w_map0).size);
    const auto* picture = dynamic_cast<const ImageData*>(
        ResourceData::GetResourceDataByNameAndType(HString::format("w_map%d", m_set).c_str(), "image"));
    if (!picture) return engine::Log::assertion("Couldn't load image", __FILE__, __func__, __LINE__);
    // So that it is released with the scene.
    ResourceLoader::sharedLoader()->addSingleImage(MyScene::kResource_WorldMap, picture);
    UIHelper::addNodeToCenter(this, UIHelper::createSprite(*picture));
}

MapJoint* MapJointView::createMapJoints() {
    const auto set =
        Singleton<MapConfigs>::sharedInstance().getMapConfigsBySetId(static_cast<unsigned>(m_set));
    if (!set) return nullptr;
    MapJoint* root = nullptr;
    for (const MapJointConfig& row : set->getJoints()) {
        MapJoint* joint = MapJoint::create(this, row);
        // The parent is sought among the joints made so far, so its row must come before those of
        // its children. A joint whose parent is not found is kept but never drawn. As no joint can
        // find itself or a later one, the links form no loop and `drawJoint` comes to an end.
        if (row.getParentId() == -1) {
            root = joint;
        } else if (MapJoint* parent = getMapJointById(row.getParentId())) {
            parent->addChildNode(joint);
        }
        m_joints.emplace_back(joint);
    }
    return root;
}

MapJoint* MapJointView::getMapJointById(int id) const {
    const auto found =
        std::ranges::find_if(m_joints, [id](const auto& joint) { return joint->getId() == id; });
    return found == m_joints.end() ? nullptr : found->get();
}

bool MapJointView::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    // Where flags overlap, the one whose row comes first is taken.
    const auto found = std::ranges::find_if(
        m_joints, [touch](const auto& joint) { return joint->hitTest(touch->getLocation()); });
    m_touched = found == m_joints.end() ? nullptr : found->get();
    return m_touched != nullptr;
}

void MapJointView::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    // Cleared before the click is handled, so that no press is left over once a dialog is open.
    const MapJoint* joint = std::exchange(m_touched, nullptr);
    if (joint && joint->hitTest(touch->getLocation())) joint->onClick();
}

void MapJointView::ccTouchCancelled(engine::Touch*, engine::Event*) {
    m_touched = nullptr;
}
