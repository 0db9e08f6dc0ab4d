#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/utils/MyScene.h"

#include <deque>
#include <map>

class SwitchProgress;
class WelcomeLayer;

/// Logs the current group of `LoginData` in from the moment it is on stage, and leads to the player's first
/// scene.
///
/// Two things go on side by side behind one bar: the requests (account, game, newer tables, the player's
/// data), and the loading of the pictures. When a request fails, the player is told and the title screen is
/// his again.
class LoginProcessBoard : public MyWidgetLayer {
public:
    [[nodiscard]] static LoginProcessBoard* create(WelcomeLayer* welcome) {
        return engine::make<LoginProcessBoard>(welcome);
    }
    bool init(WelcomeLayer* welcome);

    void onEnter() override;
    void update(float seconds) override;

    /// Null until the server has told who the player is.
    [[nodiscard]] MyScene* getNewScene() const { return m_newScene; }

private:
    // The requests, in their order
    void authNetCallback(NetResponse* reply);
    void onAuthFailed(NetResponse* reply);
    void loginNetCallback(NetResponse* reply);
    void createNewScene(const Json::Value& login);
    void updateConfigFiles(const Json::Value& login);
    /// Asks for the next files, or goes on when all have come.
    void checkConfigFile();
    void updateConfigFileCallback(NetResponse* reply);
    void loginUpdateCallBack();
    void userDataCallback(NetResponse* reply);

    /// The login fails when this request does.
    void relyOn(const NetRequest& request);
    /// Whether the reply is one to go on with.
    [[nodiscard]] bool isGood(const NetResponse* reply) const;
    void showErrorMsg(NetResponse* reply);
    void backToLogin();
    void toNewScene();

    WelcomeLayer* m_welcome = nullptr;
    SwitchProgress* m_bar = nullptr;
    engine::Ref<MyScene> m_newScene;
    /// The part of the bar for what all scenes share.
    float m_commonShare = 0.5f;
    bool m_commonLoaded = false;

    /// Paths of the tables that are still to be asked for, and of those on their way by sequence number.
    std::deque<std::string> m_wantedFiles;
    std::map<int, std::string> m_pendingFiles;
    /// Of the player's data and the drop table.
    int m_awaitedReplies = 0;
    bool m_netEnd = false;
};
