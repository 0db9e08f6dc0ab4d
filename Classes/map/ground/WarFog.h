#pragma once

#include "Classes/map/DataSubject.h"
#include "engine/draw/Quad.h"
#include "engine/sprites/SpriteBatch.h"

#include <memory>
#include <optional>

class MapBoard;
class WarFogData;

class EyeShotCover {
public:
    /// How far around himself the hero lifts the fog, in units of the map.
    [[nodiscard]] static constexpr float getHeroShotRadius() { return 250; }
};

/// Draws the fog of the loaded map: one picture for each block of 2 x 2 tiles that is not clear yet.
///
/// The blocks are quads, not sprites, so that a frame costs only what the window shows.
class WarFog : public engine::SpriteBatch, public DataObserver {
public:
    ~WarFog() override;
    /// The board is its ancestor. Null when the fog's pictures cannot be loaded.
    [[nodiscard]] static WarFog* create(const MapBoard& board) { return engine::make<WarFog>(board); }
    bool init(const MapBoard& board);

    [[nodiscard]] WarFogData& getWarFogData() const { return *m_data; }
    [[nodiscard]] bool isInFog(engine::Point point) const;
    /// As `WarFogData::spread`.
    void spread(engine::Point point, float radius, bool shown);

    void onDataChange(DataSubject* subject) override;
    void draw(engine::Renderer& renderer) override;

private:
    void initTile();
    /// `corners` are those of `WarFogData` that are clear.
    void updateTile(int column, int row, int corners);

    const MapBoard* m_board = nullptr;
    std::shared_ptr<WarFogData> m_data;
    engine::Size m_blockSize;
    int m_columns = 0;
    int m_rows = 0;
    std::vector<std::optional<engine::Quad>> m_blocks;  // row by row
};
