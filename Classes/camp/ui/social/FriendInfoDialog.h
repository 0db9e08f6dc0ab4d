#pragma once

#include "Classes/ui/CloseButtonDialog.h"

class BasicData;

/// The profile of the friend whose camp the player visits, as it is when the dialog opens.
class FriendInfoDialog : public CloseButtonDialog {
public:
    /// Null when nobody is visited.
    [[nodiscard]] static FriendInfoDialog* create() { return engine::make<FriendInfoDialog>(); }
    bool init();

private:
    void addValues(const BasicData& host);
    void toAttrLayer();
    void onHideAttr() { showHelpButton(true); }
    void showHelpButton(bool shown);

    CCScaleButton* m_help = nullptr;
};
