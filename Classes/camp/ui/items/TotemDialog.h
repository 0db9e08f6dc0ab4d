#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class TotemLayer;

/// Where the player chooses the totems that his army takes into battle. Every change is told by
/// `kMsg_LayoutTotemChanged`.
class TotemDialog : public CloseButtonDialog {
public:
    [[nodiscard]] static TotemDialog* create() { return engine::make<TotemDialog>(); }
    bool init();
    void toNormal() override;

private:
    void initSelectTotemItemTutoData();
    void initClickLoadBtnsTutoData();
    void initCloseDialogTutoData();

    TotemLayer* m_page = nullptr;
};
