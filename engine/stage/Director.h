#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"
#include "engine/stage/Scheduler.h"

#include <memory>
#include <string>

namespace engine {

class InputQueue;
class KeyDispatcher;
class Renderer;
class Scene;
class TouchDispatcher;

/// Runs the frames and knows which scene is shown.
///
/// One frame: the asked-for scene change, the main queue, input, actions, updates, timers, what is to be done
/// before drawing, drawing, and the release of what is no longer used. Input waits while a scene has not been
/// updated yet.
class Director {
public:
    enum class Policy { FixedHeight, FixedWidth };

    [[nodiscard]] static Director& shared();
    ~Director();

    // --- Scenes: both act at the next frame's start, and the last call wins ---
    void run(Scene* scene) { replace(scene); }
    void replace(Scene* scene);
    /// Null before the first scene.
    [[nodiscard]] Scene* getRunningScene() const { return m_running; }
    /// What takes the running scene's place, while that exits for it; else null.
    [[nodiscard]] Scene* getSuccessor() const { return m_successor; }
    /// Exits the running scene, at the frame's end when called inside one, and leaves the host's loop.
    void end();
    [[nodiscard]] bool isEnding() const { return m_ending; }

    // --- Time ---
    /// One frame that takes exactly this long for the game.
    void frame(float seconds);
    void setFrameInterval(double seconds) { m_frameInterval = seconds; }
    [[nodiscard]] double getFrameInterval() const { return m_frameInterval; }
    /// Is called in every frame when all else has happened and the scene is about to be drawn: the last
    /// moment to change what will be seen. One for all; null for none.
    void setBeforeDrawing(void (*work)()) { m_beforeDrawing = work; }
    /// While stopped, `frame` does nothing.
    void stopAnimation();
    void startAnimation();
    /// True once after the launch, after `startAnimation` and after a scene was entered: the time that has
    /// passed meanwhile is not the game's.
    [[nodiscard]] bool takeClockRestart();

    // --- Sizes ---
    /// The screen's size in pixels.
    void setFrameSize(Size pixels);
    [[nodiscard]] Size getFrameSize() const { return m_frameSize; }
    /// From now on one of the two sides has this length and the other follows the frame's shape.
    void setDesignSize(float width, float height, Policy policy);
    /// The visible area in design units; its origin is (0, 0).
    [[nodiscard]] Size getWindowSize() const { return m_windowSize; }
    /// Frame pixels per design unit.
    [[nodiscard]] float getViewScale() const { return m_viewScale; }
    [[nodiscard]] int getDpi() const { return m_dpi; }
    void setDpi(int dpi) { m_dpi = dpi; }
    /// 3 is a phone, 5 a tablet.
    [[nodiscard]] int getTargetPlatform() const { return m_targetPlatform; }
    void setTargetPlatform(int platform) { m_targetPlatform = platform; }

    // --- Services of the stage ---
    [[nodiscard]] Scheduler& getScheduler() { return *m_scheduler; }
    /// Where the host puts what it hears from the player.
    [[nodiscard]] InputQueue& getInput() { return *m_input; }
    [[nodiscard]] TouchDispatcher& getTouchDispatcher() { return *m_touches; }
    [[nodiscard]] KeyDispatcher& getKeyDispatcher() { return *m_keys; }
    /// Set by the host or a test before the first frame.
    void setRenderer(std::unique_ptr<Renderer> renderer);
    [[nodiscard]] Renderer* getRenderer() const { return m_renderer.get(); }

private:
    Director();
    friend class TestStage;
    static std::unique_ptr<Director>& only();

    /// Whether another scene runs now.
    bool changeScene();
    /// Exits, cleans up and releases the running scene, with those that a transition has left on stage.
    void leaveRunningScene();
    void updateWindowSize();

    Ref<Scene> m_running;
    Ref<Scene> m_next;
    Scene* m_successor = nullptr;
    std::unique_ptr<Scheduler> m_scheduler;
    std::unique_ptr<InputQueue> m_input;
    std::unique_ptr<TouchDispatcher> m_touches;
    std::unique_ptr<KeyDispatcher> m_keys;
    std::unique_ptr<Renderer> m_renderer;
    Size m_frameSize{960, 640};
    Size m_designSize;  // (0, 0) before there is one
    Policy m_policy = Policy::FixedHeight;
    Size m_windowSize{960, 640};
    float m_viewScale = 1;
    double m_frameInterval = 1.0 / 60;
    void (*m_beforeDrawing)() = nullptr;
    int m_dpi = 160;
    int m_targetPlatform = 3;
    bool m_inFrame = false;
    bool m_stopped = false;
    bool m_ending = false;
    bool m_clockRestart = true;
};

}  // namespace engine
