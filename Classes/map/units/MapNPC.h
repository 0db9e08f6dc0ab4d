#pragma once

#include "Classes/map/units/MapEnemy.h"

class MyLabel;

/// A strange hero on a map, under his name.
class MapNPC : public MapEnemy {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override { askForFight(); }
    [[nodiscard]] float getLandY() const override { return getFigureLandY(); }
    [[nodiscard]] std::string getName() const override;

private:
    void initNpcHero();
    void setName(const std::string& name);

    MyLabel* m_name = nullptr;
};
