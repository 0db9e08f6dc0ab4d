/*
 * Carries out what the player does with one item: buying, selling, using, learning, putting on and
 * taking off. Most deeds run in the same steps: an entry method checks the price or stock, calls
 * `awaitAnswer` and opens a box; the box's callback builds a request body and gives it to `send`;
 * `hear` passes a successful reply to the handler stored there, which shows a toast, posts an
 * event or empties the board. `load` and `unload` send without a box. The object is bound to a
 * slot by `init` and can outlast that bond: after `leaveSlot` it still has its item, group and
 * last index.
 */
#include "Classes/ui/slots/MyItemUIEx.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroGiftItem.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/slots/MyItemUIGroupBase.h"
#include "Classes/ui/slots/PropItemUIEx.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <json/value.h>

namespace {

constexpr int kMostAtOnce = 99;
constexpr float kIconMargins = 32;

DataManager& player() {
    return DataManager::SharedManager();
}

/// Equipment and skills do not pile up.
bool isSingle(const BattleItem& item) {
    return kindOf(item) == ItemKind::Equipment || kindOf(item) == ItemKind::Skill;
}

Json::Value idOf(const BattleItem& item) {
    Json::Value body;
    body["id"] = item.getID();
    return body;
}

// Counts only coins inside a gift; for any other item the answer is 0, so no warning follows.
long long coinsIn(const BattleItem& item) {
    long long coins = 0;
    if (const auto* gift = dynamic_cast<const HeroGiftItem*>(&item)) {
        for (const Reward& reward : gift->getContents())
            coins += reward.getType() == ClassType::coin.id ? reward.getCount() : 0;
    }
    return coins;
}

/// Asks, and answers true, when not all the coins fit into the treasury. `deed` says what brings them.
bool warnOfLostCoins(long long coins, const std::string& deed, const BoxAnswer& answer,
                     void* value = nullptr) {
    // With room for 300 more, 500 coins lose 200 and the box opens. Exactly 300 lose nothing: the
    // answer is false, and the caller has to go on by itself.
    const long long lost = coins - player().getCointLimitRest();
    if (lost <= 0) return false;
    MyMessageBox::showConfirm(LOC_STR("str_notify"),
                              deed + HString::format(LOC_STR("str_coin_on_limit_confirm"), lost), answer,
                              value);
    return true;
}

void toast(const char* key, const std::string& name) {
    ToastBox::show(HString::format(LOC_STR(key), name));
}

}  // namespace

bool MyItemUIEx::init(MyItemUI* slot) {
    m_item = slot->getDataContext();
    m_slot = slot;
    m_group = slot->getParentGroup();
    // Copied, so that `getIndex` still has an answer once the slot is gone.
    m_lastIndex = slot->getIndex();
    m_isWorn = slot->isWorn();
    return m_item != nullptr;
}

std::string MyItemUIEx::getItemName() const {
    // A totem is named by its ID, everything else by its look.
    return UIHelper::getItemName(kindOf(*m_item) == ItemKind::Totem ? m_item->getID() : m_item->getLookID());
}

int MyItemUIEx::getIndex() const {
    return m_slot ? getSlot()->getIndex() : m_lastIndex;
}

MyItemUI* MyItemUIEx::getSlot() const {
    return static_cast<MyItemUI*>(m_slot.get());
}

MyItemUIGroupBase* MyItemUIEx::getSwitchGroup() const {
    return m_group ? m_group->getMySwitchUIGroup() : nullptr;
}

MyItemUIBoard* MyItemUIEx::getBoard() const {
    return m_group ? m_group->getMyUIBoard() : nullptr;
}

// --- The slot ---

void MyItemUIEx::refreshData() {
    // The slot is emptied first and filled again only if there is something to show. An item whose
    // count has fallen to 0 therefore leaves an empty square, unless `m_showsZero` is set.
    restore();
    MyItemUI* slot = getSlot();
    if (!slot || (m_item->getCount() <= 0 && !m_showsZero)) return;
    slot->setUIEmpty(false);
    slot->attachUISprite();
    slot->showCount(slot->getShowCount() && !isSingle(*m_item));
    const bool hasLevel = kindOf(*m_item) == ItemKind::Skill || kindOf(*m_item) == ItemKind::Totem;
    if (LevelUI* badge = slot->getLevelUI()) {
        badge->setVisible(hasLevel);
        // Stored levels start at 0, so level 0 reads 1 on the badge.
        if (hasLevel) badge->setLevel(m_item->getLevel() + 1);
    }
}

void MyItemUIEx::restore() {
    if (!m_slot) return;
    getSlot()->setUIEmpty(true);
    getSlot()->detachUISprite();
}

// The order matters: `restore` and `getIndex` both need the slot, so it is forgotten last.
// Afterwards `restore` and `refreshData` do nothing, and the slot is free for another item.
void MyItemUIEx::leaveSlot() {
    restore();
    m_lastIndex = getIndex();
    m_slot = nullptr;
}

void MyItemUIEx::toFocusState() {
    if (MyItemUIBoard* board = getBoard()) board->showItem(getSlot());
}

engine::Sprite* MyItemUIEx::createUISprite() {
    engine::Sprite* icon = UIHelper::createItemIcon(m_item->getLookID());
    // Only the width is fitted: in a slot 100 wide, an icon 136 wide is scaled by 68 / 136 = 0.5.
    // Without a slot the icon keeps its own size.
    if (m_slot)
        icon->setScale((getSlot()->getContentSize().width - kIconMargins) / icon->getContentSize().width);
    return icon;
}

// --- What all actions share ---

void MyItemUIEx::awaitAnswer() {
    if (m_group) m_group->keepAsker(this);
}

void MyItemUIEx::send(int command, const Json::Value& body, void (MyItemUIEx::*onReply)(NetResponse*)) {
    // A command of 0 means there is nothing to ask the server, and the call ends without a reply.
    if (command == 0) return;
    // Stored before the request goes out, because `hear` calls whatever is stored here.
    m_onReply = onReply;
    Tutorial::repeatOnFailure(GameNet::instance().send(command, body, {this, &MyItemUIEx::hear}, true));
}

void MyItemUIEx::hear(NetResponse* reply) {
    // After any other result the handler is not run: no toast, no event, and the board stays as it
    // is.
    if (reply->result == 0) (this->*m_onReply)(reply);
}

// For an item that has gone, as after a sale. The group loses its focus first, then the board is
// told; either may be missing.
void MyItemUIEx::emptyBoard() {
    if (m_group) m_group->setActiveUI(nullptr);
    if (MyItemUIBoard* board = getBoard()) board->onItemGone();
}

int MyItemUIEx::findFreePlace() const {
    // Without a group to switch with, the answer is -1.
    return getSwitchGroup() ? getSwitchGroup()->checkTargetIndex(*m_item) : -1;
}

void MyItemUIEx::updateGroups(bool hideBoard) {
    if (MyItemUIBoard* board = getBoard(); board && hideBoard) board->setVisible(false);
    // Both sides are brought up to date, the item's own group and the one it switches with; either
    // may be null.
    for (MyItemUIGroupBase* group : {getGroup(), getSwitchGroup()}) {
        if (!group) continue;
        group->expectFocus();
        group->updateData();
    }
}

// --- Buying ---

void MyItemUIEx::buyItem() {
    const std::optional<Price> price = getBuyItemPrice();
    if (!price) return;
    // Equipment and skills are bought one at a time; for other things the box offers a count, up
    // to 99.
    const bool withCount = !isSingle(*m_item);
    awaitAnswer();
    DialogUtils::confirmToPurchase(price->getCoin(), 0, price->getZeus(), DialogUtils::kPurchase,
                                   {this, &MyItemUIEx::buyItemCallback, price->getZeus() > 0}, {}, withCount,
                                   withCount ? kMostAtOnce : 1);
}

// The arguments are the kind of payment and the count, as `buyItemCallback` passes them.
Json::Value MyItemUIEx::packageBuyData(int, int) const {
    return {};
}

void MyItemUIEx::buyItemCallback(int payKind, void* count) {
    Json::Value body = packageBuyData(payKind, BoxAnswer::toCount(count));
    // Comes before `send`, so that whatever is added to the body travels with the request.
    Tutorial::addCheckPoint(body);
    send(getRequests().buy, body, &MyItemUIEx::buyItemNetCallback);
}

void MyItemUIEx::buyItemNetCallback(NetResponse*) {
    toast("str_toast_buy_success", getItemName());
    SoundManager::sharedManager()->playSoundEffect(sound_pay);
    EventUtil::postEvent(MyProtocal::kUpdataDonaList);
}

// --- Selling ---

void MyItemUIEx::sellItem() {
    const std::optional<Price> price = getSellItemPrice();
    const bool single = isSingle(*m_item);
    // A single piece counts as 1 without a look at the stock. For things that pile up the stock is
    // the upper limit, and with none left no box opens.
    const int count = single ? 1 : player().getPropCount(m_item->getID());
    if (!price || count < 1) return;
    awaitAnswer();
    DialogUtils::confirmToSell(price->getCoin(), 0, {this, &MyItemUIEx::sellItemCallback}, {},
                               single ? m_item->getLookID() : m_item->getID(), count > 1, count);
}

Json::Value MyItemUIEx::packageSellData(int count) const {
    Json::Value body = idOf(*m_item);
    body["count"] = count;
    return body;
}

void MyItemUIEx::sellItemCallback(int, void* value) {
    const int count = BoxAnswer::toCount(value);
    // Asked again, since the box hands back only the count. Without a price the sum is 0 and no
    // warning appears.
    const std::optional<Price> price = getSellItemPrice();
    const std::string deed = HString::format(LOC_STR("str_sell_stack"), getItemName(), count) + "\n";
    awaitAnswer();
    // Either the warning opens and its answer leads to `sellItemLimitConfirm`, or that is called
    // at once as if confirmed. The count travels along both ways as the value. `1LL` widens the
    // product: 3,000,000 coins times 1,000 is more than a 32-bit int can hold.
    if (!warnOfLostCoins(price ? 1LL * price->getCoin() * count : 0, deed,
                         {this, &MyItemUIEx::sellItemLimitConfirm}, BoxAnswer::fromCount(count)))
        sellItemLimitConfirm(BoxAnswer::kOk, value);
}

void MyItemUIEx::sellItemLimitConfirm(int button, void* count) {
    if (button != BoxAnswer::kOk) return;
    send(getRequests().sell, packageSellData(BoxAnswer::toCount(count)), &MyItemUIEx::sellItemNetCallback);
}

void MyItemUIEx::sellItemNetCallback(NetResponse*) {
    toast("str_toast_sell_success", getItemName());
    emptyBoard();
}

// --- Using ---

void MyItemUIEx::useItem() {
    const BoxAnswer answer{this, &MyItemUIEx::useGiftConfirm};
    awaitAnswer();
    // Once this question is put, the shield is not looked at: its answer goes straight to
    // `useGiftConfirm`.
    if (warnOfLostCoins(coinsIn(*m_item), "", answer)) return;

    const int hours = PropItemUIEx::shieldHours(m_item->getID());
    const std::int64_t left = player().getUserAccount().getPvpShield() - GameNet::instance().serverTime();
    // Only a shield used while another is running needs more thought; everything else is used at
    // once.
    if (!ClassType::isWarFreeShield(m_item->getID()) || left <= 0) {
        useGiftConfirm(BoxAnswer::kOk, nullptr);
    } else if (left / 3600 >= hours) {
        ToastBox::show(HString::format(LOC_STR("str_shield_not_use"), hours));
    } else {
        MyMessageBox::showConfirm(LOC_STR("str_notify"),
                                  HString::format(LOC_STR("str_shield_to_extend"), hours), answer);
    }
}

void MyItemUIEx::useGiftConfirm(int button, void*) {
    if (button == BoxAnswer::kOk) send(Requests::kUseItem, idOf(*m_item), &MyItemUIEx::useNetCallback);
}

void MyItemUIEx::useNetCallback(NetResponse*) {
    // What was won is read from the item itself, not from the reply. Items that are neither gift,
    // VIP card nor shield get no message, but the board is emptied for all of them.
    if (const auto* gift = dynamic_cast<const HeroGiftItem*>(m_item.get())) {
        ToastBox::show(LOC_STR("str_congratulation_you_won"), gift->getContents());
    } else if (ClassType::isVipCard(m_item->getID()) || ClassType::isWarFreeShield(m_item->getID())) {
        toast("str_use_vip_card_suc", getItemName());
    }
    emptyBoard();
}

// --- Skills ---

void MyItemUIEx::confirmSkillPrice(void (MyItemUIEx::*ask)(), void (MyItemUIEx::*onConfirmed)(int, void*)) {
    const std::optional<Price> price = getUpgradeSkillPrice();
    if (!price) return;
    awaitAnswer();
    DialogUtils::confirmToPurchase(price->getCoin(), price->getRuby(), price->getZeus(),
                                   DialogUtils::kPurchase, CallObj(this, onConfirmed).askedBy({this, ask}));
}

Json::Value MyItemUIEx::skillUpgradeData(int payKind) const {
    Json::Value body = idOf(*m_item);
    body["t"] = UIHelper::getCurTypeStr(payKind);
    return body;
}

void MyItemUIEx::buySkill() {
    confirmSkillPrice(&MyItemUIEx::buySkill, &MyItemUIEx::buySkillCallback);
}

void MyItemUIEx::buySkillCallback(int payKind, void*) {
    send(Requests::kLearnSkill, skillUpgradeData(payKind), &MyItemUIEx::buySkillNetCallback);
}

void MyItemUIEx::buySkillNetCallback(NetResponse*) {
    toast("str_toast_buy_success", getItemName());
    EventUtil::postEvent(MyProtocal::kSkillUpdata);
}

void MyItemUIEx::upgradeSkill() {
    const SpellConfig* skill = BattleConfigs::sharedConfigs()->getSpellConfig(m_item->getLookID());
    if (!skill) return;
    // The index of the level to be reached. With a level size of 5, a skill at 3 may go to 4, but
    // at 4 the next would be 5 and is refused. The player's own level has to suffice as well.
    const int next = player().getHeroData().getSkillLevel(m_item->getID()) + 1;
    const bool isOpen = next < skill->getLevelSize() && player().getLevel() >= skill->getNextOpenLevel(next);
    // An item level below 0 passes without either check.
    if (isOpen || m_item->getLevel() < 0)
        confirmSkillPrice(&MyItemUIEx::upgradeSkill, &MyItemUIEx::upgradeSkillCallback);
}

void MyItemUIEx::upgradeSkillCallback(int payKind, void*) {
    // The same request as in `buySkillCallback`; only the handler of the reply differs.
    send(Requests::kLearnSkill, skillUpgradeData(payKind), &MyItemUIEx::upgradeSkillNetCallback);
}

void MyItemUIEx::upgradeSkillNetCallback(NetResponse*) {
    toast("str_upgrade_the_skills_for_success", getItemName());
    EventUtil::postEvent(MyProtocal::kSkillUpdata);
}

// The price comes from the caller, not from `getSellItemPrice`, and no warning about a full
// treasury is given.
void MyItemUIEx::sellSkill(int coin) {
    awaitAnswer();
    DialogUtils::confirmToSell(coin, 0, {this, &MyItemUIEx::sellSkillCallback});
}

void MyItemUIEx::sellSkillCallback(int, void*) {
    send(Requests::kSellSkill, idOf(*m_item), &MyItemUIEx::sellSkillNetCallback);
}

void MyItemUIEx::sellSkillNetCallback(NetResponse*) {
    EventUtil::postEvent(MyProtocal::kSkillUpdata);
    // Unlike after an upgrade, the skill is no longer there to be shown.
    emptyBoard();
}

// --- Putting on and taking off ---

Json::Value MyItemUIEx::packageLoadData() const {
    // An empty body; `load` sends it all the same if there is a command for it.
    return {};
}

Json::Value MyItemUIEx::packageUnloadData() const {
    return {};
}

void MyItemUIEx::load() {
    // `loadCheck` is the only gate: once it agrees, the request goes out without a question to the
    // player.
    if (!loadCheck()) return;
    Json::Value body = packageLoadData();
    Tutorial::addCheckPoint(body);
    send(getRequests().load, body, &MyItemUIEx::loadCallback);
}

// Has neither a check nor a box, and adds no tutorial check point to its body.
void MyItemUIEx::unload() {
    send(getRequests().unload, packageUnloadData(), &MyItemUIEx::unloadCallback);
}
