#include "login/AppChannel.h"

#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/platform/Platform.h"

namespace {

constexpr char kClass[] = "com.quelvars.brackenfray.AppChannel";

}  // namespace

AppChannel* AppChannel::sharedAppChannel() {
    static AppChannel only;
    return &only;
}

bool AppChannel::checkScreenShotToScene() {
    SharedMapManager& board = SharedMapManager::sharedManager();
    if (board.getValue(MyProtocal::kOnCalledSdk, 0).value<int>() != 0) return false;
    board.putValue(MyProtocal::kOnCalledSdk, 1);
    UIHelper::addScreenShotToScene();
    return true;
}

std::string AppChannel::callForText(const char* method) {
    const auto result = engine::Platform::get().callJava(kClass, method, "()Ljava/lang/String;");
    const auto* text = result ? std::get_if<std::string>(&*result) : nullptr;
    return text ? *text : "";
}

void AppChannel::call(const char* method) {
    engine::Platform::get().callJava(kClass, method, "()V");
}
