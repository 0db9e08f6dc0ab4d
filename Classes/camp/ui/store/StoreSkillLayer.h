#pragma once

#include "Classes/camp/ui/store/StorePage.h"

/// The store's skills, which any hero can learn: those that open first, as many as its five rows hold.
class StoreSkillLayer : public StorePage {
public:
    [[nodiscard]] static StoreSkillLayer* create() { return engine::make<StoreSkillLayer>(); }
    bool init();
    void refresh() override;
};
