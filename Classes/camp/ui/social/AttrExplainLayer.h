#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// Names the values of a friend's profile. It posts `kHideAttrLayer` when it has closed.
class AttrExplainLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static AttrExplainLayer* create() { return engine::make<AttrExplainLayer>(); }
    bool init();

    /// Puts the values' signs into the widgets "icon_...", which the profile has too.
    static void addIcons(MyWidgetLayer& layer);

private:
    void return2Info();
};
