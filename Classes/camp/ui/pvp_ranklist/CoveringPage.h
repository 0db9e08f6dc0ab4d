#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// A page that lies over a part of its dialog, and keeps the touches from what is below. Its layout has a
/// "returnBtn", which posts an event; who has put the page there takes it away then.
class CoveringPage : public MyWidgetLayer {
public:
    bool init(const std::string& layout, std::string_view returnEvent);

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
};
