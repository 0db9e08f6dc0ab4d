// Openers whose screens are not built yet. Whoever builds one moves its function beside it.

#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/base/Log.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "guidance/TaskGuideManager.h"

#include <source_location>

namespace {

void notBuilt(std::source_location opener = std::source_location::current()) {
    engine::Log::assertion("this screen is not built yet", opener.file_name(), opener.function_name(),
                           static_cast<int>(opener.line()));
}

/// Closes in the next frame, so that no lesson waits for it.
class AbsentDialog : public engine::Node {
public:
    bool init() {
        scheduleUpdate();
        return true;
    }
    void update(float /*seconds*/) override {
        removeFromParent();
        EventUtil::postEvent(MyProtocal::Msg_DialogClose);
    }
};

/// For a screen that the player has asked for.
void announce(std::source_location opener = std::source_location::current()) {
    notBuilt(opener);
    ToastBox::show(LOC_STR("str_so_stay_tuned"));
    TaskGuideManager::SharedManager().stopGuidance();
    if (engine::Scene* scene = engine::Director::shared().getRunningScene())
        scene->addChild(engine::make<AbsentDialog>());
}

}  // namespace

void openUnionDiag() {
    announce();
}
