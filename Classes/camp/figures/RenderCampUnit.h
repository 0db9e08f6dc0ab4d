#pragma once

#include "Classes/camp/figures/CampUnit.h"
#include "skeleton/AnimDelegate.h"

/// Moves a figure about the camp: it stands for a while, then walks to the place that a subclass chooses.
///
/// Its state is the figure's animation. `init` is false for a class without a skeleton.
class RenderCampUnit : public engine::Object, public AnimDelegate {
public:
    /// How far it walks in a frame.
    static constexpr float kStep = 0.5f;
    static constexpr float unitScaleFactor = 0.85f;

    bool init(ClassType* type);
    void update(float seconds) override;
    void onOver(const std::string& state) override;

    [[nodiscard]] CampUnit* getUnit() const { return m_unit; }
    [[nodiscard]] engine::Point getPosition() const { return m_unit->getPosition(); }
    virtual void setPosition(engine::Point position) { m_unit->setPosition(position); }
    virtual void setVisible(bool visible);
    /// With this it never leaves a stand by itself.
    void setKeepStandState(bool keep) { m_keepsStanding = keep; }
    [[nodiscard]] bool getKeepStandState() const { return m_keepsStanding; }

    void showStand();
    void showPatrol() { toNextPatrol(); }
    void showCool() { play(CampUnit::kCool); }
    virtual void showClick();

protected:
    /// It has arrived.
    virtual void toNextState() = 0;
    /// It is to walk: call `walkTo`, or let it stay.
    virtual void toNextPatrol() = 0;
    virtual void updateStandState();

    void walkTo(engine::Point target);
    void play(const std::string& state) { m_unit->changePlayer(state, false, true); }
    [[nodiscard]] bool isIn(const char* state) const { return m_unit->getCurState() == state; }
    /// Whether it has stood long enough, and may go.
    [[nodiscard]] bool isRested() const { return !m_keepsStanding && m_standTime > m_standDuration; }
    void setStandDuration(float seconds) { m_standDuration = seconds; }

private:
    void updatePatrolState();

    engine::Ref<CampUnit> m_unit;
    engine::Point m_target;
    float m_standTime = 0;
    float m_standDuration = 5;
    bool m_keepsStanding = false;
};
