#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// A strip with the player's coins, zeus and population, for screens without the resource bar:
/// there is none yet.
class ResourcesBar : public MyWidgetLayer {
public:
    [[nodiscard]] static ResourcesBar* create() { return engine::make<ResourcesBar>(); }
    bool init();

    void syncData();
    void refresh() override { syncData(); }

private:
    MyNumber* m_coin = nullptr;
    MyNumber* m_zeus = nullptr;
    MyNumber* m_population = nullptr;
};
