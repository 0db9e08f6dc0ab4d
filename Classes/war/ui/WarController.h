#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <memory>
#include <string>
#include <vector>

class BattleManager;
class BattleRenderLayer;
class DragEffect;
class FighterPortrait;
class PrepareUI;
class RenderArmy;
class WarBackGround;
class WarInfoData;

/// Runs one battle screen: it owns the field, gives it the frame's time and the touches that nothing else
/// takes, and has the buttons that all such screens share.
///
/// Its scene makes it, then calls `initWarData` and `setUILayout`. When it leaves the stage, the battle and
/// all its units are gone.
class WarController : public MyWidgetLayer {
public:
    /// Rows [class id, column, row]
    using Layout = std::vector<std::vector<int>>;

    /// That of the fight or replay on the screen; null elsewhere and during a transition.
    [[nodiscard]] static WarController* getCurrentWarController();

    /// Ends with `initMsgListener`.
    bool init();
    /// Overrides call these first. The record is of the class that goes with the controller.
    virtual void initWarData(std::shared_ptr<WarInfoData> record);
    virtual void setUILayout();

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

    // --- Its parts ---
    [[nodiscard]] RenderArmy* getRenderArmy() const { return m_renderArmy; }
    [[nodiscard]] DragEffect* getDragEffect() const { return m_dragEffect; }
    [[nodiscard]] WarBackGround* getWarBackGround() const { return m_background; }
    [[nodiscard]] BattleRenderLayer* getBattleLayer() const { return m_battleLayer; }
    [[nodiscard]] const std::shared_ptr<WarInfoData>& getWarInfoData() const { return m_warInfoData; }
    /// From `initWarData` until it leaves the stage.
    [[nodiscard]] BattleManager* getBattleManager() const;
    [[nodiscard]] const std::string& getSkinName() const;
    /// Null in a replay, and from the frame after the start.
    [[nodiscard]] PrepareUI* getPrepareUI() const { return m_prepareUI; }

    // --- The player's formation, before the start ---
    [[nodiscard]] Layout getLayout() const;
    /// Sends all his units back to the bar, then places these as far as the bar has them and they have room.
    void resetLayout(const Layout& rows);

    /// Pauses the battle and posts `Msg_Quit`: whoever answers that lets it go on.
    void quitWar();
    virtual void hideAllUI();
    /// Tells what the totems give of which one stands at this point of the screen. False when none does.
    bool showTotemInfo(engine::Point point, engine::Node* parent) const;

protected:
    /// The place to `listen`.
    virtual void initMsgListener() = 0;

    /// Adds the prepare screen, with the player's free units on its bar.
    void createPrepareUI(bool showsEmptyClasses);
    /// Gives the battle the record's landscape, names and levels. Before the armies: their walls go by it.
    void describeBattle();
    /// The cards of both sides, once the armies stand.
    void addPortraits();
    /// Those drawn on the left and on the right; null without `addPortraits`.
    [[nodiscard]] FighterPortrait* getSelfPortrait() const { return m_selfPortrait; }
    [[nodiscard]] FighterPortrait* getEnemyPortrait() const { return m_enemyPortrait; }

    /// Asks for the map on which the player is, and goes there. He stays when that fails.
    void returnToMap();
    virtual void enterMapCallback(NetResponse* reply);

    /// A square button with an icon, already added; place it.
    CCScaleButton* addIconButton(const ImageData& icon, Handler handler, float side = 70);
    static void setIcon(CCScaleButton* button, const ImageData& icon);
    /// Goes from the battle's speed to the next, whatever the player's level, and shows it on the button.
    void cycleSpeed(CCScaleButton* button);

    virtual void closeButtonClicked() { quitWar(); }
    virtual void warTechButtonClicked();
    void hideWarTechLayer();
    /// 1 is twice as fast, 2 four times, all else normal; as far as the player's level allows.
    void setSpeedX(int speed, bool withToast);
    void onPlayButtonClicked();
    void onSpellHosingButtonClicked();
    void onHitHpButtonClicked();

    // From `setUILayout` on; the last three are hidden at first.
    CCScaleButton* m_warTechButton = nullptr;
    CCScaleButton* m_closeButton = nullptr;
    CCScaleButton* m_playButton = nullptr;
    CCScaleButton* m_hostingButton = nullptr;
    CCScaleButton* m_hitHpButton = nullptr;

private:
    void showSpeed(CCScaleButton* button, int speed);
    FighterPortrait* addPortrait(bool isOnLeft);

    BattleRenderLayer* m_battleLayer = nullptr;
    RenderArmy* m_renderArmy = nullptr;
    DragEffect* m_dragEffect = nullptr;
    WarBackGround* m_background = nullptr;
    PrepareUI* m_prepareUI = nullptr;
    FighterPortrait* m_selfPortrait = nullptr;
    FighterPortrait* m_enemyPortrait = nullptr;
    engine::Node* m_warTechLayer = nullptr;  ///< null while it is not shown
    std::shared_ptr<WarInfoData> m_warInfoData;
};
