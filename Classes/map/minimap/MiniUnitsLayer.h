#pragma once

#include "engine/stage/Node.h"

#include <map>

class MapGround;
class MapItemForHeroAction;
class MiniPath;

namespace engine {
class Sprite;
}

/// The hero and the landmarks on the mini-map: neither creeps nor what can be picked up.
class MiniUnitsLayer : public engine::Node {
public:
    /// The path must be a sibling.
    bool init(const MiniPath* path, const MapGround& ground);

    /// Shows where the hero is now, and what is no longer in the fog.
    void refresh();
    /// The object has opened or closed.
    void updateIcon(const MapItemForHeroAction& item);
    [[nodiscard]] const engine::Node* getHeroIcon() const { return m_hero; }

private:
    void addExplored(const MapItemForHeroAction& item);
    void resetUnitsByFog();

    const MiniPath* m_path = nullptr;
    engine::Node* m_hero = nullptr;
    std::map<const MapItemForHeroAction*, engine::Sprite*> m_icons;
};
