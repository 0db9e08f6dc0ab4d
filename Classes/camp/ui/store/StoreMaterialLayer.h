#pragma once

#include "Classes/camp/ui/store/StorePage.h"

/// The store's materials: those with which the player's hero can forge.
class StoreMaterialLayer : public StorePage {
public:
    [[nodiscard]] static StoreMaterialLayer* create() { return engine::make<StoreMaterialLayer>(); }
    bool init();
    void refresh() override { getGrid()->reloadUIData(); }
};
