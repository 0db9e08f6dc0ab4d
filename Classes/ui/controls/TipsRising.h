#pragma once

#include "engine/stage/Node.h"

#include <vector>

class ImageData;
class Reward;

/// Tells of a gain: an icon and "X 5" that rise and fade for three seconds. Its position is its lower-left
/// corner.
class TipsRising : public engine::Node {
public:
    /// `type` is the item's id, for the badge of a piece; without a picture there is only the count. The
    /// third value means nothing.
    [[nodiscard]] static TipsRising* create(int type, const ImageData* image, float, int count,
                                            bool removeWhenDone = true);
    bool init(int type, const ImageData* image, int count, bool removeWhenDone);

    /// Lets rewards rise side by side over the screen and its dialogs, though not over a new level's.
    static void showSilentRow(const std::vector<Reward>& rewards);
    /// The same with the sound of a success.
    static void showRow(const std::vector<Reward>& rewards);

private:
    static void raiseRow(const std::vector<Reward>& rewards);
    void endCallback(float seconds);

    bool m_removeWhenDone = false;
};
