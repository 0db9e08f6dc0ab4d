#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <optional>

class AnimItem;
class DefaultEntranceLayer;
class LoadingBoard;
class LoginProcessBoard;
class MyScene;
class TitleScenery;

/// The title screen. It checks the version and brings the files up to date while the player waits, then
/// offers the ways into the game, or another try.
class WelcomeLayer : public MyWidgetLayer {
public:
    WelcomeLayer();
    ~WelcomeLayer() override;
    [[nodiscard]] static WelcomeLayer* create() { return engine::make<WelcomeLayer>(); }
    bool init();

    void onEnter() override;
    void update(float seconds) override;

    /// Whether both checks are through, so that a login may begin. The controls may take a moment longer.
    [[nodiscard]] bool isReady() const;
    /// Whether a check has failed, and waits for the player to try again.
    [[nodiscard]] bool hasFailed() const { return m_retryDue || m_retry->isVisible(); }
    void showStartBtns();

    // --- Ways in ---
    void playBtnCallback();
    /// With the account of the platform that `AppChannel` is set to.
    void to3rdpartyLoginProcess();
    /// With the current group of `LoginData`.
    void toShowLoginProcessBoard();
    void showLoginBoard();

    /// Null while nobody is being logged in.
    [[nodiscard]] LoginProcessBoard* getLoginProcessBoard() const { return m_processBoard; }
    void setLoginProcessBoard(LoginProcessBoard* board) { m_processBoard = board; }
    /// The scene that the login leads to, or null.
    [[nodiscard]] MyScene* getNextScene() const;

private:
    void addPlayButton();
    void addServerBar();
    void addRetry();
    void addUpdateBoard();
    void addVersions();
    void addEntrance();
    void updateSelectWorld();
    void hideBtns();
    void setRetryVisible(bool visible);

    void checkBeforeStart();
    void retryBtnCallback() { checkBeforeStart(); }
    /// Whether the indicator has been up too briefly to go without a flicker.
    [[nodiscard]] bool mustWaitOn() const;
    void endWaiting();
    void followResourceUpdate(float seconds);
    void onResUpdateFailed();

    void versionCheck();
    void askForWorlds();
    void worldListNetCallback(NetResponse* reply);
    void onVersionCheckFailed(NetResponse* reply);
    void versionCheckFinished();
    void announceNewVersion();
    void confirmToUpdate();
    void newVersionCallback(int button, void*);

    void toSelfLoginProcess();
    void onLoginEnd();
    void showLoginProcessBoard();
    void showServerBoard();

    TitleScenery* m_scenery = nullptr;
    CCScaleButton* m_play = nullptr;
    CCScaleButton* m_serverBar = nullptr;
    /// The text of the failure, and the button.
    engine::Node* m_retry = nullptr;
    engine::Ref<AnimItem> m_retryAnimation;
    LoadingBoard* m_updateBoard = nullptr;
    MyLabel* m_latestVersion = nullptr;
    DefaultEntranceLayer* m_entrance = nullptr;
    LoginProcessBoard* m_processBoard = nullptr;

    bool m_versionChecked = false;
    /// The update of the files has ended or failed.
    bool m_updateFinished = false;
    /// Seconds since the wait indicator came; none while it is not there.
    std::optional<float> m_waited;
    /// What is to be shown when the wait is over.
    bool m_startDue = false;
    bool m_retryDue = false;
};
