#pragma once

#include "engine/stage/Node.h"

class AnimationPlayer;
class ResourceData;
class Skeleton;

/// A scroll that unrolls and rolls up again, behind the small map and behind a letter. Its owner calls
/// `updateAni` every frame and acts on the answer. Its position is its lower-left corner.
class MiniMapBack : public engine::Node {
public:
    enum Phase {
        kIdle = 0,
        kOpened = 1,  ///< once, at the end of opening
        kClosed = 2,  ///< once, at the end of closing
        kOpening = 3,
        kClosing = 4,
        kAlmostOpen = 5,  ///< once while it opens: time to show what is on it
    };

    /// Without such a skeleton it shows nothing, and opens and closes at once.
    [[nodiscard]] static MiniMapBack* create(const ResourceData& skeleton);
    bool init(const ResourceData& skeleton);

    void showBorn();
    void showDie();
    Phase updateAni(float seconds);

    /// Where the close button belongs, in this node's space.
    [[nodiscard]] engine::Point closeBnPosition() const;

private:
    void play(Phase phase, AnimationPlayer* player);

    Skeleton* m_skeleton = nullptr;
    AnimationPlayer* m_on = nullptr;
    AnimationPlayer* m_off = nullptr;
    AnimationPlayer* m_current = nullptr;
    Phase m_phase = kIdle;
    float m_elapsed = 0;
    bool m_signalled = false;
};
