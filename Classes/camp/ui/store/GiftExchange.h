#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class MyTextField;

/// The landlady takes a gift code. What it brings comes with the player's data.
class GiftExchange : public CloseButtonDialog {
public:
    [[nodiscard]] static GiftExchange* create() { return engine::make<GiftExchange>(); }
    bool init();

private:
    void addCodeField();
    void getBtnCallback();
    void getedCallback(NetResponse* reply);

    MyTextField* m_code = nullptr;
};
