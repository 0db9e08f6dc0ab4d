/*
 * Shows how full the mine is and moves its coins to the player. `isFull` decides both the
 * animation, picked again at each end of the last one, and what a tap does. In the player's own
 * camp `open` collects or shows a tip that tells why not; in a friend's camp a tap on the left
 * bubble asks for the share. Both ways meet in `requestCoins`, but each has its own reply.
 */
#include "Classes/camp/buildings/CampMine.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampForeground.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MineConfig.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/ui/controls/TipsFrame.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr float kRestlessChance = 0.2f;
constexpr float kTipsOffset = -250;
constexpr int kTipsZ = 20;

// The player's own level, even in a friend's camp; the tips that use it are made only in `open`.
int mineLevel() {
    return DataManager::SharedManager().getUserAccount().getTeckLevel("mine");
}

/// Tells how long the mine takes to fill; empty when the table does not say.
std::string emptyMineText() {
    const TechLevelData* mine = MineConfig::sharedConfigs()->getInfoByMineLv(mineLevel());
    if (!mine || mine->sal_s <= 0) return "";
    // The 0.1 lifts a time just short of a full hour before the fraction is cut off: 7000 coins at
    // 1 a second take 1.94 hours, which becomes 2.04 and shows as 2. The cap below keeps the cast
    // within an int.
    const double hours = mine->v / static_cast<double>(mine->sal_s) / 3600 + 0.1;
    return HString::format(LOC_STR("str_landlady_hint"), static_cast<int>(std::min(hours, 1e6)));
}

std::string fullTreasuryText() {
    const int highest =
        MineConfig::sharedConfigs()->getMineLvByHeroLv(DataManager::SharedManager().getLevel());
    // The text depends on whether the player's level allows a higher mine: level 4 of 5 gives the
    // first, 5 of 5 the second.
    return LOC_STR(mineLevel() < highest ? "str_coin_on_limit_building" : "str_coin_on_limit");
}

}  // namespace

bool CampMine::init(CampForeground* foreground, WidgetLayout* widget) {
    CampBuilding::init(foreground, widget, kMine);
    setAnimItem(spine_camp_coinmine, "empty1");
    // Reads the picture's position and size, so it comes after `setAnimItem`.
    addTips();
    if (engine::Node* bubble = hasShare() ? addBubble("bubble_left", image_camp_gaincoin) : nullptr) {
        static_cast<engine::Sprite*>(bubble)->setFlipX(true);
        setLeftBubble(bubble);
    }
    updateCoinState();
    getAnimItem()->update(0);  // a burning mine keeps this pose
    return true;
}

void CampMine::addTips() {
    m_tips = TipsFrame::create("", true);
    m_tips->setPosition(getAnimItem()->getPosition() +
                        engine::Point{kTipsOffset, getAnimItem()->getSize().height});
    getWidgetLayout()->addChild(m_tips, kTipsZ);
}

void CampMine::update(float seconds) {
    // This replaces the base `update`, so that the picture can stand still during a fire while the
    // fire's own state is still followed.
    if (!isBuildingBroken()) getAnimItem()->update(seconds);
    updateFireState();
}

void CampMine::refresh() {
    CampBuilding::refresh();
    // The bubble goes as soon as a refresh finds no share left.
    if (!hasShare()) setLeftBubble(nullptr);
}

bool CampMine::hasShare() const {
    return getFriend() && getFriend()->getGainCoin();
}

bool CampMine::isFull() const {
    const int coins = getCampForeground()->getOwner().getFinanceData().getPkCoin();
    if (coins <= 0) return false;
    // At home one coin is enough. In a friend's camp the share must still wait and all the coins
    // must fit the player's own treasury: 500 coins with room for 400 do not count as full.
    return !getFriend() || (hasShare() && coins <= DataManager::SharedManager().getCointLimitRest());
}

void CampMine::updateCoinState() {
    isFull() ? showCoinFull() : showCoinEmpty();
}

void CampMine::showCoinEmpty() {
    play(byChance(kRestlessChance) ? "empty2" : "empty1");
}

void CampMine::showCoinFull() {
    play(byChance(kRestlessChance) ? "full2" : "full1");
}

// --- Collecting ---

void CampMine::onClick() {
    if (!getFriend()) return CampBuilding::onClick();
    // Coins need a tap on the bubble and no fire; the call below follows every tap in a friend's
    // camp.
    if (!isBuildingBroken() && getTouchFlag() == kLeftBubble) requestCoins();
    helpFriendsOutFire();
}

void CampMine::open() {
    const bool hasCoins = isFull();
    // Any room at all is enough here, so a partly filled treasury still sends the request.
    if (hasCoins && DataManager::SharedManager().getCointLimitRest() > 0) return requestCoins();
    const std::string text = hasCoins ? fullTreasuryText() : emptyMineText();
    if (text.empty()) return;
    m_tips->setString(text);
    m_tips->show();
}

void CampMine::requestCoins() {
    // While one request is under way, further taps are ignored.
    if (m_collecting.isOpen()) return;
    CampForeground* camp = getCampForeground();
    m_collecting = getFriend()
                       ? camp->request(Requests::kEmptyFriendsMine, camp->addressFriend(),
                                       {this, &CampMine::gainFriendCoins})
                       : camp->request(Requests::kEmptyMine, Json::Value(), {this, &CampMine::gainCoins});
}

void CampMine::gainCoins(NetResponse* reply) {
    SoundManager::sharedManager()->playSoundEffect(sound_coin);
    const int coins = JsonUtil::GetWithDefault(reply->json, SPara::kPkCoin, 0);
    // A reply without a coin count reads as 0 and leaves the picture as it is.
    if (coins <= 0) return;
    if (WidgetLayout* place = getWidgetLayout()->checkWidgetByName("rising_tip")) {
        const int coin = ClassType::coin.id;
        UIHelper::addNodeToCenter(
            place, TipsRising::create(coin, ResourceDataHelper::getItemUIImageData(coin), 0, coins));
    }
    // Changes the picture at once instead of waiting for the animation to end.
    showCoinEmpty();
}

void CampMine::gainFriendCoins(NetResponse* reply) {
    // Without a reward nothing is marked as done.
    const std::vector<Reward> rewards = Reward::TryGetRegularRewards(reply->json);
    if (rewards.empty()) return;
    getFriend()->setDone("coin");
    const std::string& name = getCampForeground()->getOwner().getUserAccount().getName();
    ToastBox::show(HString::format(LOC_STR("str_toast_collect_coin"), name, name, rewards[0].getCount()));
    SoundManager::sharedManager()->playSoundEffect(sound_coin);
}
