#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/UIClickEffect.h"
#include "Classes/war/ui/UIProcessEffect.h"

#include <optional>

class Hero;

/// The button of the hero's potions of life (red) or mana. It takes no touches and no frames itself: the
/// hero's panel tells it of both.
class HeroRedBlueItemUI : public MyWidgetLayer {
public:
    bool init(Hero& hero, bool isRed);
    void update(float dt) override;

    /// Has the hero drink one, when he may.
    void useItem();

private:
    void setItemCount(int count);

    Hero* m_hero = nullptr;
    bool m_isRed = true;
    std::optional<UIProcessEffect> m_coolDown;
    std::optional<UIClickEffect> m_click;
    engine::Sprite* m_badge = nullptr;
    MyNumber* m_count = nullptr;
};
