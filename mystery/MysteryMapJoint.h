#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <vector>

class ImageData;
class MysteryLandNodeConfig;

/// A fight or a treasure in the mystery land. The nodes form a tree; its anchor is its middle.
class MysteryMapJoint : public MyWidgetLayer {
public:
    bool init(const MysteryLandNodeConfig& row);

    [[nodiscard]] int getId() const { return m_id; }
    [[nodiscard]] bool isWarNode() const { return m_isWar; }
    /// The next node can be tapped, and so can the fights that are won.
    [[nodiscard]] bool isInReach() const;

    /// One that follows it; it stays where it is in the scene.
    void addChildNode(MysteryMapJoint* child) { m_followers.push_back(child); }
    /// Shows it and all that follow it. Until then it has no size.
    void drawJoint();
    /// A treasure's box is open once the player has passed it.
    void refresh() override { updateImage(); }

    /// With a point of the world.
    [[nodiscard]] bool hitTest(engine::Point point) const;
    void onClick();

private:
    /// Null when the catalogue has none.
    [[nodiscard]] const ImageData* getImageData() const;
    void updateImage();

    void showRewardDialog() const;
    void showEnemyStatDialog() const;
    void reqEnemyStat();
    void reqEnemyStatNetCallBack(NetResponse* reply);

    void offerChances();
    void failResetCallback(int button, void*);
    void failResetNetCallback(NetResponse* reply);

    int m_id = 0;
    bool m_isWar = false;
    std::vector<MysteryMapJoint*> m_followers;
    engine::Sprite* m_sprite = nullptr;
};
