#pragma once

#include "Classes/ui/CloseButtonDialog.h"

struct OriginData;

/// Tells where an item can be had, and takes the player there.
class EquipForgeMaterialOrigin : public CloseButtonDialog {
public:
    [[nodiscard]] static EquipForgeMaterialOrigin* create(int itemId) {
        return engine::make<EquipForgeMaterialOrigin>(itemId);
    }
    bool init(int itemId);

protected:
    CCScaleButton* createCloseBtn() override;
    void setContentBackground() override;

private:
    void mapgobtnCallback(const OriginData& origin);
    void enterMap(const OriginData& origin);
    void enterMapCallback(NetResponse* reply);
    /// The store takes the place of this dialog and of the workshop.
    void goToStore();

    int m_itemId = 0;
};
