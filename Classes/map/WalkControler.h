#pragma once

#include "Classes/map/IntPoint.h"
#include "engine/base/Geometry.h"

#include <deque>
#include <vector>

class MapGeo;

/// The way from one tile to the next, or what is left of it.
struct WalkStep {
    enum Direction { kNone = 0, kUp = 1, kDown = 2, kLeft = 4, kRight = 8 };

    Direction direction = kNone;
    float done = 0;  ///< how much of a tile's width is walked already

    friend bool operator==(const WalkStep&, const WalkStep&) = default;
};

/// A walk on a map, as steps along the axes. Lengths are units of the map. A copy walks on by itself.
class WalkControler {
public:
    /// The grid must outlive it.
    explicit WalkControler(MapGeo& geo) : m_geo(&geo) {}

    /// Plans a new walk; without a way it has no steps. When nobody can stand at `to`, the old one stays.
    void findPath(engine::Point from, engine::Point to);
    /// Moves the position along the steps and uses them up. Returns how far it has come.
    float goForword(engine::Point& position, float distance);
    /// Keeps as many steps as fit into the length.
    void cut(float length);
    void clear();

    [[nodiscard]] const std::deque<WalkStep>& getSteps() const { return m_steps; }
    /// Null at the end.
    [[nodiscard]] const WalkStep* curStep() const { return m_steps.empty() ? nullptr : &m_steps.front(); }
    /// The first step to the left or right that is still to come.
    [[nodiscard]] WalkStep::Direction nextLeftRight() const;
    /// From a tile to one beside it.
    [[nodiscard]] static WalkStep::Direction directionOf(IntPoint from, IntPoint to);
    [[nodiscard]] float getWalked() const { return m_walked; }
    /// Counts every step as a whole one.
    [[nodiscard]] float getTotal() const { return m_total; }
    [[nodiscard]] float getStepLength() const;
    /// What is left of the current step; 0 at the end.
    [[nodiscard]] float getStepRest() const;

private:
    void posListToSteps(IntPoint start, const std::vector<IntPoint>& path);
    /// Steps lead from centre to centre; the walk's ends may lie above those.
    void adjustWalkStep(engine::Point from, engine::Point to);

    MapGeo* m_geo;
    std::deque<WalkStep> m_steps;
    float m_walked = 0;
    float m_total = 0;
};
