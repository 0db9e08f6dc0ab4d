#pragma once

#include "guidance/GuideTarget.h"
#include "guidance/MyTouchDispatchLayer.h"
#include "guidance/SpeechBox.h"

class TapMark;

/// Shows the way outside the tutorial: somebody's lines, an arrow, or both.
///
/// It forces nothing. Once the lines are read, the next touch reaches the game wherever it lands, and hides
/// the layer; beside the target it goes to whatever lies there, and ends the guidance too. Say what the guide
/// is to have, then call `showGuide`; all of it is forgotten when the guide ends. While a dialog lies over
/// what it points at, it lies under the dialog too.
class TaskGuideLayer : public MyTouchDispatchLayer {
public:
    /// When the arrow is there. A guide without lines always has it.
    enum ArrowShowStyle {
        kNoArrow = 0,            ///< a tap beside the box that ends the last line reaches the game
        kArrow = 1,              ///< with the lines and after them
        kArrowWhileReading = 2,  ///< the last line ends the guidance
        kArrowAfterReading = 3,
    };
    /// Who can speak in a guide.
    static constexpr const char* roleNameList[] = {"ladysmall",
                                                   "lady",
                                                   "self",
                                                   "hero_magister",
                                                   "hero_soulblade",
                                                   "hero_orcthunder",
                                                   "witch",
                                                   "orge_none",
                                                   "pikeman_none",
                                                   "hero_orcthunder1",
                                                   "hero_soulblade1",
                                                   "hero_soulblade2",
                                                   "hero_magister1",
                                                   "none"};

    [[nodiscard]] static TaskGuideLayer* create(engine::Layer* layer) {
        return engine::make<TaskGuideLayer>(layer);
    }
    bool init(engine::Layer* layer) override;
    void onExit() override;

    /// The lines "str_guide_KEY_1_ROLE", "str_guide_KEY_2_ROLE" and so on.
    void setGuideStringArray(const std::string& key);
    void setTouchProcessLayer(engine::Layer* layer) override;
    /// Called after a touch on the target has reached the game.
    template <class Target, class Owner>
    void setEndCallbackO(Target* target, void (Owner::*selector)(engine::Object*)) {
        m_endCallback = {target, selector};
    }

    /// A tap in `beginRect`, with the arrow at `start`. All in world coordinates.
    void showGuide(engine::Point start, const engine::Rect& beginRect, ArrowShowStyle style);
    /// A drag from there into `endRect`, with the arrow moving to `end`.
    void showGuide(engine::Point start, const engine::Rect& beginRect, engine::Point end,
                   const engine::Rect& endRect, ArrowShowStyle style);
    /// Only lines, without an arrow or a target to miss.
    void showLines(const std::string& key);
    void stopGuide();
    [[nodiscard]] GuideGesture getShownGesture() const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    [[nodiscard]] bool isReading() const { return m_speech->isVisible(); }
    /// Whether the touch that ends the last line ends the guide, too.
    [[nodiscard]] bool endsWithLines() const;
    void showNextGuideText();
    void hideGuideText();
    void showGuideArrow();
    void endGuide(engine::Touch* touch, engine::Event* event);
    void clearSpeak();
    void clearShowTip();
    void resetTouchState();
    void followDialogs(engine::Object* sender = nullptr);

    TapMark* m_arrow = nullptr;
    engine::Node* m_dimming = nullptr;
    SpeechBox* m_speech = nullptr;

    std::vector<SpeakItem> m_lines;
    std::size_t m_nextLine = 0;
    bool m_hasText = false;  // lines were asked for, though there may be none
    ArrowShowStyle m_arrowStyle = kNoArrow;
    engine::Point m_start;
    engine::Point m_end;
    engine::Rect m_beginRect;
    engine::Rect m_endRect;  // without a size for a tap
    engine::Callback<void(engine::Object*)> m_endCallback;
    bool m_useDefaultLayer = true;
    engine::Ref<engine::Touch> m_finger;  // the one that counts for the guide
};
