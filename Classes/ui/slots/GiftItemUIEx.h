#pragma once

#include "Classes/ui/slots/MyItemUIEx.h"

/// A gift pack: it can only be opened.
class GiftItemUIEx : public MyItemUIEx {
public:
    void showInfo(engine::Node* parent, MyItemUIBoard* board) override;
};
