/*
 * Lets a chest drift over a friend's camp and shows what the player gets from it. Each `update`
 * moves it one step towards a random target. A tap goes through `hitTest` to `onClick`, which
 * sends a single request; a reply with rewards marks the chest as done and lets an icon and a
 * count rise from it. `refresh` fades the chest out once the visited friend has none left.
 */
#include "Classes/camp/buildings/CampChest.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampBackGround.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "net/NetResponse.h"
#include "net/Requests.h"
#include "skeleton/Skeleton.h"

using engine::make;
using engine::Point;

namespace {

constexpr float kStep = 1;  // on each axis, in a frame
constexpr int kZ = 1000;
constexpr float kCountSize = 28;
constexpr float kRise = 100;
constexpr float kRiseSeconds = 2;
constexpr float kFadeSeconds = 0.6f;

float stepTowards(float from, float to) {
    return from + (to > from ? kStep : -kStep);
}

}  // namespace

CampChest::CampChest(CampForeground* foreground) : AnimItem(spine_camp_chest), m_foreground(foreground) {
    const engine::Size screen = ScreenLayout::getVisibleRect().size;
    // Has to be set before the first `randomPlace`, which draws from this area.
    m_flyArea = {100, 200, CampBackGround::kTotalWidth - screen.width - 200, screen.height - 300};
    m_target = randomPlace();
    setUpdateZOrderEnabled(false);
    changePlayer(kDefaultAni, false, true);
    setPosition(randomPlace());
    if (getSkeleton()) foreground->addChild(getSkeleton(), kZ);
}

Point CampChest::randomPlace() const {
    return {randomFloat(m_flyArea.minX(), m_flyArea.maxX()), randomFloat(m_flyArea.minY(), m_flyArea.maxY())};
}

void CampChest::update(float seconds) {
    AnimItem::update(seconds);
    const Point place{stepTowards(getPosition().x, m_target.x), stepTowards(getPosition().y, m_target.y)};
    setPosition(place);
    // Each axis draws its own new target, so the path bends at different moments. Steps have a
    // fixed length and seldom meet a target exactly: from 10 towards 12.5 it goes to 11, then 12,
    // and the gap of 0.5 counts as arrival.
    if (std::abs(m_target.x - place.x) < kStep) m_target.x = randomPlace().x;
    if (std::abs(m_target.y - place.y) < kStep) m_target.y = randomPlace().y;
}

bool CampChest::hitTest(Point point) const {
    // After its fade the chest's skeleton has no parent, and then no point hits it.
    return getSkeleton() && getSkeleton()->getParent() &&
           AnimItem::hitTest(m_foreground->convertToNodeSpace(point));
}

void CampChest::onClick() {
    // The flag is set before the request goes out, so a second tap sends nothing, whatever became
    // of the first.
    if (std::exchange(m_opened, true)) return;
    m_foreground->request(Requests::kOpenFriendsChest, m_foreground->addressFriend(),
                          {this, &CampChest::openChestNetCallback});
}

void CampChest::refresh() {
    Skeleton* chest = getSkeleton();
    // `m_leaves` is tested last, so it is set only when the chest really goes; later calls then
    // start no second fade.
    if (m_foreground->getVisitedFriend()->getHasChest() || !chest || std::exchange(m_leaves, true)) return;
    chest->runAction(make<engine::Sequence>(make<engine::FadeOut>(kFadeSeconds), make<engine::RemoveSelf>()));
}

void CampChest::openChestNetCallback(NetResponse* reply) {
    const std::vector<Reward> rewards = Reward::TryGetRegularRewards(reply->json);
    if (rewards.empty()) return;
    m_foreground->getVisitedFriend()->setDone("chest");
    const Point middle = getPosition() + Point{0, getSize().height / 2};
    engine::Sprite* icon = UIHelper::createItemIcon(rewards[0].getType());
    letRise(icon, middle);
    letRise(MyLabel::create(HString::format("X %d", rewards[0].getCount()), kCountSize),
            middle + Point{icon->getContentSize().width, 0});
}

void CampChest::letRise(engine::Node* node, Point from) {
    node->setPosition(from);
    node->setCascadeOpacity(true);
    m_foreground->addChild(node, kZ);
    node->runAction(
        make<engine::Sequence>(make<engine::Together>(make<engine::FadeOut>(kRiseSeconds),
                                                      make<engine::MoveBy>(kRiseSeconds, Point{0, kRise})),
                               make<engine::RemoveSelf>()));
}
