#pragma once

#include "Classes/war/ui/WarController.h"

class ReplayInfoData;

/// Shows a recorded fight, which the player starts, speeds up, begins anew and shares. Before the start, taps
/// tell of its units and totems.
class ReplayController : public WarController {
public:
    void initWarData(std::shared_ptr<WarInfoData> record) override;
    void setUILayout() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    void initMsgListener() override;

private:
    [[nodiscard]] bool hasStarted() const;
    /// `x` is a share of the screen's width.
    CCScaleButton* addPlayerButton(const ImageData& icon, float x, Handler handler);
    void onPlayButtonClicked();
    void onReplayButtonClicked();
    void onShareButtonClicked();

    void onMsg_WarStart();
    void onMsg_WarReset();
    void onMsg_WarQuit();
    void onQuitDialogCallback(int button, void* value);
    /// Back to where the replay was opened.
    void restoreScene();

    std::shared_ptr<ReplayInfoData> m_replay;
    CCScaleButton* m_replayPlayButton = nullptr;
};
