#include "Classes/camp/ui/pvp_ranklist/CoveringPage.h"

#include "assets/catalogue.h"
#include "Classes/utils/EventUtil.h"
#include "engine/input/Touch.h"

bool CoveringPage::init(const std::string& layout, std::string_view returnEvent) {
    MyWidgetLayer::init(layout);
    setBackground(layout, image_ui_savelineup_board, {40, 40, 1, 1});
    addButton("returnBtn", image_ui_return_btn,
              [event = std::string(returnEvent)] { EventUtil::postEvent(event); });
    return true;
}

bool CoveringPage::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return canTouch() && hitTest(touch->getLocation());
}
