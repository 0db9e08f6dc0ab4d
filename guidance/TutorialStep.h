#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Geometry.h"

#include <string>

namespace engine {
class Layer;
class Node;
}  // namespace engine

class TutorialStage;

/// One thing that the tutorial asks of the player: to read a dialogue, or to tap or drag something.
///
/// Only a screen knows where its buttons are, so a step names an event, and the screen that hears it fills
/// the step in; see `Tutorial`. A step that nobody answers is a dialogue without lines. Steps go at every
/// login: watch them by `WeakRef`. They hold nothing of a screen.
class TutorialStep : public engine::Object {
public:
    using EndCallback = engine::Callback<void(engine::Object* overlay)>;
    using SkipCondition = engine::Callback<bool()>;

    /// The end of a guide that has none: a tap.
    static constexpr engine::Point kNoPosition{-1, -1};
    static inline const engine::Rect kNoArea{-1, -1, 0, 0};

    explicit TutorialStep(std::string dataMsgName);
    TutorialStep(int dialogIndex, std::string strInput);
    ~TutorialStep() override;

    // --- Its place in the script ---
    [[nodiscard]] TutorialStage* getStage() const { return m_stage; }
    void setStage(TutorialStage* stage) { m_stage = stage; }
    /// Whether its end reaches the stage's checkpoint.
    [[nodiscard]] bool getIsMainStep() const { return m_isMainStep; }
    void setIsMainStep(bool main) { m_isMainStep = main; }
    /// Whether the server learns of that from the screen's own request, and may refuse it.
    [[nodiscard]] bool getCheckByServer() const { return m_checkByServer; }
    void setCheckByServer(bool checked) { m_checkByServer = checked; }
    /// Whether it only opens again what a login has closed.
    [[nodiscard]] bool getisPreStep() const { return m_isPreStep; }
    void setisPreStep(bool pre) { m_isPreStep = pre; }
    /// The event that asks the screen; empty once it has been posted.
    [[nodiscard]] const std::string& getDataMsgName() const { return m_dataMsgName; }
    void setDataMsgName(std::string name) { m_dataMsgName = std::move(name); }

    // --- A dialogue ---
    /// `text` stands in the lines for every "%s".
    void setConversation(int index, std::string text);
    [[nodiscard]] bool getIsShowDialog() const { return m_isShowDialog; }
    [[nodiscard]] int getDialogIndex() const { return m_dialogIndex; }
    [[nodiscard]] const std::string& getStrInput() const { return m_strInput; }

    // --- A touch guide, in world coordinates ---
    /// A touch that begins in `beginArea` reaches the screen. It must end in `endArea`, unless that has no
    /// size.
    void setShowTouchGuide(const engine::Rect& beginArea, engine::Point startPosition,
                           const engine::Rect& endArea = kNoArea, engine::Point endPosition = kNoPosition);
    /// The same with a node's rectangle and middle as the beginning, wherever the node goes.
    void setShowTouchGuide(engine::Node& target, const engine::Rect& endArea = kNoArea,
                           engine::Point endPosition = kNoPosition);
    /// Measures that node again. False when it has not moved, or there is none on the stage.
    bool followTarget();
    [[nodiscard]] const engine::Rect& getTouchBeginArea() const { return m_touchBeginArea; }
    [[nodiscard]] const engine::Rect& getTouchEndArea() const { return m_touchEndArea; }
    [[nodiscard]] engine::Point getStartPosition() const { return m_startPosition; }
    [[nodiscard]] engine::Point getEndPosition() const { return m_endPosition; }
    /// Who gets the touch. Null, also when that layer is gone, means the layer that hosts the tutorial.
    [[nodiscard]] engine::Layer* getTouchLayer() const { return m_touchLayer.get(); }
    void setTouchLayer(engine::Layer* layer);
    /// Whether it hears of the finger's moves, too.
    [[nodiscard]] bool getNeedDrag() const { return m_needDrag; }
    void setNeedDrag(bool drag) { m_needDrag = drag; }
    /// Whether the button is in `MyMessageBoxIcon`, which then comes back with a step that is repeated.
    [[nodiscard]] bool getIsGuideMsgBoxIcon() const { return m_isGuideMsgBoxIcon; }
    void setIsGuideMsgBoxIcon(bool inBox) { m_isGuideMsgBoxIcon = inBox; }

    // --- Its end ---
    /// Called when the touch has ended or the last line is read.
    template <class Target, class Owner>
    void setEndCallback(Target* target, void (Owner::*selector)(engine::Object*)) {
        setEndCallback({target, selector});
    }
    void setEndCallback(const EndCallback& callback) { m_endCallback = callback; }
    [[nodiscard]] const EndCallback& getEndCallback() const { return m_endCallback; }
    /// Asked every frame while the step is shown; true ends it, without the end callback.
    template <class Target, class Owner>
    void setSkipConditionCallback(Target* target, bool (Owner::*selector)()) {
        m_skipCondition = {target, selector};
    }
    [[nodiscard]] bool getCanSkip() const { return static_cast<bool>(m_skipCondition); }
    [[nodiscard]] bool shouldSkip() const { return m_skipCondition(); }
    /// Whether there is nothing to touch, so that it ends by itself as if the player had done it.
    [[nodiscard]] bool getPasses() const { return m_passes; }
    void setPasses(bool passes) { m_passes = passes; }
    /// Whether its request has failed, so that only a success ends it.
    [[nodiscard]] bool getRepeat() const { return m_repeat; }
    void setRepeat(bool repeat) { m_repeat = repeat; }
    [[nodiscard]] bool getIsDone() const { return m_isDone; }
    void setIsDone(bool done) { m_isDone = done; }

private:
    TutorialStage* m_stage = nullptr;
    std::string m_dataMsgName;
    std::string m_strInput;
    int m_dialogIndex = -1;
    engine::Rect m_touchBeginArea;
    engine::Rect m_touchEndArea;
    engine::Point m_startPosition;
    engine::Point m_endPosition = kNoPosition;
    engine::WeakRef<engine::Node> m_target;
    engine::WeakRef<engine::Layer> m_touchLayer;
    EndCallback m_endCallback;
    SkipCondition m_skipCondition;
    bool m_isMainStep = false;
    bool m_checkByServer = false;
    bool m_isPreStep = false;
    bool m_isShowDialog = true;
    bool m_needDrag = false;
    bool m_isGuideMsgBoxIcon = false;
    bool m_passes = false;
    bool m_repeat = false;
    bool m_isDone = false;
};
