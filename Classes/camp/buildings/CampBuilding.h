#pragma once

#include "engine/stage/Node.h"
#include "skeleton/AnimDelegate.h"
#include "skeleton/AnimItem.h"

#include <string>
#include <vector>

class CampForeground;
class CampUI;
class CampUpgradeLayer;
class ImageData;
class VisitFriendData;
class WidgetLayout;
struct NetResponse;

namespace engine {
class ParticleSystem;
}

/// What stands in one widget of the camp's layout: its picture, its badge, its fire, and the bubbles over it.
///
/// The widget's children tell where these go: "upgrade" the badge, "bubble_left" and "bubble_right" the
/// bubbles, "fire_big", "fire_mid" and "fire_small" the flames. What has no such child is left out.
///
/// The player pays to put out his own fires. In a friend's camp nothing opens: the bubbles offer what he may
/// do for the friend. The node itself shows nothing; it is a child of the foreground, which updates it.
class CampBuilding : public engine::Node, public AnimDelegate {
public:
    enum CampBuildingType : int {
        kNone = 0,
        kForge = 1,
        kBarracks = 2,
        kTownCenter = 3,
        kShop = 4,
        kUnitlab = 5,
        kUnion = 6,
        kGate = 9,
        kMine = 10,
        kWorldBoss = 12,
        kBarbecue = 14,
        kLottery = 15,
        kTestTower = 16,
    };
    enum TouchFlag { kMissed = 0, kLeftBubble = 1, kRightBubble = 2, kBody = 5 };

    /// How the server calls it; empty for what cannot burn.
    [[nodiscard]] static std::string getBuildingKey(CampBuildingType type);
    /// The key of the text on its badge; may be empty.
    [[nodiscard]] static std::string getBuildingName(CampBuildingType type);

    bool init(CampForeground* foreground, WidgetLayout* widget, CampBuildingType type);
    void update(float seconds) override;
    /// For the foreground's `refresh`.
    virtual void refresh();

    [[nodiscard]] CampBuildingType getBuildingType() const { return m_type; }
    [[nodiscard]] CampForeground* getCampForeground() const { return m_foreground; }
    [[nodiscard]] WidgetLayout* getWidgetLayout() const { return m_widget; }
    /// Null for a picture that does not move.
    [[nodiscard]] AnimItem* getAnimItem() const { return m_animItem; }
    /// Null for one without a badge.
    [[nodiscard]] CampUpgradeLayer* getUpgradeLayer() const { return m_badge; }
    /// A friend's camp shows no counts.
    void setSubscriptCount(int count);

    // --- Its place, in the foreground ---
    [[nodiscard]] engine::Point getPosition() const override;
    [[nodiscard]] engine::Rect getTouchRect() const;
    /// What walkers go around.
    [[nodiscard]] virtual engine::Rect getBlockRect() const { return getTouchRect(); }
    /// Of its picture, from 0 to 1.
    void setScale(float scale) override;

    // --- Touches, which the foreground hands on ---
    /// Whether a point of the world lies on it; `getTouchFlag` then tells on which part.
    virtual bool hitTest(engine::Point point);
    [[nodiscard]] TouchFlag getTouchFlag() const { return m_touchFlag; }
    virtual void selected();
    virtual void unselected();
    /// Helps the friend, deals with a fire, or opens the building.
    virtual void onClick();

    /// In the camp on show.
    [[nodiscard]] bool isBuildingBroken() const;

protected:
    /// The player has tapped his own building, and it does not burn.
    virtual void open() {}

    // --- For `init` ---
    enum class Origin { Foot, Middle };
    /// Makes this skeleton its picture, playing one animation over and over. `onOver` hears of each end.
    void setAnimItem(const ResourceData& skeleton, const std::string& state, Origin origin = Origin::Foot);
    void setStaticItem(const ImageData& image);
    /// The picture is grey while the camp's owner is below this level.
    void setOpeningLevel(int level);
    /// It swells under the finger.
    void setSwells() { m_swells = true; }
    [[nodiscard]] engine::Node* getHighlight() const { return m_highlight; }

    /// Its picture goes on with this animation, from the start.
    void play(const std::string& state) { m_animItem->changePlayer(state, false, true); }
    /// Lets a node swell from its scale at rest, or shrink back to it.
    static void swell(engine::Node* node, float scale, bool pressed);
    /// The lower part of its picture, as wide as its widget.
    [[nodiscard]] engine::Rect getFootprint() const;
    [[nodiscard]] CampUI* getCampUI() const;
    /// Null in the player's own camp.
    [[nodiscard]] VisitFriendData* getFriend() const;
    /// The tutorial keeps the player from straying at this level.
    [[nodiscard]] static bool isPlayerLed();

    void updateFireState();
    void helpFriendsOutFire();
    /// Null when the widget has no such child.
    engine::Node* addBubble(const std::string& place, const ImageData& image);
    void setLeftBubble(engine::Node* bubble);

private:
    void addBadge();
    void addHighlight();
    void updateGrey();
    [[nodiscard]] bool bubbleHitTest(engine::Point point);
    void setRightBubble(engine::Node* bubble);

    void initVisitBuildingState();
    void toFireState();
    void toHelpUnableState();
    void fired();
    void toNormalState();
    void toAccelerateState();
    /// Whether the player may still speed up the friend's work in it.
    [[nodiscard]] bool isCanUpgrade() const;

    void helpSelfOutFire();
    void outFireCallback(int payKind, void* count);
    void outFireNetCallback(NetResponse* reply);
    void AccelerateFriend();
    void boostNetCallback(NetResponse* reply);

    CampForeground* m_foreground = nullptr;
    WidgetLayout* m_widget = nullptr;
    CampBuildingType m_type = kNone;
    engine::Ref<AnimItem> m_animItem;
    engine::Node* m_picture = nullptr;
    float m_pictureScale = 1;  // at rest
    CampUpgradeLayer* m_badge = nullptr;
    engine::Node* m_highlight = nullptr;
    engine::Node* m_leftBubble = nullptr;
    engine::Node* m_rightBubble = nullptr;
    std::vector<engine::ParticleSystem*> m_flames;  // from its first fire on
    int m_openingLevel = 0;
    TouchFlag m_touchFlag = kMissed;
    bool m_swells = false;
    bool m_fireShown = false;
};
