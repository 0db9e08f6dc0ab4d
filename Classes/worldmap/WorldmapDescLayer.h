#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class MapType;

/// Tells what awaits the player on an open map, and takes him there.
class WorldmapDescLayer : public CloseButtonDialog {
public:
    bool init(const MapType* mode, int mapId);
    [[nodiscard]] CCScaleButton* getEnterBtn() const { return m_enter; }

protected:
    void setContentBackground() override;

private:
    /// The map's task, as long as the player has it; else its description.
    void addContent();
    void addAwards();
    void initConfirmEnterTutoData();
    void enterCallBack();
    void enterMapNetCallback(NetResponse* reply);
    void onNotEntered(NetResponse* reply);

    const MapType* m_mode = nullptr;
    int m_mapId = 0;
    CCScaleButton* m_enter = nullptr;
};
