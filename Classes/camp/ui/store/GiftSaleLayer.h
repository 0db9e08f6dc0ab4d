/*
 * A page that holds a list of gift packs, fills it on refresh and passes a tapped pack on.
 */
#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class GiftData;
class GiftSaleList;

/// The store's page of gift packs.
class GiftSaleLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static GiftSaleLayer* create() { return engine::make<GiftSaleLayer>(); }
    bool init();
    void refresh() override;

private:
    void goBuy(const GiftData& pack);

    GiftSaleList* m_list = nullptr;
};
