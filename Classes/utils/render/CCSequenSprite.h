#pragma once

#include "engine/sprites/Sprite.h"

#include <vector>

class SequenceImageData;

/// Plays the frames of an animation from the catalogue. Whoever owns it calls `update` once a frame, so that
/// it can be paused with its surroundings.
class CCSequenSprite : public engine::Sprite {
public:
    /// Shows nothing until it is activated.
    void setImageData(const SequenceImageData& sequence);

    /// Plays from the first frame, or from the last when it runs in reverse. False stops it as it is.
    void active(bool on);
    /// The last frame, or the first.
    void displayInitialFrame(bool last);
    /// Without `loop` it ends at its last frame, and that stays.
    void update(float seconds) override;
    /// From `active(true)` until it is stopped or has ended.
    [[nodiscard]] bool isPlaying() const { return m_isPlaying; }

    void setLoop(bool loop) { m_loop = loop; }
    [[nodiscard]] bool getLoop() const { return m_loop; }
    void setReverse(bool reverse) { m_reverse = reverse; }
    [[nodiscard]] bool getReverse() const { return m_reverse; }
    /// Seconds that each frame is shown, and up to one frame of the game longer.
    void setChangeTime(float seconds) { m_changeTime = seconds; }
    [[nodiscard]] float getChangeTime() const { return m_changeTime; }

private:
    /// False when the play has come to its end.
    [[nodiscard]] bool advance();

    const SequenceImageData* m_sequence = nullptr;
    std::vector<engine::Ref<engine::SpriteFrame>> m_frames;
    std::size_t m_index = 0;
    float m_changeTime = 0.1f;
    float m_elapsed = 0;
    bool m_loop = false;
    bool m_reverse = false;
    bool m_isPlaying = false;
};
