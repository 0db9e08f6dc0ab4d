#pragma once

#include "Classes/camp/ui/store/StorePage.h"

/// The store's equipment. The server names it once for each login.
class StoreEquipLayer : public StorePage {
public:
    [[nodiscard]] static StoreEquipLayer* create() { return engine::make<StoreEquipLayer>(); }
    bool init() { return StorePage::init(4, false); }

    /// Fetches the stock, unless it is here already.
    void getEquipData();
    void refresh() override;
    /// The first weapon of the first row, for the tutorial; null when there is none.
    [[nodiscard]] MyItemUI* findWeaponSlot() const;

private:
    void getEquipDataNetCallback(NetResponse* reply);
    void onNotListed(NetResponse* reply);
    void logOut(int /*button*/, void* /*value*/) { UIHelper::returnToLogin(); }

    NetRequest m_listing;
};
