// Openers whose screens are not built yet. Whoever builds one moves its function beside it.

#include "Classes/ui/Openers.h"
#include "engine/base/Log.h"

#include <source_location>

namespace {

void notBuilt(std::source_location opener = std::source_location::current()) {
    engine::Log::assertion("this screen is not built yet", opener.file_name(), opener.function_name(),
                           static_cast<int>(opener.line()));
}

}  // namespace

void openHeroInfoDialog() {
    notBuilt();
}

void openFriendInfoDialog() {
    notBuilt();
}

engine::Node* createChatIcon() {
    return nullptr;  // quietly: every camp asks for it
}

void openUnionDiag() {
    notBuilt();
}

void openUnionAdvantageDiag() {
    notBuilt();
}

void openFriendsDialog() {
    notBuilt();
}

void openWarReportDialog() {
    notBuilt();
}

void openSysMailShowDialog(const std::shared_ptr<SysMailData>& /*mail*/) {
    notBuilt();
}
