#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class SwitchProgress;

/// The title screen's progress bar, with a tip to read meanwhile.
class LoadingBoard : public MyWidgetLayer {
public:
    [[nodiscard]] static LoadingBoard* create() { return engine::make<LoadingBoard>(); }
    bool init();

    /// Hidden at first.
    [[nodiscard]] SwitchProgress* getSwitchProgress() const { return m_progress; }

private:
    void addBar();
    void addTip();

    SwitchProgress* m_progress = nullptr;
};
