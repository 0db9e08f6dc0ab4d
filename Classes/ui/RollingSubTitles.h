#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ItemIcon;
class MyLabel;
struct stTipMsg;

/// The ticker under the resource bar: tells what other players have done, one tip after the other.
class RollingSubTitles : public MyWidgetLayer {
public:
    [[nodiscard]] static RollingSubTitles* create() { return engine::make<RollingSubTitles>(); }
    bool init();

    /// Plays the tips that wait in the `DataManager`, takes each away when it is through, and hides itself
    /// after the last. Does nothing while it plays. A tip stands still while a dialog is open.
    void start();

private:
    /// False when there is nothing to say of it.
    bool showTip(const stTipMsg& tip);
    void endCallback();
    void followDialogs();

    ItemIcon* m_icon = nullptr;
    MyLabel* m_label = nullptr;
    bool m_playing = false;
};
