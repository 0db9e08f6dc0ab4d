#pragma once

#include "engine/stage/Node.h"

class RenderArmy;
class WarBackGround;

/// What a battle is drawn under: landscape, armies, the guides of dragging, effects. It hands the frame's
/// time down to them, slowed for a moment when a spell strikes, and darkens the sky while one is cast.
class BattleRenderLayer : public engine::Node {
public:
    /// Slow motion that sets in quickly, deepens and lets go.
    class BulletTime {
    public:
        void active(float duration);
        void update(float dt);
        [[nodiscard]] bool isActive() const { return m_elapsed < m_duration; }
        /// What is left of the last frame's time.
        [[nodiscard]] float getTime() const;

    private:
        float m_elapsed = 0;
        float m_duration = 0;
        float m_frameTime = 0;
    };

    [[nodiscard]] static BattleRenderLayer* create() { return engine::make<BattleRenderLayer>(); }
    bool init();

    // Each once, and each may be left out. They become its children.
    void setWarBackGround(WarBackGround* background);
    /// With its effects.
    void setRenderArmy(RenderArmy* army);
    void setDragEffect(engine::Node* dragEffect);
    [[nodiscard]] WarBackGround* getWarBackGround() const { return m_background; }
    [[nodiscard]] RenderArmy* getRenderArmy() const { return m_army; }
    [[nodiscard]] engine::Node* getDragEffect() const { return m_dragEffect; }

    void onEnter() override;
    void onExit() override;
    /// Not scheduled: the controller calls it.
    void update(float dt) override;
    void visit(engine::Renderer& renderer) override;

private:
    /// Each ends the one before.
    enum State { kIdle, kBulletTime, kSpellTint, kPickWait };

    void onWarSpellLaunch(engine::Object*);
    void onWarSpellImpact(engine::Object*);
    void onWarPickItem(engine::Object*);
    void resetColor();

    WarBackGround* m_background = nullptr;
    RenderArmy* m_army = nullptr;
    engine::Node* m_dragEffect = nullptr;
    State m_state = kIdle;
    BulletTime m_bulletTime;
    float m_tintTime = 0;  ///< until the sky clears
};
