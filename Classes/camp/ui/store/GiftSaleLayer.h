#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class GiftData;

/// The store's page of gift packs.
class GiftSaleLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static GiftSaleLayer* create() { return engine::make<GiftSaleLayer>(); }
    bool init();

private:
    void goBuy(const GiftData& pack);
};
