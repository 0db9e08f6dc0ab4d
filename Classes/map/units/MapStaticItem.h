#pragma once

#include "Classes/map/units/MapFigure.h"
#include "Classes/map/units/MapItemWithType.h"

class CCSequenSprite;
struct StaticItemRenderConfig;

/// Scenery that moves: all the time like a flame, or now and then like a tree in the wind.
class MapStaticItem : public MapItemWithType {
public:
    [[nodiscard]] static MapStaticItem* create(const StaticItemRenderConfig& config,
                                               const engine::Rect& rect) {
        return engine::make<MapStaticItem>(config, rect);
    }
    bool init(const StaticItemRenderConfig& config, const engine::Rect& rect);
    void update(float seconds) override;

private:
    /// Draws by chance whether it moves or rests next, and for how long.
    void resetPlayState();

    // One of the two
    MapFigure m_figure;
    CCSequenSprite* m_sequence = nullptr;

    bool m_alwaysMoves = false;
    bool m_isMoving = false;
    float m_secondsLeft = 0;
};
