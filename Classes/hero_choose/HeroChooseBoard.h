/*
 * One card holds its hero and the layer it belongs to, both handed through create to init. The
 * getters give that layer what it needs to show about the selected card, and the mask is how it
 * marks the others. The current suit and the seconds spent in it are kept between calls of update.
 */
#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class AnimationPlayer;
class ClassType;
class HeroChooseLayer;
class Skeleton;

/// The card of one hero, who shows off his suits one after the other.
class HeroChooseBoard : public MyWidgetLayer {
public:
    // Points to its type and pictures without owning them, so copies are cheap, but whatever it
    // points to must outlive the card.
    struct Hero {
        ClassType* type;
        const ImageData* background;
        const ImageData* totem;
    };

    [[nodiscard]] static HeroChooseBoard* create(const Hero& hero, HeroChooseLayer* layer) {
        return engine::make<HeroChooseBoard>(hero, layer);
    }
    bool init(const Hero& hero, HeroChooseLayer* layer);

    [[nodiscard]] ClassType* getHeroType() const { return m_hero.type; }
    [[nodiscard]] const ImageData& getTotem() const { return *m_hero.totem; }
    /// The mask dims a card that is not selected.
    void setMaskVisible(bool visible) { widget("mask")->setVisible(visible); }

    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

private:
    void addFigure();
    void wear(int suit);
    void onSwitchEquip();

    // Its pointers are null until a hero is stored; getTotem dereferences one and must not be
    // called before.
    Hero m_hero{};
    HeroChooseLayer* m_layer = nullptr;
    Skeleton* m_figure = nullptr;
    AnimationPlayer* m_standing = nullptr;
    int m_suit = 0;
    float m_secondsInSuit = 0;
};
