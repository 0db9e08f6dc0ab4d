#include "Classes/war/ui/WarHelper.h"

#include "engine/stage/Director.h"

int WarHelper::kScreenWidth = 960;
int WarHelper::kScreenHeight = 640;

void WarHelper::initiate() {
    const engine::Size visible = engine::Director::shared().getWindowSize();
    kScreenWidth = static_cast<int>(visible.width);
    kScreenHeight = static_cast<int>(visible.height);
}
