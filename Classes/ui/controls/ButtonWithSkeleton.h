#pragma once

#include "Classes/ui/Handler.h"
#include "skeleton/Skeleton.h"

class ImageData;
class ResourceData;

/// A button that is a skeleton, whose one animation fades it in and, backward, out. Its owner calls `update`
/// every frame, `hitTest` for a touch and then `activate`.
class ButtonWithSkeleton : public Skeleton {
public:
    enum State { kEnabled = 0, kFadeIn = 1, kFadeOut = 2, kDisabled = 3 };

    /// Autoreleased, and disabled.
    explicit ButtonWithSkeleton(const ResourceData& resource);

    virtual void toAnima_Enable();
    virtual void toAnima_FadeIn();
    virtual void toAnima_FadeOut();
    virtual void toAnima_Disable();
    void update(float seconds) override;
    [[nodiscard]] State getState() const { return m_state; }
    /// Whether it is fading.
    [[nodiscard]] bool isPlaying() const { return m_state == kFadeIn || m_state == kFadeOut; }

    /// Shows an icon on it. With `blankFirst` it is placed like the soldiers' icons.
    void setImageData(const ImageData* image, bool blankFirst);

    void setListener(Handler handler) { m_handler = std::move(handler); }
    /// The point is in the parent's space. Only an enabled button is hit.
    [[nodiscard]] bool hitTest(engine::Point point) const {
        return m_state == kEnabled && Skeleton::hitTest(point);
    }
    void activate();

private:
    void play(State state);

    AnimationPlayer* m_player;  // null when the skeleton lacks the animation
    State m_state = kDisabled;
    Handler m_handler;
};
