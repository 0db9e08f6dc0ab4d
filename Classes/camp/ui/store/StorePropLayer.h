#pragma once

#include "Classes/camp/ui/store/StorePage.h"

/// The store's props: potions, cards, totems, and the books that the player's hero can read.
class StorePropLayer : public StorePage {
public:
    [[nodiscard]] static StorePropLayer* create() { return engine::make<StorePropLayer>(); }
    bool init() { return StorePage::init(0, false); }
    void refresh() override;
};
