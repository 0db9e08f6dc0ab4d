#include "Classes/camp/ui/social/HeroSelectAvatar.h"

#include "Classes/camp/ui/social/HeroPortrait.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr int kFaces = 6;

}  // namespace

bool HeroSelectAvatar::init() {
    if (!CloseButtonDialog::init("hero_avatar_select.json", "str_avatar_choice")) return false;
    const DataManager& player = DataManager::SharedManager();
    // There are five places, also for a player who has none of the six faces.
    for (int face = 0; face < kFaces && std::ssize(m_choices) < kFaces - 1; ++face) {
        if (face == player.getIconIndex()) continue;
        const std::string name = "avatar" + std::to_string(m_choices.size() + 1);
        put(name, engine::make<HeroPortrait>(player.getHeroType(), face, HeroPortrait::kSmall));
        m_choices.push_back({widget(name), face});
    }
    return true;
}

void HeroSelectAvatar::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CloseButtonDialog::ccTouchEnded(touch, event);
    if (getState() != kNormal || !canTouch()) return;
    for (const Choice& choice : m_choices) {
        if (!UIHelper::hitTest(touch->getLocation(), choice.place)) continue;
        Json::Value body;
        body["v"] = choice.face;
        request(Requests::kSetFace, body, &HeroSelectAvatar::selectNetCallback);
        return;
    }
}

void HeroSelectAvatar::selectNetCallback(NetResponse* reply) {
    if (reply->result != 0) return;
    leaveNow();
    EventUtil::postEvent(MyProtocal::kChangeAvatar);
}
