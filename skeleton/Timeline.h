#pragma once

#include <vector>

class Bone;
class Skeleton;

/// Changes one property of one bone over time.
///
/// Its keys' times rise; there is at least one key. Between the first and the last, the interval that ends at
/// a key still holds at exactly that key's time.
class Timeline {
public:
    Timeline(int bone, int keys) : m_times(keys), m_bone(bone) {}
    virtual ~Timeline() = default;
    Timeline(const Timeline&) = delete;
    Timeline& operator=(const Timeline&) = delete;

    /// The time of the last key.
    [[nodiscard]] float getDuration() const { return m_times.back(); }
    [[nodiscard]] int getKeyframeCount() const { return static_cast<int>(m_times.size()); }

    /// Puts the bone into its state at that time, or with a weight below 1 only a part of the way there. Does
    /// nothing to a disabled bone. Any cursor is right, but the one that the last call returned makes it
    /// quick.
    int update(Skeleton& skeleton, int cursor, float time, float weight) const;

protected:
    void setTime(int key, float time) { m_times[key] = time; }
    [[nodiscard]] float getTime(int key) const { return m_times[key]; }

private:
    /// The state at one key; all but movements take it on whatever the weight.
    virtual void showKey(Bone& bone, int key, float weight) const = 0;
    /// The state on the way to the key `next`.
    virtual void showBetween(Bone& bone, int next, float time, float weight) const = 0;

    std::vector<float> m_times;
    int m_bone;
};
