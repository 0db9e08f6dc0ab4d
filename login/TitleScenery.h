#pragma once

#include "engine/stage/Node.h"

class AnimItem;
class ResourceData;

/// What lies behind the title screen's controls: the land, its birds, the heroes, and the logo with the play
/// button's picture.
class TitleScenery : public engine::Node {
public:
    TitleScenery();
    ~TitleScenery() override;
    bool init();

    void showPlayButton(bool shown);
    /// A finger is on it, or has left.
    void pressPlayButton(bool pressed);

    void update(float seconds) override { updateAnimations(seconds); }

private:
    [[nodiscard]] engine::Ref<AnimItem> addAnimation(const ResourceData& skeleton, const char* state,
                                                     engine::Point position);
    void letSwallowsFly();
    void updateAnimations(float seconds);

    engine::Ref<AnimItem> m_swallows;
    engine::Ref<AnimItem> m_logo;
    engine::Ref<AnimItem> m_bird;
};
