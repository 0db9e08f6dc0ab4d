/*
 * Builds the map's joints from the configuration table, links them into a tree and keeps an arrow
 * over the node to be played next. Drawing starts at the root and passes from parent to follower,
 * while touches and lookups go through the flat list. A touch picks a joint when it begins and
 * clicks it only if it also ends there.
 */
#include "mystery/MysteryJointLayer.h"

#include "assets/catalogue.h"
#include "mystery/MysteryWay.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

bool MysteryJointLayer::init() {
    if (MysteryMapJoint* root = createMapJoints()) root->drawJoint();
    addArrow();
    scheduleUpdate();
    return true;
}

MysteryMapJoint* MysteryJointLayer::createMapJoints() {
    MysteryMapJoint* root = nullptr;
    // A parent must stand before its children in the table, because getJointById knows only the
    // joints made so far. A joint whose parent is not found is still added, but drawJoint never
    // reaches it from the root.
    for (const MysteryLandNodeConfig& row : MysteryLandConfig::_instance.nodes) {
        auto* joint = engine::make<MysteryMapJoint>(row);
        if (row.getParentId() == -1) {
            root = joint;
        } else if (MysteryMapJoint* parent = getJointById(row.getParentId())) {
            parent->addChildNode(joint);
        }
        addChild(joint);
        m_joints.push_back(joint);
    }
    return root;
}

MysteryMapJoint* MysteryJointLayer::getJointById(int id) const {
    const auto found = std::ranges::find(m_joints, id, &MysteryMapJoint::getId);
    return found == m_joints.end() ? nullptr : *found;
}

// --- The arrow ---

void MysteryJointLayer::addArrow() {
    m_arrow = engine::make<engine::Node>();
    addChild(m_arrow, 1);
    Skeleton* skeleton = nullptr;
    SkeletonFactory::sharedManager()->createSkeletonAndAnimation(spine_mystery_arrow, skeleton, m_arrowPlayer,
                                                                 true);
    // The arrow's node stays, only empty, so refresh can move and hide it without a check.
    if (!m_arrowPlayer) return;
    m_arrow->addChild(skeleton);
    m_arrowPlayer->setLoop(true);
    m_arrowPlayer->reset(false);
    m_arrowPlayer->play();
}

void MysteryJointLayer::refresh() {
    const MysteryMapJoint* next = getJointById(nextMysteryNode());
    m_arrow->setVisible(next != nullptr);
    // The bounding box has its height only after drawJoint has set the content size. An id without
    // a joint hides the arrow.
    if (next) m_arrow->setPosition({next->getPositionX(), next->getBoundingBox().maxY()});
}

void MysteryJointLayer::update(float seconds) {
    if (m_arrowPlayer && m_arrow->isVisible()) m_arrowPlayer->update(seconds);
}

// --- Touches ---

bool MysteryJointLayer::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    m_touched = nullptr;
    // There is no early exit: where joints overlap, the later one in the table wins.
    for (MysteryMapJoint* joint : m_joints) {
        if (joint->isInReach() && joint->hitTest(touch->getLocation())) m_touched = joint;
    }
    return m_touched != nullptr;
}

void MysteryJointLayer::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    // Cleared before the click, so the same touch cannot trigger the joint twice. A finger that
    // has slid off the joint does nothing.
    MysteryMapJoint* joint = std::exchange(m_touched, nullptr);
    if (joint && joint->hitTest(touch->getLocation())) joint->onClick();
}
