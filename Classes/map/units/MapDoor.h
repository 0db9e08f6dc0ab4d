#pragma once

#include "Classes/map/units/MapObstacleItem.h"

/// A door across an upright way. It takes a key, and then stays open. The hero stops at its foot.
class MapDoor : public MapObstacleItem {
public:
    bool init(const engine::Rect& rect, int id);
    void onHeroStop() override;

    [[nodiscard]] bool hitTest(engine::Point point) const override;
    [[nodiscard]] IntPoint getStopPosition() const override { return m_standTile; }
    [[nodiscard]] bool getShowInteractiveFlag() const override { return !getIsOpened(); }
    [[nodiscard]] bool isTryCross(WalkStep::Direction direction, engine::Point from,
                                  engine::Point to) const override;

    [[nodiscard]] int getRecordPos() const override;
    [[nodiscard]] std::string getSpliceKey() const override;
    [[nodiscard]] bool isExplainedOnce() const override { return true; }

private:
    void playEffect() override;
    void showOpenEffect(NetResponse* reply);

    IntPoint m_standTile;
    engine::Point m_standPoint;
};
