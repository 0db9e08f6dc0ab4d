#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyScrollView;
struct UnitBattleData;

/// One of a hero's stats, as the player reads it.
struct HeroAttribute {
    const ImageData* icon;
    std::string name;
    std::string value;
};

/// The stats that are not 0, the most important first.
[[nodiscard]] std::vector<HeroAttribute> listAttributes(const UnitBattleData& stats);

/// The list of all that the hero can do. It covers the outline of his equipment, and takes every touch there.
class HeroAttrInfoLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    MyScrollView* m_scroll = nullptr;
};
