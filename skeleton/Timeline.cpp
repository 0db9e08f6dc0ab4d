#include "skeleton/Timeline.h"

#include "skeleton/Skeleton.h"

#include <algorithm>

int Timeline::update(Skeleton& skeleton, int cursor, float time, float weight) const {
    Bone& bone = skeleton.getBones()[m_bone];
    if (!bone.getEnable()) return cursor;
    const int last = getKeyframeCount() - 1;
    if (time <= m_times.front()) {
        showKey(bone, 0, 1);
        return cursor;
    }
    if (time >= m_times.back()) {
        showKey(bone, last, weight);
        return cursor;
    }
    // The first key at or behind this time: a step or two from the cursor, whichever way the time runs.
    int next = std::clamp(cursor, 1, last);
    while (m_times[next] < time)
        ++next;
    while (m_times[next - 1] >= time)
        --next;
    showBetween(bone, next, time, weight);
    return next;
}
