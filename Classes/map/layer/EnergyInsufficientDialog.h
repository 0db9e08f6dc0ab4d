#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// The hero is too tired for a fight on a map: the player may turn to his friends, or buy energy.
class EnergyInsufficientDialog : public CloseButtonDialog {
public:
    bool init();

private:
    void addChoice(const std::string& widget, const std::string& key, Handler handler);
    void toFriendList();
    void fillUp();
};
