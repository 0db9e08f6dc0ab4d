#pragma once

#include "engine/stage/Node.h"
#include "guidance/TutorialStage.h"

#include <json/forwards.h>
#include <memory>
#include <vector>

class MyMessageBoxIcon;
class TutorialLayer;

/// Knows where the player is in the tutorial, and decides when its next step may be shown.
///
/// It is either running, with a step on the overlay, or paused: waiting for a screen, a scene, a level or the
/// server. Whoever has what it waits for resumes it. Screens use it through `Tutorial`; the stages are in
/// TutorialScript.cpp. Main thread only.
class TutorialManager : public engine::Node {
public:
    /// Events by which the script has the camp open its tasks dialog, and has that dialog fade out.
    static constexpr char kOpenTasksDialog[] = "TutoMsg_OpenTasksDialog";
    static constexpr char kCloseTasksDialog[] = "TutoMsg_CloseTasksDialog";

    [[nodiscard]] static TutorialManager& SharedManager();

    /// At every login: goes to the stage after the player's checkpoint, paused.
    void resetData();
    /// Forgets the player: there is no stage until the next login.
    void stop();

    // --- Where the player is; null when the tutorial is over ---
    [[nodiscard]] TutorialStage* getCurrTutorialStage() const { return stageAt(m_currStageIndex); }
    /// Also null before the stage has begun.
    [[nodiscard]] TutorialStep* getCurrTutorialStep() const;
    /// The current stage or, when that is done, the one to follow.
    [[nodiscard]] TutorialStage* getAvaliableTutoStage() const;
    [[nodiscard]] bool isStageInCurrScene(const TutorialStage* stage) const;
    /// Whether no step has been handed out since the login.
    [[nodiscard]] bool getIsFirstRunning() const { return m_isFirstRunning; }

    // --- The overlay ---
    /// A hidden overlay on the scene; `layer` gets the touches of steps that name no other.
    void createTutorialLayer(engine::Node* scene, engine::Layer* layer);
    /// Null in a scene that has none.
    [[nodiscard]] TutorialLayer* getCurrTutorialLayer() const { return m_currTutorialLayer.get(); }
    /// The overlay has left the stage.
    void resetCurrTutorialLayer();
    /// The step to show now, which its screen has been asked to fill in. Null, and pauses, when none may be.
    TutorialStep* getNextTutorialStep();

    // --- Running and waiting ---
    [[nodiscard]] bool getIsPaused() const { return m_isPaused; }
    /// Whether a lesson is shown, or begins as soon as all dialogs have closed.
    [[nodiscard]] bool hasLesson() const { return !m_isPaused || m_waitsForDialogs; }
    void pause(engine::Object* sender = nullptr);
    /// Ends the step that was shown last, unless that is to be repeated, and shows the next one. Stays paused
    /// without an overlay, and once when `MyProtocal::kPauseTuto` is on the board.
    void resume(engine::Object* sender = nullptr);
    /// A stage that needs the open camp begins only when nothing covers its buildings. For the overlay, every
    /// frame.
    void resumeWhenUncovered();
    /// The current stage was in vain: it begins anew when this scene has been left.
    void repeatStage() { m_repeatsStage = true; }

    // --- Steps that the server confirms ---
    /// Adds the checkpoint to the body of a request that the guided touch has set off.
    void addNecessaryTutoInfo(Json::Value& body) const;
    [[nodiscard]] bool isNetReqListIncluded(const TutorialCheckPoint* checkPoint) const;
    void onNetReqSucc(engine::Object* sender);
    void onNetReqFailed(engine::Object* sender);

    // --- What the script's steps end with, and are skipped by ---
    void finishStepAndPause(engine::Object* sender);
    void openTasksDialog(engine::Object* sender);
    void closeTasksDialog(engine::Object* sender);
    [[nodiscard]] bool canSkipReturnCamp();
    [[nodiscard]] bool canSkipRecruitBoost();
    [[nodiscard]] bool canSkipHallResearchBoost();
    [[nodiscard]] bool canSkipUpgradeSoldierBoost();

private:
    struct NumberedStage {
        int id;
        std::unique_ptr<TutorialStage> stage;
    };

    TutorialManager();
    ~TutorialManager() override;

    // These two are in TutorialScript.cpp.
    void addStages();
    void initStage(TutorialStage* stage, int id);

    void addTutoStage(int id, TutorialCheckPoint* checkPoint, int minLevel, int sceneFlag);
    [[nodiscard]] int countStages() const { return static_cast<int>(m_stages.size()); }
    [[nodiscard]] TutorialStage* stageAt(int index) const;
    /// The index of the stage that follows a checkpoint at login.
    [[nodiscard]] int findStageAfter(int checkPoint) const;
    /// Goes on to the step that may be shown here and now, if there is one.
    TutorialStep* advance();
    void initCurrStepData();
    /// The step that a reply is about, or null.
    [[nodiscard]] TutorialStep* getAwaitingStep() const;

    std::vector<NumberedStage> m_stages;
    int m_currStageIndex = 0;  // the number of stages when the tutorial is over
    engine::WeakRef<TutorialLayer> m_currTutorialLayer;
    engine::Ref<MyMessageBoxIcon> m_confirmation;  // of the current step, for a repetition
    bool m_isPaused = true;
    bool m_isFirstRunning = true;
    bool m_waitsForDialogs = false;
    bool m_repeatsStage = false;
};
