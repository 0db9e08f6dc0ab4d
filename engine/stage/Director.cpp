/*
 * Runs the stage: it holds the current scene and drives each frame from scene change through
 * input, actions, updates and timers to drawing. replace only notes the wanted scene, and
 * changeScene swaps it in at the start of the next frame, with separate paths for the start and
 * the end of a transition. end and the animation switches set flags that frame obeys. The window
 * size follows from the frame and design sizes.
 */
#include "engine/stage/Director.h"

#include "engine/base/Log.h"
#include "engine/base/MainQueue.h"
#include "engine/draw/Renderer.h"
#include "engine/input/InputQueue.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Scene.h"
#include "engine/stage/Scheduler.h"
#include "engine/stage/TransitionScene.h"

namespace engine {
namespace {

void leave(Scene* scene) {
    if (!scene) return;
    // A scene may have been exited already, as by a transition; cleanup is due either way.
    if (scene->isRunning()) scene->onExit();
    scene->cleanup();
}

}  // namespace

Director::Director()
    : m_scheduler(std::make_unique<Scheduler>()),
      m_input(std::make_unique<InputQueue>()),
      m_touches(std::make_unique<TouchDispatcher>()),
      m_keys(std::make_unique<KeyDispatcher>()) {}

Director::~Director() = default;

std::unique_ptr<Director>& Director::only() {
    // Never destroyed: objects that outlive `main` still end their timers here.
    static auto* director = new std::unique_ptr<Director>;
    return *director;
}

Director& Director::shared() {
    if (!MainQueue::isMainThread()) {
        Log::assertion("the stage belongs to the main thread", __FILE__, __func__, __LINE__);
    }
    std::unique_ptr<Director>& director = only();
    if (!director) director.reset(new Director);
    return *director;
}

// --- Scenes ---

void Director::replace(Scene* scene) {
    // The end of a transition gives way to whatever else was asked for in its last frame.
    const auto* running = dynamic_cast<const TransitionScene*>(m_running.get());
    if (m_next && running && running->getIncoming() == scene) return;
    // The last call before the next frame wins.
    m_next = scene;
}

bool Director::changeScene() {
    // Emptied before any scene is told, so that a replace called from onEnter or onExit is kept
    // for the next frame.
    const Ref<Scene> next = std::exchange(m_next, nullptr);
    if (!next || next == m_running) return false;
    auto* entering = dynamic_cast<TransitionScene*>(next.get());
    auto* leaving = dynamic_cast<TransitionScene*>(m_running.get());

    if (leaving && leaving->getIncoming() == next) {
        // The end of a transition, which has entered the next scene already.
        leaving->onExit();
        // The local Ref keeps the transition alive, as leaving is still used below.
        const Ref<Scene> transition = std::exchange(m_running, next);
        transition->cleanup();
        leave(leaving->getOutgoing());
    } else if (entering && entering->getOutgoing() == m_running && !leaving) {
        // The transition will exit the old scene itself.
        m_running = next;
        next->onEnter();
    } else {
        // Set just while the old scene is leaving, so that its callbacks can learn what comes
        // next.
        m_successor = next;
        leaveRunningScene();
        m_successor = nullptr;
        m_running = next;
        next->onEnter();
        if (!entering) next->onEnterTransitionDidFinish();
    }
    m_clockRestart = true;
    return true;
}

void Director::leaveRunningScene() {
    if (!m_running) return;
    // Touches are cancelled while the scene is still running and its nodes are in place.
    m_touches->cancelUnder(*m_running);
    leave(m_running);
    // A running transition has two scenes of its own to leave; leave skips a null one and does not
    // exit one twice.
    if (auto* transition = dynamic_cast<TransitionScene*>(m_running.get())) {
        leave(transition->getOutgoing());
        leave(transition->getIncoming());
    }
    m_running = nullptr;
}

void Director::end() {
    m_ending = true;
    // During a frame the scene may be what called this, so frame takes it down after drawing
    // instead.
    if (!m_inFrame) leaveRunningScene();
}

// --- Time ---

void Director::frame(float seconds) {
    if (m_stopped || m_ending) return;
    m_inFrame = true;
    m_scheduler->beginFrame();
    const bool isNewScene = changeScene();
    MainQueue::run();
    // Its first update may open what has to take them.
    if (!isNewScene) m_input->deliver(*m_touches, *m_keys);
    m_scheduler->stepActions(seconds);
    m_scheduler->stepUpdates(seconds);
    m_scheduler->stepTimers(seconds);
    if (m_beforeDrawing) m_beforeDrawing();
    if (m_renderer) {
        m_renderer->beginFrame(m_windowSize, m_frameSize);
        if (m_running) m_running->visit(*m_renderer);
        m_renderer->endFrame();
    }
    if (m_ending) leaveRunningScene();
    // Comes after drawing and scene changes, so autoreleased objects last through the frame that
    // made them.
    AutoreleaseScope::drain();
    m_inFrame = false;
}

void Director::stopAnimation() {
    m_stopped = true;
}

void Director::startAnimation() {
    m_stopped = false;
    m_clockRestart = true;
}

bool Director::takeClockRestart() {
    // Reports a restart once and clears it; scene changes and startAnimation ask for one.
    return std::exchange(m_clockRestart, false);
}

// --- Sizes ---

void Director::setFrameSize(Size pixels) {
    m_frameSize = pixels;
    updateWindowSize();
}

void Director::setDesignSize(float width, float height, Policy policy) {
    m_designSize = {width, height};
    m_policy = policy;
    updateWindowSize();
}

void Director::updateWindowSize() {
    // Without a design size, one unit is one pixel.
    if (m_designSize == Size()) {
        m_windowSize = m_frameSize;
        m_viewScale = 1;
    } else if (m_policy == Policy::FixedHeight) {
        // The width follows the shape of the frame: a design height of 540 in a frame of 1920 by
        // 1080 gives scale 2 and a window of 960 by 540.
        m_viewScale = m_frameSize.height / m_designSize.height;
        m_windowSize = {m_designSize.height * m_frameSize.width / m_frameSize.height, m_designSize.height};
    } else {
        // Here the height gives way: a design width of 960 in 1920 by 1200 gives scale 2 and a
        // height of 600.
        m_viewScale = m_frameSize.width / m_designSize.width;
        m_windowSize = {m_designSize.width, m_designSize.width * m_frameSize.height / m_frameSize.width};
    }
}

void Director::setRenderer(std::unique_ptr<Renderer> renderer) {
    m_renderer = std::move(renderer);
}

}  // namespace engine
