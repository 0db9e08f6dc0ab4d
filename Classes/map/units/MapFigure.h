#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <map>
#include <string>

class AnimationPlayer;
class ClassType;
class ResourceData;
class Skeleton;

namespace engine {
class Node;
}

/// A skeleton on a map and the animation that it is in. Its owner advances it.
///
/// A missing skeleton shows nothing, and a missing animation is over at once.
class MapFigure {
public:
    enum Play { kOnce, kLoop, kBackwards };

    MapFigure();
    ~MapFigure();

    /// Each adds a skeleton to the parent, in place of the one before, and plays nothing.
    void show(engine::Node& parent, const ResourceData& skeleton, engine::Point place = {}, int z = 0);
    void show(engine::Node& parent, Skeleton* skeleton, engine::Point place = {}, int z = 0);
    /// A soldier or a hero, as large as they are on maps, standing.
    void showUnit(engine::Node& parent, Skeleton* skeleton, const ClassType& type, engine::Point place,
                  int z = 0);

    /// Never null after `show`.
    [[nodiscard]] Skeleton* operator->() const { return m_skeleton; }
    void showAttachment(const std::string& bone, int index);
    /// Skeletons look to the left by themselves.
    void face(bool left);

    /// From its beginning. False when there is none of this name.
    bool play(const std::string& animation, Play how);
    /// Keeps the pose.
    void stop() { m_player = nullptr; }
    /// Jumps to the animation's last pose.
    void skipToEnd();
    /// False when the animation is over, or there is none.
    bool advance(float seconds);
    /// How much of the animation has passed, from 0 to 1.
    [[nodiscard]] float getPercent() const;

private:
    engine::Ref<Skeleton> m_skeleton;
    std::map<std::string, AnimationPlayer*> m_players;  // the skeleton's
    AnimationPlayer* m_player = nullptr;
};
