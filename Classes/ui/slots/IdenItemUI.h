#pragma once

#include "Classes/ui/slots/MyItemUI.h"

/// A slot for equipment that waits to be identified. It is empty when none of its item is left.
/// No screen shows it yet: the game has no such equipment.
class IdenItemUI : public MyItemUI {
public:
    [[nodiscard]] bool isEmpty() const override;

protected:
    [[nodiscard]] MyItemUIEx* createItemUIEx() override;
};
