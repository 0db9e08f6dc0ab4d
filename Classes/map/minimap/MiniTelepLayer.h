#pragma once

#include "engine/stage/Node.h"

#include <map>

class MapTeleporter;
class MiniPath;

/// The lit teleporters on the mini-map, with a ring around the one at which the hero stands.
class MiniTelepLayer : public engine::Node {
public:
    static constexpr int kNone = -1;

    /// The path must be a sibling.
    bool init(const MiniPath* path);

    /// It also becomes the current one.
    void lightUp(const MapTeleporter& teleporter);
    [[nodiscard]] int getCurID() const { return m_current; }
    void setCurID(int id) { m_current = id; }
    /// Puts the ring on the current one.
    void reset();
    [[nodiscard]] const engine::Node* getMarker() const { return m_marker; }

    /// The id of the one at a point of the world, unless that is the current one; else `kNone`.
    [[nodiscard]] int checkClick(engine::Point point) const;
    /// Sends the hero from the current one to this one.
    void switchTo(int id);

private:
    const MiniPath* m_path = nullptr;
    std::map<int, engine::Node*> m_icons;
    engine::Node* m_marker = nullptr;
    int m_current = kNone;
};
