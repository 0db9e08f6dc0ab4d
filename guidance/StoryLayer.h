#pragma once

#include "engine/stage/Layer.h"

#include <vector>

class AnimationPlayer;
class MyLabel;

/// A comic of seven scenes that leads into the first fight. A tap turns the page; "skip" goes to the last
/// one.
class StoryLayer : public engine::Layer {
public:
    [[nodiscard]] static StoryLayer* create() { return engine::make<StoryLayer>(); }
    bool init();
    void onEnter() override;
    void update(float seconds) override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void addComic();
    void addSkipLabel();

    [[nodiscard]] bool isLastScene() const { return m_sceneIndex + 1 >= m_players.size(); }
    [[nodiscard]] bool isPlaying() const;
    void playScene(std::size_t index);
    void endScene();
    void showNextComicScene();
    [[nodiscard]] bool hitTestSkip(engine::Point point) const;
    void skip();

    void prepareBossFight();
    /// `point` is where the flash begins.
    void switch2FightAt(int creepId, engine::Point point);

    std::vector<AnimationPlayer*> m_players;  // the skeleton's, one for each scene
    MyLabel* m_caption = nullptr;
    engine::Node* m_skipLabel = nullptr;
    std::size_t m_sceneIndex = 0;
    float m_waited = 0;  // seconds since the last scene has ended
    bool m_skipped = false;
    bool m_done = false;
};
