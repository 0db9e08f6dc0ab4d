#pragma once

#include "Classes/utils/MyScene.h"
#include "engine/stage/TransitionScene.h"

class AnimationPlayer;

/// Base of the transitions: something to look at while one scene gives way to the next.
///
/// It hides the old scene, releases that one's resources, loads those of the new scene beside its animation,
/// and shows the new scene when they are there. Each of these states begins in a function that the
/// transitions extend with their looks; each of their animations ends by calling the next. No touch arrives
/// meanwhile.
class MyTransitionScene : public engine::TransitionScene {
public:
    /// Autoreleased. Leads away from the scene that is running now.
    explicit MyTransitionScene(MyScene* newScene);

    /// Shows a transition from the next frame on; without a scene to lead away from, the new scene itself.
    static void show(MyTransitionScene* transition);

    /// Null when no scene of the game was running.
    [[nodiscard]] MyScene* getOldScene() const { return m_oldScene; }
    [[nodiscard]] MyScene* getNewScene() const { return m_newScene; }

    void onEnter() override;
    void onExit() override;
    void visit(engine::Renderer& renderer) override;
    void update(float seconds) override;

protected:
    enum class State {
        Hiding,     ///< the old scene
        Switching,  ///< neither scene is seen; the new one's resources are loaded
        Showing,    ///< the new scene
        Finished,
    };
    [[nodiscard]] State getState() const { return m_state; }

    virtual void toHideOldState();
    virtual void toSwitchState();
    virtual void toShowNewState();
    virtual void toFinishState();
    /// Every frame while resources are loaded.
    virtual void displayWhenSwitch(float /*seconds*/) {}

    /// Exits and hides the old scene, or enters and shows the new one.
    void leaveOldScene();
    void enterNewScene();

    // For animations that may be missing
    static void start(AnimationPlayer* player);
    /// Moves an animation on; false when it has ended or is missing. A frame that took long does not make it
    /// jump by more than `longest` seconds.
    static bool advance(AnimationPlayer* player, float seconds, float longest = 1.0f / 30);

private:
    engine::Ref<MyScene> m_oldScene;
    engine::Ref<MyScene> m_newScene;
    State m_state = State::Hiding;
};
