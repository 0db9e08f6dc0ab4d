#pragma once

#include <vector>

struct AnimationData;
class Skeleton;

/// Plays one animation on one skeleton, which owns the player (`Skeleton::createAnimationPlayer`).
///
/// Set loop and direction, then `reset` and `play`, then `update` every frame until it returns false. A new
/// player is at rest. A mixed animation lies over whatever pose there is and fades out while it plays, once
/// and forward.
class AnimationPlayer {
public:
    AnimationPlayer(const AnimationData& animation, Skeleton& skeleton);

    /// Nothing moves before the next `update`.
    void play() { m_playing = true; }
    /// The skeleton keeps its pose; `play` goes on from there.
    void stop() { m_playing = false; }
    [[nodiscard]] bool isPlaying() const { return m_playing; }
    /// Back to where the animation begins (its end, when played backward), or to a random time; the skeleton
    /// takes its first pose. Neither starts nor stops.
    void reset(bool random);
    /// The next `update` starts from the animation's end.
    void toEndFrame();
    /// Moves on by so many seconds and poses the skeleton. False when it is at rest or has just ended.
    bool update(float seconds);

    void setLoop(bool loop) { m_loop = loop; }
    [[nodiscard]] bool getLoop() const { return m_loop; }
    /// Read by `reset`.
    void setReversePlay(bool reverse) { m_reverse = reverse; }
    [[nodiscard]] bool getReversePlay() const { return m_reverse; }
    /// Whether a looping play has come round since the last `reset`.
    [[nodiscard]] bool isCycleCompleted() const { return m_cycleCompleted; }

    [[nodiscard]] float getDuration() const;
    [[nodiscard]] float getElapsedTime() const { return m_elapsed; }
    /// How much of the animation has passed, from 0 to 1.
    [[nodiscard]] float getPercent() const;

private:
    /// Takes the first pose of the next round.
    void resetForLoop();
    void apply(float weight);
    bool updateMixed(float seconds);
    bool updateNormal(float seconds);

    const AnimationData& m_animation;
    Skeleton& m_skeleton;
    std::vector<int> m_cursors;  // of the timelines
    float m_elapsed = 0;
    bool m_playing = false;
    bool m_loop = false;
    bool m_reverse = false;
    bool m_cycleCompleted = false;
};
