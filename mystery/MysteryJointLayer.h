#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "mystery/MysteryMapJoint.h"

class AnimationPlayer;

/// All nodes of the mystery land, with an arrow over the next. It gets its touches from the
/// `MysteryMapLayer`.
class MysteryJointLayer : public MyWidgetLayer {
public:
    bool init();
    /// Puts the arrow over the next node. The nodes follow the player's way by themselves.
    void refresh() override;

    /// In the order of the table.
    [[nodiscard]] const std::vector<MysteryMapJoint*>& getJoints() const { return m_joints; }
    /// The first with this id, or null.
    [[nodiscard]] MysteryMapJoint* getJointById(int id) const;

    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    /// Returns the root, or null.
    MysteryMapJoint* createMapJoints();
    void addArrow();

    std::vector<MysteryMapJoint*> m_joints;
    MysteryMapJoint* m_touched = nullptr;
    engine::Node* m_arrow = nullptr;
    AnimationPlayer* m_arrowPlayer = nullptr;  // null when the skeleton is missing
};
