#pragma once

#include "Classes/map/ground/MapInstantItem.h"

// The marks of a walk. `MapInstantItemManager` makes them.

/// A footprint on the way, which fades as the hero comes near.
class PathPoint : public MapInstantItem {
public:
    enum Type { kCross = 0, kFootprint = 1 };

    bool init(engine::Point place);
    void setPathPointType(Type type);
    void update(float seconds) override;
};

/// Where the walk ends.
class PathFlag : public MapInstantItem {
public:
    bool init(engine::Point place);

protected:
    void toNormal() override;
};

/// Where the player wanted to go, when something is in the way.
class VirtualFootFlag : public PathFlag {
public:
    bool init(engine::Point place);
};

/// Over what the hero is about to go to. A tap on it sends him off, unless it is an enemy's.
class InteractiveFlag : public MapInstantItem {
public:
    bool init(engine::Point place, bool isEnemy);
    void toFadeOut() override { finish(); }
    [[nodiscard]] bool hitTest(engine::Point point) const override;
    void onClick() override;

private:
    bool m_isEnemy = false;
};

/// Where nobody can go.
class BanItem : public MapInstantItem {
public:
    bool init(engine::Point place);
    void update(float seconds) override;

protected:
    void toNormal() override { finish(); }
};
