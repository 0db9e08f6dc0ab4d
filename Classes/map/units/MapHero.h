#pragma once

#include "Classes/map/units/MapItemArrow.h"
#include "Classes/map/units/MapItemForHeroAction.h"
#include "Classes/map/units/WalkInfo.h"

#include <memory>
#include <optional>

/// The player's hero on a map.
///
/// A tap plans a walk, which ends before whatever bars the way. He sets off at once, unless it leads to an
/// object: then he waits for `confirmWalk`. Where he is, is kept by `MapPvEData`; the node follows that.
class MapHero : public MapItemForHeroAction {
public:
    enum State { kStand = 0, kWalk = 1, kPrepareWar = 2, kEnterWar = 3 };

    MapHero();
    ~MapHero() override;
    /// False when the player has no hero.
    bool init();

    /// The player has tapped this point of the map.
    void walkTo(engine::Point point);
    /// Sets off on the planned walk; when he is there already, he acts at once.
    void confirmWalk();
    /// Stops him where he is, and takes the marks of his walk away.
    void toStand();
    /// Puts him and the window there at once. His walk is over.
    void changeToPosition(engine::Point point);

    [[nodiscard]] bool isStand() const { return m_state == kStand; }
    [[nodiscard]] bool isWalk() const { return m_state == kWalk; }
    [[nodiscard]] bool isAttack() const { return m_state == kPrepareWar; }
    /// From his attack until the fight's scene comes, or it is clear that none will: the player has no say.
    [[nodiscard]] bool isStartingFight() const { return isAttack() || m_state == kEnterWar; }
    [[nodiscard]] const WalkInfo& getWalkInfo() const { return m_walk; }

    /// Lifts the fog as far as he would see from there; `shown` as in `WarFogData`.
    void fogSpread(engine::Point point, bool shown);
    /// Has something near him explained, unless he is busy.
    void checkGuide();
    /// Shows him in what he wears now.
    void dress();

    void setPosition(engine::Point position) override;
    void onEnter() override;
    void onExit() override;
    void update(float seconds) override;

private:
    // --- Planning ---
    /// Walks a copy ahead, and cuts the walk where he has to stop.
    void pathTest();
    void showFootPath(WalkControler uncut);
    void showFlag();

    // --- Going ---
    void toWalk();
    void walk(float seconds);
    [[nodiscard]] bool isBarred(IntPoint from, IntPoint to) const;
    void playStepSound(float seconds);
    void onWalkEnd();
    void toPrepareWar();
    void strike();
    /// To the centre of his tile.
    static void adjustPosition();

    // --- Looks ---
    void turn(bool left);
    void turnAhead();
    void playAnimation();

    void followData(engine::Object*);
    void saveFog();
    /// A device that has no fog of this map lifts it around what the server knows him to have visited.
    void refreshExplored(NetResponse* reply);
    /// The reply may have been lost.
    void askAgain(engine::Object*);

    std::shared_ptr<MapGeo> m_geo;  // for the walk
    WalkInfo m_walk;
    State m_state = kStand;
    bool m_facesLeft = true;
    bool m_lacksExplored = false;
    std::optional<std::vector<int>> m_worn;
    float m_sinceStepSound = 0;
    std::optional<MapItemArrow> m_arrow;
};
