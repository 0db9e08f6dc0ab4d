#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/UIClickEffect.h"
#include "Classes/war/ui/UIProcessEffect.h"

#include <optional>

class Hero;
class SpellLauncher;
class Unit;

/// The button of one of the hero's spells. It takes no touches and no frames itself: the hero's panel tells
/// it of both.
class HeroSpellUI : public MyWidgetLayer {
public:
    /// Stays empty when the hero has no spell with this index.
    bool init(Hero& hero, std::size_t index);
    void update(float dt) override;

    /// Null for an empty button.
    [[nodiscard]] SpellLauncher* getSpellLauncher() const { return m_launcher; }
    [[nodiscard]] bool isTapUI() const;
    [[nodiscard]] bool isDragUI() const;
    [[nodiscard]] bool isPasstive() const;
    /// In cells; 0 for a spell that is not dragged.
    [[nodiscard]] float getSpellRange() const;

    /// Whether it has cooled down and the hero has the mana.
    [[nodiscard]] bool isSpellValid() const { return m_isCastable && !isSpellMpShort(); }
    [[nodiscard]] bool isSpellMpShort() const;

    /// Aims a drag spell at this point of the screen, and marks whom it would reach.
    void dragMove(engine::Point point);
    /// Marks those anew, for as long as it is aimed: the armies walk on under a finger that rests.
    void updateShowUnitSelection();
    /// Casts it when it is valid; a drag spell only when it reaches somebody.
    void execute();

private:
    void initSpellUI();
    engine::Sprite* addHint(const ImageData& image);
    /// Whether it could be cast now, the mana aside.
    [[nodiscard]] bool isSpellValidInternal() const;
    void showUnitBySkillCover(bool marked);
    void updateSkillSprite();
    void removeSpellHint();

    Hero* m_hero = nullptr;
    SpellLauncher* m_launcher = nullptr;
    std::optional<UIProcessEffect> m_coolDown;
    std::optional<UIClickEffect> m_click;
    engine::Sprite* m_readyHint = nullptr;
    engine::Sprite* m_mpShortHint = nullptr;
    engine::Point m_aim;  ///< in the battle's measure
    std::vector<Unit*> m_targets;
    bool m_isCastable = false;
    bool m_isMpShort = false;
};
