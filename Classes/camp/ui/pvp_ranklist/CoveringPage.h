#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// A page that lies over a part of its dialog, and keeps the touches from what is below. Its layout has a
/// "returnBtn", which posts an event; who has put the page there takes it away then.
class CoveringPage : public MyWidgetLayer {
public:
    bool init(const std::string& layout, std::string_view returnEvent);
    /// For a page whose button has another name, or more to do.
    bool init(const std::string& layout, const std::string& returnWidget, Handler onReturn);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
};
