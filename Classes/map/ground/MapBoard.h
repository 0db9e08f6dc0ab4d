#pragma once

#include "engine/sprites/TileMap.h"

/// A tile map of which the screen shows a part: the window.
///
/// However it is moved or scaled, the window stays inside the map, and near the focus. It must be anchored at
/// its middle, in a parent that covers the screen. Points and rectangles are in units of the map.
class MapBoard : public engine::TileMap {
public:
    /// From 0.75 to 2.5.
    void setScale(float scale) override;
    void setPosition(engine::Point position) override;

    [[nodiscard]] engine::Rect getWinRect() const;
    [[nodiscard]] engine::Point getWinCenter() const;
    void setWinCenter(engine::Point centre);
    /// One of its own nodes, or null. Actions may move the window anywhere, whatever the focus.
    void setFocusNode(const engine::Node* node) { m_focus = node; }
    [[nodiscard]] bool isMoving() const { return isRunningActions(); }

    /// For a node that is to go while its own code runs: it stays until `execAsyncRemove`.
    void asyncRemoveChild(engine::Node* node) { m_leaving.emplace_back(node); }
    void execAsyncRemove();

    /// The z of what stands at this height: the lower, the further in front.
    [[nodiscard]] int posy2ZOrder(float y) const;

protected:
    virtual void adjustWinPos();
    /// The node is about to be removed.
    virtual void forget(const engine::Node& /*node*/) {}

private:
    void setWinPosImpl(engine::Point corner);

    const engine::Node* m_focus = nullptr;
    std::vector<engine::Ref<engine::Node>> m_leaving;
};
