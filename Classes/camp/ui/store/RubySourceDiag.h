#pragma once

#include "Classes/ui/CloseButtonDialog.h"

/// Tells the player how to come by rubies.
class RubySourceDiag : public CloseButtonDialog {
public:
    static void show(int z = SceneOrder::kDialog);
    [[nodiscard]] static RubySourceDiag* create() { return engine::make<RubySourceDiag>(); }
    bool init();
};
