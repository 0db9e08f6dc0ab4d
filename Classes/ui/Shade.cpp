#include "Classes/ui/Shade.h"

#include "assets/catalogue.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/sprites/NineSlice.h"

#include <limits>

void addShade(engine::Node* board) {
    // Enough for a board that stands at the edge, or shrinks as it leaves.
    constexpr float kScreens = 4;
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    const engine::Size size{screen.width * kScreens, screen.height * kScreens};
    UIHelper::addNodeToCenter(board, UIHelper::createNineSlice(image_ui_shade, size),
                              std::numeric_limits<int>::min());
}
