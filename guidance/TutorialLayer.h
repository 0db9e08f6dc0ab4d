#pragma once

#include "guidance/GuideTarget.h"
#include "guidance/MyTouchDispatchLayer.h"
#include "guidance/SpeechBox.h"

class TapMark;
class TutorialCheckPoint;
class TutorialStep;

/// Shows the tutorial's current step over a scene: somebody who speaks, or a hand on the real screen.
///
/// It takes every touch, and lets through only the one that the step asks for. It is hidden while the
/// tutorial is paused, and updates itself. `TutorialManager` makes one for each scene.
class TutorialLayer : public MyTouchDispatchLayer {
public:
    /// Who can speak in the tutorial.
    static constexpr const char* roleNameList[] = {"hero_magister", "hero_soulblade", "hero_orcthunder",
                                                   "witch",         "lady",           "none"};

    [[nodiscard]] static TutorialLayer* create(engine::Layer* layer) {
        return engine::make<TutorialLayer>(layer);
    }
    bool init(engine::Layer* layer) override;
    void onEnter() override;
    /// The step that has led out of the scene is done by that.
    void onExit() override;
    void update(float seconds) override;

    /// Ends the step that was shown last, unless that is to be repeated, and shows what the manager hands
    /// out.
    void showNextTutorial();
    /// Hides the overlay when there is no step, or the tutorial is paused.
    void showTutoStep(TutorialStep* step);
    [[nodiscard]] GuideGesture getShownGesture() const;
    /// The overlay dims nothing, so there is nothing to switch.
    void setMaskLayerVisible(bool /*visible*/) {}

    [[nodiscard]] static std::vector<SpeakItem> GetTutorialStrArray(int dialogue);
    /// Tells the server, and does not wait for its answer. Nothing for null.
    static void sendTutorialProgress(const TutorialCheckPoint* checkPoint);
    /// Reports the checkpoint of a main step, unless a request of the screen carries it.
    void sendCurrTutorialProgress();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void showConversation();
    void showNextDialogContent();
    void showTouchTarget();
    void showGuideFinger(engine::Point start, engine::Point end);
    void hideGuideFinger();
    [[nodiscard]] engine::Node* addHalo();

    /// Whether the player can still do the step.
    [[nodiscard]] bool isStepOpen() const;
    void endGuidedTouch(engine::Touch* touch, engine::Event* event);
    /// The player has done what the step asks for.
    void endStep();
    void onShowMsgBox(engine::Object* sender);

    SpeechBox* m_speech = nullptr;
    TapMark* m_tapMark = nullptr;
    engine::Node* m_finger = nullptr;
    engine::Node* m_startHalo = nullptr;
    engine::Node* m_endHalo = nullptr;

    engine::WeakRef<TutorialStep> m_step;
    std::vector<SpeakItem> m_lines;
    std::size_t m_nextLine = 0;
    bool m_stepEnded = false;
    engine::Ref<engine::Touch> m_readingTouch;  // the finger whose lifting shows the next line
};
