#pragma once

#include "engine/base/Geometry.h"
#include "skeleton/AnimItem.h"

class CampForeground;
struct NetResponse;

namespace engine {
class Node;
}

/// The winged chest that drifts over a friend's camp. The player has one try to open it.
class CampChest : public AnimItem {
public:
    explicit CampChest(CampForeground* foreground);

    void update(float seconds) override;
    /// It leaves when there is nothing in it for the player.
    void refresh();
    /// For a point of the world.
    [[nodiscard]] bool hitTest(engine::Point point) const;
    void onClick();
    [[nodiscard]] const engine::Rect& getFlyArea() const { return m_flyArea; }

private:
    [[nodiscard]] engine::Point randomPlace() const;
    void openChestNetCallback(NetResponse* reply);
    void letRise(engine::Node* node, engine::Point from);

    CampForeground* m_foreground;
    engine::Rect m_flyArea;
    engine::Point m_target;
    bool m_opened = false;
    bool m_leaves = false;
};
