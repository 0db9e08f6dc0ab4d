#pragma once

#include <map>
#include <vector>

/// How likely each kind of hit gets a burst, and which bursts it can get. Its looks only: the fight's own
/// random numbers are not touched.
class MangoOddData {
public:
    /// Reads the bursts of each kind off the effect's skeleton. Called once, when the skeletons are there.
    static void initiate();
    /// Starts the kind afresh, without bursts.
    static void addMangoEffect(int kind, float odds);

    /// The number of a burst, or -1 for none this time. Kind 1 is a critical hit.
    [[nodiscard]] static int getMangoIndex(int kind);

private:
    [[nodiscard]] int getAttachIndex() const;

    static std::map<int, MangoOddData> s_mangoEffectMap;

    float m_odds = 0;
    std::vector<int> m_attachments;
};
