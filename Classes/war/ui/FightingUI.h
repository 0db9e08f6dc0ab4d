#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class DragEffect;
class HeroInWarUI;
class RenderArmy;
class WarController;

/// What the player has at hand while a fight runs: the panel of his hero, until that falls or the fight
/// ends. Its controller fades it in and gives it the frames.
class FightingUI : public MyWidgetLayer {
public:
    bool init(WarController* controller);
    bool init(RenderArmy& army, DragEffect& dragEffect);
    void update(float dt) override;

    /// Null when he fights without his hero.
    [[nodiscard]] HeroInWarUI* getHeroInWarUI() const { return m_panel; }

    void toNormal() override;
    void toFadeIn() override;
    void toFadeOut() override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void fadeOutPanel();

    HeroInWarUI* m_panel = nullptr;
    engine::Ref<engine::Touch> m_finger;  ///< a second one must not take the spell from it
};
