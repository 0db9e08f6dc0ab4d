#pragma once

#include "engine/stage/Node.h"
#include "skeleton/AnimDelegate.h"

#include <vector>

class CampForeground;
class RenderHeroOut;
class RenderUnitOut;

/// The camp's open ground and who is on it: the hero, the guard at the dummy, one soldier each of up to five
/// classes, new recruits, and in a friend's camp his last two visitors. Places are those of the foreground.
class UnitOutManager : public engine::Node, public AnimDelegate {
public:
    using Figures = std::vector<engine::Ref<RenderUnitOut>>;

    UnitOutManager();
    ~UnitOutManager() override;
    bool init(CampForeground* foreground);
    /// Brings the figures in, once all that they must go around is known.
    void initUnitOut();
    void update(float seconds) override;
    /// For the foreground's `refresh`.
    void refresh();

    /// Null is ignored.
    void addUnitOut(RenderUnitOut* figure);
    /// A figure may ask for this in its own update.
    void removeUnitOut(RenderUnitOut* figure);
    /// In order of adding.
    [[nodiscard]] const Figures& getUnitOuts() const { return m_figures; }
    /// Null in a camp without a hero.
    [[nodiscard]] RenderHeroOut* getHeroUnit() const { return m_hero; }
    /// The foremost figure at a point of the world, or null.
    [[nodiscard]] RenderUnitOut* hitTest(engine::Point point) const;

    void addBlockRect(const engine::Rect& rect);
    /// Whether a building, or any figure but the one who asks, takes some of this ground.
    [[nodiscard]] bool checkCollision(const engine::Rect& rect, const RenderUnitOut* asking = nullptr) const;
    /// A free place for the figure; on a crowded ground, any.
    [[nodiscard]] engine::Point getInitialPosition(const RenderUnitOut& figure) const;
    [[nodiscard]] engine::Point getRandomPosition() const;

    void onKeyPoint(const std::string& state) override;
    /// One long frame may have passed over the moment of his arrival.
    void onOver(const std::string& state) override { onKeyPoint(state); }

private:
    void createHero();
    void addVisitors();
    void addSoldiers();
    void teleportHero(float seconds);

    CampForeground* m_foreground = nullptr;
    Figures m_figures;
    RenderHeroOut* m_hero = nullptr;  // one of them
    std::vector<engine::Rect> m_blocks;
};
