#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/HeroDataProcessUI.h"

#include <array>

class DragEffect;
class Hero;
class HeroAvatarWarUI;
class HeroRedBlueItemUI;
class HeroSpellUI;
class RenderArmy;

/// The panel of the player's hero in a fight: his head, life and mana, his potions and his spells. It gets
/// its frames and touches from the `FightingUI`.
class HeroInWarUI : public MyWidgetLayer {
public:
    static constexpr std::size_t kSpells = 3;

    HeroInWarUI();
    ~HeroInWarUI() override;
    /// All three must be there for as long as it gets frames and touches. Hidden until it has faded in.
    bool init(RenderArmy& army, DragEffect& dragEffect, Hero& hero);
    void update(float dt) override;

    [[nodiscard]] HeroSpellUI* getSpellUI(std::size_t index) const { return m_spells.at(index); }
    void showUIs(bool shown) { getRootWidget()->setVisible(shown); }

    void toNormal() override;
    void toFadeIn() override;
    void toFadeOut() override;

    // --- One finger, in points of the screen ---
    /// False when there is nothing to use at that point now.
    bool touchBegin(engine::Point point);
    void touchMove(engine::Point point);
    void touchEnd();
    void touchCancel();

private:
    void addHead();
    void addBars();
    void addButtons();
    /// Null when there is none at the point.
    [[nodiscard]] HeroRedBlueItemUI* getSelectRedBlueItem(engine::Point point) const;
    [[nodiscard]] HeroSpellUI* getSelectedSpellUI(engine::Point point) const;
    void dragSpellTo(engine::Point point);
    void deselect();

    RenderArmy* m_army = nullptr;
    DragEffect* m_dragEffect = nullptr;
    Hero* m_hero = nullptr;
    engine::Ref<HeroAvatarWarUI> m_avatar;
    std::vector<HeroDataProcessUI> m_bars;
    std::array<HeroRedBlueItemUI*, 2> m_potions{};
    std::array<HeroSpellUI*, kSpells> m_spells{};
    // Under the finger; one at most
    HeroRedBlueItemUI* m_selectedPotion = nullptr;
    HeroSpellUI* m_selectedSpell = nullptr;
};
