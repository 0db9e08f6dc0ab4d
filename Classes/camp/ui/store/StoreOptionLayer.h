#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// Asks how a pack of diamonds is to be paid. It stays open after a choice, since a payment can fail.
class StoreOptionLayer : public CloseButtonDialog {
public:
    [[nodiscard]] static StoreOptionLayer* create(int packIndex) {
        return engine::make<StoreOptionLayer>(packIndex);
    }
    bool init(int packIndex);
    void closeCallback(engine::Object* /*sender*/) override { leaveNow(); }

private:
    CCScaleButton* createCloseBtn() override { return nullptr; }
    void setContentBackground() override;
    void pay(const int& way);

    int m_packIndex = 0;
};
