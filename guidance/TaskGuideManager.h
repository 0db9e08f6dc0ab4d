#pragma once

#include "engine/base/Object.h"

namespace engine {
class Layer;
class Node;
}  // namespace engine

class TaskGuideLayer;

/// Knows which task the player is being shown the way to. Screens on that way ask it when they open.
///
/// No advice appears while it is guiding. Main thread only.
class TaskGuideManager : public engine::Object {
public:
    /// The event by which the camp or the map, whichever is shown, hears that it is to lead the way.
    static constexpr char kShowTaskGuide[] = "ShowTaskGuide";

    [[nodiscard]] static TaskGuideManager& SharedManager();

    /// A hidden guide layer on the scene; `layer` gets the touches of guides that name no other.
    TaskGuideLayer* createGuideLayer(engine::Node* scene, engine::Layer* layer);
    /// The one made last; null in a scene that has none.
    [[nodiscard]] TaskGuideLayer* getGuideLayer() const { return m_guideLayer.get(); }
    /// That layer has left the stage.
    void forgetGuideLayer() { m_guideLayer = nullptr; }

    /// `additionalVar` says more where the type is not enough, such as which building; else -1.
    void startGuidance(int taskType, int additionalVar);
    void stopGuidance(engine::Object* sender = nullptr);
    [[nodiscard]] bool isGuiding() const { return m_isGuiding; }
    [[nodiscard]] bool isGuiding(int taskType) const { return m_isGuiding && m_taskType == taskType; }
    [[nodiscard]] bool getIsGuiding() const { return m_isGuiding; }
    void setIsGuiding(bool guiding) { m_isGuiding = guiding; }
    [[nodiscard]] int getTaskType() const { return m_taskType; }
    void setTaskType(int taskType) { m_taskType = taskType; }
    [[nodiscard]] int getAdditionalVar() const { return m_additionalVar; }

    /// What a tap on the arrow means for the guidance; any other touch ends it.
    enum Arrival { kLeadsOn, kArrives };
    /// Puts the arrow on a node. `touchLayer` gets that tap, or else the scene's main layer. Without a
    /// node or a guide layer, and off the screen, the guidance ends.
    void pointAt(engine::Node* target, Arrival arrival, engine::Layer* touchLayer = nullptr);

private:
    TaskGuideManager();
    ~TaskGuideManager() override;

    int m_taskType = -1;
    int m_additionalVar = -1;
    bool m_isGuiding = false;
    engine::WeakRef<TaskGuideLayer> m_guideLayer;
};
