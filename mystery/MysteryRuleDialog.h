#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// Explains the mystery land.
class MysteryRuleDialog : public CloseButtonDialog {
public:
    bool init();

private:
    void initRuleText(WidgetLayout* list);
};
