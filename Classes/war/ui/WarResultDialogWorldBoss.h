#pragma once

#include "Classes/war/ui/WarCommonResultDialog.h"

/// What an attack on the world boss has done, earned and cost. It is neither won nor lost.
class WarResultDialogWorldBoss : public WarCommonResultDialog {
public:
    [[nodiscard]] static WarResultDialogWorldBoss* create(const WarResultData* result) {
        return engine::make<WarResultDialogWorldBoss>(result);
    }
    bool init(const WarResultData* result);

private:
    void addDamage();
    void addReward();
    void addTip();
};
