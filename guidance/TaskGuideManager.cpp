/*
 * Remembers the task the player is being led to and steers the guide layer of the scene on show.
 * `startGuidance` stores the task and calls on the camp or the map; screens then use `pointAt` for
 * each stop on the way, until `stopGuidance` ends it.
 */
#include "guidance/TaskGuideManager.h"

#include "Classes/ui/SceneOrder.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/SceneManager.h"
#include "guidance/TaskGuideLayer.h"
#include "guidance/TutorialManager.h"

TaskGuideManager& TaskGuideManager::SharedManager() {
    static TaskGuideManager only;
    return only;
}

TaskGuideManager::TaskGuideManager() = default;
TaskGuideManager::~TaskGuideManager() = default;

TaskGuideLayer* TaskGuideManager::createGuideLayer(engine::Node* scene, engine::Layer* layer) {
    TaskGuideLayer* guide = TaskGuideLayer::create(layer);
    scene->addChild(guide, SceneOrder::kTaskGuide);
    m_guideLayer = guide;
    return guide;
}

void TaskGuideManager::startGuidance(int taskType, int additionalVar) {
    m_taskType = taskType;
    m_additionalVar = additionalVar;
    // Set before the events go out, so that whoever answers them already finds the guidance
    // running.
    m_isGuiding = true;
    const SceneManager::SceneType scene = SceneManager::sharedManager().getCurrentSceneType();
    if (scene == SceneManager::kCamp) EventUtil::postEvent(TutorialManager::kCloseTasksDialog);
    if (scene == SceneManager::kCamp || scene == SceneManager::kMap) EventUtil::postEvent(kShowTaskGuide);
}

void TaskGuideManager::stopGuidance(engine::Object* /*sender*/) {
    // The type and the extra value stay; only the flag says whether they still hold.
    m_isGuiding = false;
    if (m_guideLayer) m_guideLayer->stopGuide();
}

void TaskGuideManager::pointAt(engine::Node* target, Arrival arrival, engine::Layer* touchLayer) {
    const engine::Rect area = target ? worldRectOf(*target) : engine::Rect();
    // A missing target leaves an empty area with its middle at 0, and so ends the guidance here as
    // well.
    if (!m_guideLayer || area.midX() <= 0 || area.midY() <= 0) {
        stopGuidance();
        return;
    }
    // Clears the previous guide first; after the setters it would wipe the layer and callback they
    // had just stored.
    m_guideLayer->stopGuide();
    if (touchLayer) m_guideLayer->setTouchProcessLayer(touchLayer);
    if (arrival == kArrives) m_guideLayer->setEndCallbackO(this, &TaskGuideManager::stopGuidance);
    m_guideLayer->showGuide(middleOf(area), area, TaskGuideLayer::kArrow);
}
