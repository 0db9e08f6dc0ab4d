#pragma once

#include "Classes/data/WarResultData.h"
#include "Classes/war/ui/WarController.h"

class FightInfoData;
class FightingUI;
class FightRoundSwitcher;
class LastLayoutData;

/// Runs a battle that counts, from placing the units to the result:
///
///     "start" -> requestWarStart -> the fight -> moveToNextBattle (a new scene, a new controller)
///                                             -> requestWarEnd -> showWarResultDialog
///
/// A mode derives from it, says what it sends, shows and where it leaves to, and gets a row in
/// FightScene.cpp.
class FightController : public WarController {
public:
    FightController();
    ~FightController() override;
    /// The commands that begin and end a fight; 0 for one that the mode does without.
    bool init(int startRequest, int endRequest);
    void initWarData(std::shared_ptr<WarInfoData> record) override;
    void setUILayout() override;
    void update(float dt) override;

    /// Of the mode's own class, in every wave.
    [[nodiscard]] const std::shared_ptr<FightInfoData>& getFightInfoData() const { return m_fight; }
    /// Null before the start.
    [[nodiscard]] FightingUI* getFightUI() const { return m_fightUI; }
    /// Whether this wave is decided and has come to rest.
    [[nodiscard]] bool hasEnded() const { return m_ended; }
    /// Whether the next wave is marching in.
    [[nodiscard]] bool isSwitchingRound() const { return m_roundSwitcher.get() != nullptr; }
    /// What the server has said of the fight, or else what can be told here.
    [[nodiscard]] WarResultData* getResultData();
    /// Stars for how little of the army was lost; `rate` hears the loss in percent.
    [[nodiscard]] int getOffLineStar(int& rate) const;

protected:
    // --- What every mode says ---
    virtual void showWarResultDialog() = 0;
    /// Where the player goes who leaves before the start.
    virtual void leaveBattle() = 0;
    /// The bodies of its requests; null unless overridden.
    [[nodiscard]] virtual Json::Value packageWarStart();
    [[nodiscard]] virtual Json::Value packageWarEnd();
    /// For "replay" of a start: "la" and "ra"; `withNames` adds "llv", "rlv", "lname" and "rname".
    [[nodiscard]] Json::Value packageArmies(bool withNames) const;
    /// For an end: "win", "replay" and "loss".
    [[nodiscard]] Json::Value packageOutcome() const;

    // --- The start ---
    /// Listens to `Msg_Start` and `Msg_Quit`.
    void initMsgListener() override;
    virtual void showPrepareUILayout();
    /// Puts a remembered formation on the field, unless it is empty or survivors of a wave stand there.
    void restoreLayout(const Layout& rows);
    /// Keeps the formation for the mode's next fight, unless it is what is left of it after a wave.
    void rememberLayout(void (LastLayoutData::*keep)(const Layout&)) const;
    virtual void onMsg_WarStart() { requestWarStart(); }
    virtual void requestWarStart();
    virtual void requestWarStartCallback(NetResponse* reply);
    /// Hears of every start that has failed, also when the player has been shown the error already.
    virtual void onWarStartError(NetResponse* /*reply*/) {}
    /// Lets the armies go, without asking anybody.
    void startFight();
    virtual void showFightingUILayout();
    /// Health bars, automatic spells and speed as the player had them last.
    void restoreSwitches();

    // --- Giving up ---
    virtual void onMsg_WarQuit() { askToQuit("str_confirm_quit_war"); }
    /// A yes is a retreat, or before the start `leaveBattle`.
    void askToQuit(const std::string& titleKey, const std::string& text = {});
    /// The player's side loses, and the fight ends as usual.
    void retreat();

    // --- The end ---
    virtual void moveToNextBattle();
    virtual void requestWarEnd();
    /// Sends the end request with this body.
    void sendWarEnd(const Json::Value& body);
    virtual void requestWarEndCallback(NetResponse* reply);
    /// Hears of every end that has failed, as `onWarStartError`.
    virtual void onWarEndFailed(NetResponse* reply);
    /// The end request has failed, and the player has closed the box that says so.
    virtual void errEndFightCallback() { showResult(); }
    /// `showWarResultDialog`, unless the player is on his way out: he would find it over the next screen.
    void showResult();

    // --- For the modes' results ---
    /// The chests of the spoils, when there are some; and after them, this.
    void openPostWarLottery(const Handler& next);
    /// The ordinary dialog, and `leaveBattle` when it has closed.
    void showResultThenLeave();
    void quitToLastScene();

private:
    void createArmies();
    void takePlacedUnitsOffTheBar();
    void onQuitDialogCallback(int button, void* value);
    void endWave();

    std::shared_ptr<FightInfoData> m_fight;
    int m_startRequest = 0;
    int m_endRequest = 0;
    NetRequest m_start;
    FightingUI* m_fightUI = nullptr;
    engine::Ref<FightRoundSwitcher> m_roundSwitcher;
    WarResultData m_result;
    bool m_ended = false;
    bool m_offlineStar = true;    ///< until the server is asked
    bool m_hasEndFailed = false;  ///< until that is dealt with
};
