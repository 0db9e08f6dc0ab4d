#pragma once

#include "Classes/ui/CommonDialog.h"

class ClipableLayer;
class WorldMapLayer;

/// The frame around the world map. Title and buttons are the map layer's, which puts them into its widgets.
class WorldmapDialog : public CommonDialog {
public:
    [[nodiscard]] static WorldmapDialog* create() { return engine::make<WorldmapDialog>(); }
    bool init();

    [[nodiscard]] WorldMapLayer* getMapLayer() const { return m_mapLayer; }
    /// Keeps the pages inside the frame while they slide.
    void setClipping(bool clips);

    void onEnter() override;
    void update(float seconds) override;
    void closeCallback(engine::Object* sender) override;
    void toFinish() override;

protected:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override {}

private:
    void initClickJointTutoData();

    WorldMapLayer* m_mapLayer = nullptr;
    ClipableLayer* m_clip = nullptr;
};
