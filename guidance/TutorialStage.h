#pragma once

#include "guidance/TutorialStep.h"

#include <vector>

class TutorialCheckPoint;

/// One lesson of the tutorial: steps that are handed out in order, and the checkpoint that they lead to.
class TutorialStage {
public:
    /// The scenes in which a stage may run.
    enum SceneFlag { kCamp = 1, kMap = 2, kWar = 4, kWorldMap = 8, kMystery = 16 };

    /// `checkPoint` may be null; a negative `minLevel` means any level.
    TutorialStage(TutorialCheckPoint* checkPoint, int minLevel, int sceneFlag)
        : m_checkPoint(checkPoint), m_minLevel(minLevel), m_tutoSceneFlag(sceneFlag) {}
    TutorialStage(const TutorialStage&) = delete;

    [[nodiscard]] TutorialCheckPoint* getCheckPoint() const { return m_checkPoint; }
    [[nodiscard]] bool hasMinLevel() const { return m_minLevel >= 0; }
    /// Whether the player may have opened a dialog before it begins: while he waited for its level, or after
    /// the arena, which he can leave without a fight.
    [[nodiscard]] bool needsOpenCamp() const;
    /// Whether the player has the level to begin it.
    [[nodiscard]] bool showImmediately() const;

    [[nodiscard]] int getTutoSceneFlag() const { return m_tutoSceneFlag; }
    [[nodiscard]] bool isCampTuto() const { return m_tutoSceneFlag & kCamp; }
    [[nodiscard]] bool isMapTuto() const { return m_tutoSceneFlag & kMap; }
    [[nodiscard]] bool isWarTuto() const { return m_tutoSceneFlag & kWar; }
    [[nodiscard]] bool isWorldMapTuto() const { return m_tutoSceneFlag & kWorldMap; }
    [[nodiscard]] bool isMysteryTuto() const { return m_tutoSceneFlag & kMystery; }

    // --- Steps ---
    void pushBackStep(engine::Ref<TutorialStep> step);
    /// Whether the steps have been built. That is done late, since their texts name what the player owns.
    [[nodiscard]] bool getIsDataInited() const { return m_isDataInited; }
    void setIsDataInited(bool inited) { m_isDataInited = inited; }
    /// -1 before the stage has begun.
    [[nodiscard]] int getCurrStepIndex() const { return m_currStepIndex; }
    void setCurrStepIndex(int index) { m_currStepIndex = index; }
    [[nodiscard]] bool hasStarted() const { return m_currStepIndex >= 0; }
    /// Null before the stage has begun.
    [[nodiscard]] TutorialStep* getCurrStep() const;
    /// The current step until that is done, then the one after it; null after the last. Pre-steps are left
    /// out unless this is the first stage since the login.
    TutorialStep* getNextStep();
    [[nodiscard]] bool isDone() const;
    /// As if it had never been needed.
    void reset();

private:
    [[nodiscard]] int countSteps() const { return static_cast<int>(m_steps.size()); }

    TutorialCheckPoint* m_checkPoint;
    int m_minLevel;
    int m_tutoSceneFlag;
    std::vector<engine::Ref<TutorialStep>> m_steps;
    int m_currStepIndex = -1;
    bool m_isDataInited = false;
};
