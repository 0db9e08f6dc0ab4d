/*
 * Offers the faces that the player does not wear and asks the server to set the one he touches.
 * refresh() fills the places, ccTouchEnded() finds the touched one, and the reply closes the
 * dialog and posts the change.
 */
#include "Classes/camp/ui/social/HeroSelectAvatar.h"

#include "Classes/camp/ui/social/HeroPortrait.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/Requests.h"

#include <algorithm>
#include <json/value.h>

namespace {

constexpr int kFaces = 6;

}  // namespace

bool HeroSelectAvatar::init() {
    return CloseButtonDialog::init("hero_avatar_select.json", "str_avatar_choice");
}

void HeroSelectAvatar::refresh() {
    const DataManager& player = DataManager::SharedManager();
    // The choices are still right as long as the worn face is not among them. Before the first
    // fill there are none, which counts as out of date.
    const bool isCurrent =
        !m_choices.empty() && std::ranges::count(m_choices, player.getIconIndex(), &Choice::face) == 0;
    if (isCurrent) return;
    for (const Choice& choice : std::exchange(m_choices, {}))
        choice.place->removeAllChildren();
    // There are five places, also for a player who has none of the six faces.
    for (int face = 0; face < kFaces && std::ssize(m_choices) < kFaces - 1; ++face) {
        // Wearing face 2 puts 0, 1, 3, 4 and 5 into "avatar1" to "avatar5". With a face outside
        // the six nothing is skipped, and the limit of five leaves out face 5.
        if (face == player.getIconIndex()) continue;
        const std::string name = "avatar" + std::to_string(m_choices.size() + 1);
        put(name, engine::make<HeroPortrait>(player.getHeroType(), face, HeroPortrait::kSmall));
        m_choices.push_back({widget(name), face});
    }
}

void HeroSelectAvatar::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CloseButtonDialog::ccTouchEnded(touch, event);
    if (getState() != kNormal || !canTouch()) return;
    for (const Choice& choice : m_choices) {
        if (!UIHelper::hitTest(touch->getLocation(), choice.place)) continue;
        Json::Value body;
        body["v"] = choice.face;
        request(Requests::kSetFace, body, &HeroSelectAvatar::selectNetCallback);
        // One touch sends at most one request.
        return;
    }
}

void HeroSelectAvatar::selectNetCallback(NetResponse* /*reply*/) {
    leaveNow();
    EventUtil::postEvent(MyProtocal::kChangeAvatar);
}
