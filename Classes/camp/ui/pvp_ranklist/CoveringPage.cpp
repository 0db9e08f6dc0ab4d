/*
 * Sets up a page with a background and a return button, and claims the touches that begin on it.
 */
#include "Classes/camp/ui/pvp_ranklist/CoveringPage.h"

#include "assets/catalogue.h"
#include "Classes/utils/EventUtil.h"
#include "engine/input/Touch.h"

bool CoveringPage::init(const std::string& layout, std::string_view returnEvent) {
    // The handler runs long after this call, so it keeps a string of its own; the view could point
    // to text that is gone by then.
    return init(layout, "returnBtn", [event = std::string(returnEvent)] { EventUtil::postEvent(event); });
}

bool CoveringPage::init(const std::string& layout, const std::string& returnWidget, Handler onReturn) {
    MyWidgetLayer::init(layout);
    setBackground(layout, image_ui_savelineup_board);
    addButton(returnWidget, image_ui_return_btn, std::move(onReturn));
    return true;
}

bool CoveringPage::ccTouchBegan(engine::Touch* touch, engine::Event* /*event*/) {
    return canTouch() && hitTest(touch->getLocation());
}
