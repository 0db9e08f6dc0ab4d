#pragma once

#include "Classes/utils/ObjectCounter.h"
#include "Classes/utils/TouchAble.h"
#include "Classes/war/ui/RenderUnitColor.h"
#include "Classes/war/ui/WarFigure.h"

#include <memory>
#include <string>
#include <vector>

class AttackType;
class ClassType;
class DefenceType;
class GlobalType;
class HitHp;
class RenderArmy;
class RenderUnitListener;
class Unit;
class UnitInfo;
class UnitSuspendEffect;

/// One step of `RenderUnit::displaySerialAnim`.
struct SerialAnimParam {
    std::string name;
    bool loop = false;
};

/// What is seen of one unit of a battle: its figure, tint and health bar. It only reads the unit.
///
/// The army makes it when the unit joins and deletes it when the unit leaves: a summoned one in the middle of
/// the fight. So keep no pointer to a view over a frame of a running fight; ask `RenderUnitHelper`.
class RenderUnit : public TouchAble, public ObjectCounter<RenderUnit, 100> {
public:
    /// Stands on the army's field, and follows the unit from now on. Both outlive it.
    RenderUnit(RenderArmy& army, Unit& unit);
    ~RenderUnit() override;

    virtual void update(float dt);
    /// Chips at the ice around a unit of the player.
    void touchDown(const engine::Point& point) override;

    // --- Who it is ---
    [[nodiscard]] Unit* getLogicUnit() const { return &m_unit; }
    [[nodiscard]] RenderArmy* getRenderArmy() const { return &m_army; }
    [[nodiscard]] Skeleton* getSkeleton() const { return m_figure.get(); }
    /// The side that it fights for, and the one that it is drawn on.
    [[nodiscard]] bool isLeftLogic() const;
    [[nodiscard]] bool isLeftInBattle() const;
    [[nodiscard]] bool isAlive() const;
    [[nodiscard]] const std::shared_ptr<UnitInfo>& getUnitInfo() const;
    [[nodiscard]] ClassType* getClassType() const;
    [[nodiscard]] GlobalType* getUnitType() const;
    [[nodiscard]] AttackType* getAttackType() const;
    [[nodiscard]] DefenceType* getDefenceType() const;

    // --- Looks; colours are those of `RenderUnitHelper::ColorType` ---
    /// Marks it during a drag; 0 ends that.
    void setExternalColor(int type) { m_color.showExternal(type); }
    void setAttachColorType(int type) { m_color.showUnitAttach(type); }
    [[nodiscard]] int getAttachColorType() const { return m_color.getAttachType(); }
    /// Takes this tint away, but not a later one.
    void detachColor(int type) {
        if (getAttachColorType() == type) setAttachColorType(0);
    }
    [[nodiscard]] HitHp* getHitHp() const { return m_hitHp; }
    [[nodiscard]] bool getShowHitHp() const;
    /// The ice or animal that is shown in its stead, or null. Its own animations wait meanwhile.
    [[nodiscard]] UnitSuspendEffect* getSuspendEffect() const { return m_suspendEffect; }
    void setSuspendEffect(UnitSuspendEffect* effect) { m_suspendEffect = effect; }

    // --- Before the fight ---
    /// Lands on its cell, with dust and a sound.
    void displayDrop();
    /// Plays two to five animations one after the other. Only the last may loop; else nothing happens.
    void displaySerialAnim(const std::vector<SerialAnimParam>& steps);
    /// False once the last of them has begun.
    [[nodiscard]] bool hasSerialAnimLeft() const { return !m_serial.empty(); }

    // --- What its listener has it show ---
    void displayIdle(bool random);
    void displayMove();
    void displayAttack();
    void displaySuspend();
    void displayLightHurt();
    void displayDead();
    void displayWin();
    virtual void displaySpell() {}
    virtual void displaySpellFinish() {}
    void stopCurrentAnimation() { m_figure.stop(); }

protected:
    RenderUnit(RenderArmy& army, Unit& unit, Skeleton* skeleton);

    WarFigure m_figure;

private:
    void animate(float dt);
    void playNextSerial();
    /// Hasted and slowed units walk and strike at their pace.
    [[nodiscard]] float getActucalTime(float dt) const;
    void updatePosition();
    void updateHitHp();
    void vanish();

    RenderArmy& m_army;
    Unit& m_unit;
    std::unique_ptr<RenderUnitListener> m_listener;
    RenderUnitColor m_color;
    engine::Ref<HitHp> m_hitHp;
    AnimationPlayer* m_lightHurt;  ///< lies over the other animations; null when the figure has none
    UnitSuspendEffect* m_suspendEffect = nullptr;
    std::vector<SerialAnimParam> m_serial;  ///< the steps to come
    engine::Point m_offset;                 ///< from the middle of its footprint to its feet
    bool m_hasVanished = false;
};
