#include "Classes/ui/Shade.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/sprites/NineSlice.h"

#include <limits>

void addShade(engine::Node* board) {
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    UIHelper::addNodeToCenter(board, UIHelper::createNineSlice(image_ui_shade, {28, 28, 1, 1}, screen),
                              std::numeric_limits<int>::min());
}
