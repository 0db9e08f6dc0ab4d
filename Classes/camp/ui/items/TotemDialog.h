#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// Where the player chooses the totems that his army takes into battle. Every change is told by
/// `kMsg_LayoutTotemChanged`.
class TotemDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static TotemDialog* create() { return engine::make<TotemDialog>(); }
    bool init();
    void toNormal() override;
};
