/*
 * Runs the lottery's wheel from the start button to the celebration. A free draw starts at once, a
 * paid one after a confirmation; then go notes what the player owns and sends the request. The
 * reply names the winning slot, and the marker walks the planned way there stop by stop before the
 * resource bar is brought up to date and the prize is shown. If the reply is lost, refresh
 * compares the player's data with the notes to find the prize. Shared state holds back the
 * resource bar during a draw, so every way out has to release it.
 */
#include "Classes/camp/ui/store/LotteryDialog.h"

#include "assets/catalogue.h"
#include "Classes/camp/CampUI.h"
#include "Classes/camp/ui/store/PrizeItem.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CampData.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/LotteryData.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/Herald.h"
#include "Classes/ui/MainUI.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ResourcesUI.h"
#include "Classes/ui/RewardShower.h"
#include "Classes/ui/Shade.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/StringUtil.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/input/Touch.h"
#include "net/Error.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <json/value.h>

using engine::make;

namespace {

constexpr float kPulseSeconds = 0.3f;
constexpr float kQuestionWidth = 400;

DataManager& player() {
    return DataManager::SharedManager();
}

// The same number is the wait shown on the countdown, so a draw becomes free when that has run
// down to 0.
bool isFree() {
    return player().getCampData().getLotteryNext() == 0;
}

// The currencies are each counted in a place of their own, and any other type is looked up among
// the props. An empty slot counts as 0, so it never seems to have gained anything.
int countOwned(const TypeCountData* prize) {
    if (!prize) return 0;
    const int type = prize->getType();
    if (type == ClassType::coin.id) return player().getCoin();
    if (type == ClassType::zeus.id) return player().getZeus();
    if (type == ClassType::ruby.id) return player().getRuby();
    if (type == ClassType::eng.id) return player().getHeroData().getEng();
    return player().getPropCount(type);
}

/// Null outside the camp.
ResourcesUI* findResourceBar() {
    const auto* hud = dynamic_cast<CampUI*>(findCampUI());
    return hud ? hud->getMainUI()->getHeadUI() : nullptr;
}

}  // namespace

void openLotteryDialog() {
    openDialog<LotteryDialog>(player().getLotteryDatas().getPrizes());
}

bool LotteryDialog::init(const std::vector<TypeCountData>& prizes) {
    // The prizes must be there before addSlots, which asks prizeAt for each one.
    m_prizes = prizes;
    if (!CloseButtonDialog::init("ui_lottery.json")) return false;
    m_close = addButton("closeBtn", image_ui_lottery_close, {this, &LotteryDialog::closeCallback});
    addSlots();
    addPrizeDisplay();
    addStart();

    // These steps need what was built above: select uses the slots, setButtonsEnabled both
    // buttons, and update the countdown's label.
    select(0);
    setButtonsEnabled(true);
    update(0);
    scheduleUpdate();
    return true;
}

void LotteryDialog::setContentBackground() {
    addShade(getRootWidget());
    setBackground("back1", image_chat_bg);
    setBackground("back2", image_chat_friendlist_bg);
    setBackground("frame", image_chat_dialog_frame);
}

void LotteryDialog::addSlots() {
    for (int slot = 0; slot < LotteryWheel::kSlots; ++slot)
        m_slots.push_back(put(HString::format("prize%d", slot), PrizeItem::create(prizeAt(slot))));
}

void LotteryDialog::addPrizeDisplay() {
    setBackground("prize_show", image_ui_lottery_prize_show);
    addPicture("light", image_ui_lottery_light);
    addPicture("timesign", image_ui_lottery_timer);
    m_countdown = addLabel("timecontent", "", 18);
}

void LotteryDialog::addStart() {
    // The button sits in a node of its own, which setButtonsEnabled finds as its parent and lets
    // pulse.
    m_start = addButton(put("start", make<Node>()),
                        CCScaleButton::create(image_ui_lottery_btnbttm, this, &LotteryDialog::start));
    UIHelper::addNodeToCenter(m_start, UIHelper::createSprite(image_ui_lottery_start));
    addPicture("free", image_ui_lottery_free);
    addPicture("diamond", image_ui_item_100);
    addLabel("count", HString::format("x%d", ParamsConfig::lottery_cost), 20, Align::Left);
}

void LotteryDialog::update(float /*seconds*/) {
    const int wait = player().getCampData().getLotteryNext();
    m_countdown->setString(StringUtil::toClock(wait));
    // While the marker runs, the signs for a free or a paid draw stay as they were, though the
    // next wait may already be known. The countdown above goes on.
    if (!m_way.empty()) return;
    widget("free")->setVisible(isFree());
    for (const char* name : {"cost", "timesign", "timecontent"})
        widget(name)->setVisible(!isFree());
}

// The upper bound is checked twice: the server may send fewer prizes than there are slots, and any
// beyond the last slot are never used.
const TypeCountData* LotteryDialog::prizeAt(int slot) const {
    const bool exists = slot >= 0 && slot < LotteryWheel::kSlots && slot < std::ssize(m_prizes);
    return exists ? &m_prizes[static_cast<std::size_t>(slot)] : nullptr;
}

// --- A draw ---

void LotteryDialog::start() {
    if (isFree()) return go();
    const int cost = ParamsConfig::lottery_cost;
    const std::string question =
        UIHelper::getString(LOC_STR("str_cost_tpl"), UIHelper::getPurchaseMessageIcon(0, 0, cost));
    DialogUtils::confirmToPurchase(0, 0, cost, LOC_STR("str_lottery"),
                                   UIHelper::AnalysisTextToLayer(question, kQuestionWidth, 28),
                                   {this, &LotteryDialog::startCallback});
}

void LotteryDialog::go() {
    // All of this has to be noted before the request, since the player's data may hold the prize
    // by the time the answer is handled.
    m_coinBefore = player().getCoin();
    m_coinRoomBefore = player().getCointLimitRest();
    m_isReplyLost = false;
    m_ownedBefore.clear();
    for (int slot = 0; slot < LotteryWheel::kSlots; ++slot) {
        const TypeCountData* prize = prizeAt(slot);
        // A paid draw also lowers the diamonds, so the cost is taken off in advance for slots that
        // hold diamonds. With 100 owned and a cost of 20, 80 is noted; winning 50 leaves 130, and
        // the gain comes out as 50 instead of 30.
        const bool isPaidWith = !isFree() && prize && prize->getType() == ClassType::zeus.id;
        m_ownedBefore.push_back(countOwned(prize) - (isPaidWith ? ParamsConfig::lottery_cost : 0));
    }
    Json::Value body;
    body["fresh"] = !isFree();
    request(Requests::kDrawPrize, body, &LotteryDialog::startNetCallback)
        .onFailure({this, &LotteryDialog::onDrawFailed});

    // The bar shows the cost as paid at once, and is then kept from syncing, which would show the
    // prize before the marker arrives.
    if (ResourcesUI* bar = findResourceBar(); bar && !isFree())
        bar->setResourceCount(ResourcesUI::kZeus, player().getZeus() - ParamsConfig::lottery_cost);
    SharedMapManager::sharedManager().putValue(MyProtocal::kResUISyncData, false);
}

void LotteryDialog::startNetCallback(NetResponse* reply) {
    const Json::Value& drawn = JsonUtil::member(reply->json, "v");
    // Anything but a whole number becomes -1, which has no prize. An empty slot or one off the
    // wheel is handled in the same way: the player gets a notice, and bar and buttons are
    // released.
    const int winner = drawn.isInt() ? drawn.asInt() : -1;
    if (!prizeAt(winner)) {
        ToastBox::show(LOC_STR("str_lottery_lost"));
        return reset();
    }
    // Both buttons stay off until reset, so that no second draw starts and the dialog is not
    // closed by its button while the marker runs.
    setButtonsEnabled(false);
    const std::vector<LotteryWheel::Stop> way = LotteryWheel::plan(m_slot, winner);
    m_way.assign(way.begin(), way.end());
    rest();
}

void LotteryDialog::onDrawFailed(NetResponse* reply) {
    // Releases the bar and drops the cost that go showed ahead of time. Only a fault of the line
    // leaves it open whether the server has drawn, so only then does refresh look for a prize.
    updateResourceUI();
    m_isReplyLost = Error::isFaultOfTheLine(reply->result);
}

void LotteryDialog::refresh() {
    for (int slot = 0; m_isReplyLost && slot < LotteryWheel::kSlots; ++slot) {
        const TypeCountData* prize = prizeAt(slot);
        // A slot counts as the winner if the player gained exactly its prize. Coins are capped by
        // the room in the treasury: of a prize of 500 with room for 200, a gain of 200 is
        // expected. The first match moves the marker and clears the flag, which ends the loop;
        // among slots with equal prizes that is the lowest. An empty slot has a gain of 0 and is
        // passed over before its prize is read.
        const int gain = countOwned(prize) - m_ownedBefore[static_cast<std::size_t>(slot)];
        if (gain <= 0) continue;
        const bool isCoin = prize->getType() == ClassType::coin.id;
        if (gain != (isCoin ? std::min(prize->getCount(), m_coinRoomBefore) : prize->getCount())) continue;
        select(slot);
        m_isReplyLost = false;
    }
}

void LotteryDialog::rest() {
    // The way must not be empty here. The first stop is the slot where the marker already stands.
    select(m_way.front().slot);
    runAction(make<engine::Sequence>(make<engine::Delay>(m_way.front().seconds),
                                     make<engine::Call>(this, &LotteryDialog::calculateTime)));
}

void LotteryDialog::calculateTime() {
    m_way.pop_front();
    if (!m_way.empty()) return rest();

    // The way is used up, so the marker stands on the winner, whose prize startNetCallback has
    // checked to exist.
    const TypeCountData& prize = *prizeAt(m_slot);
    // Coins above the room before the draw do not fit: with a prize of 500 and room for 200, the
    // notice tells of 300.
    if (prize.getType() == ClassType::coin.id && prize.getCount() > m_coinRoomBefore) {
        Herald::instance().tell(HString::format(LOC_STR("str_coin_on_limit_notice"),
                                                prize.getCount() - m_coinRoomBefore, m_coinBefore));
    }
    reset();
    celebrate();
}

void LotteryDialog::select(int slot) {
    // Unselecting comes first, so that selecting the current slot again, as init does with slot 0,
    // leaves it marked.
    m_slots[static_cast<std::size_t>(m_slot)]->unselect();
    m_slots[static_cast<std::size_t>(slot)]->select();
    m_slot = slot;
    widget("shown_prize")->removeAllChildren();
    if (const TypeCountData* prize = prizeAt(slot))
        put("shown_prize", UIHelper::createItemIcon(prize->getType()));
}

void LotteryDialog::reset() {
    updateResourceUI();
    setButtonsEnabled(true);
}

void LotteryDialog::celebrate() {
    const TypeCountData& prize = *prizeAt(m_slot);
    RewardShower::show(*this, {Reward(prize.getType(), prize.getCount())});
}

void LotteryDialog::setButtonsEnabled(bool enabled) {
    m_close->setEnabled(enabled);
    m_start->setEnabled(enabled);
    // Its holder pulses, since the button's own scale answers the finger.
    Node* holder = m_start->getParent();
    // The old pulse is stopped and the scale put back first; otherwise pulses would add up with
    // each call, or the button would freeze at an odd size when disabled.
    holder->stopAllActions();
    holder->setScale(1);
    if (!enabled) return;
    holder->runAction(make<engine::Forever>(make<engine::Sequence>(
        make<engine::ScaleTo>(kPulseSeconds, 0.8f), make<engine::ScaleTo>(kPulseSeconds, 1.0f))));
}

void LotteryDialog::updateResourceUI() {
    // The bar is allowed to sync again before it is told to; outside the camp there is no bar, and
    // only the flag is set.
    SharedMapManager::sharedManager().putValue(MyProtocal::kResUISyncData, true);
    if (ResourcesUI* bar = findResourceBar()) bar->syncData();
}

// --- Leaving ---

void LotteryDialog::toFadeOut() {
    CloseButtonDialog::toFadeOut();
    // Ends a celebration that is still running on this dialog.
    RewardShower::stop(*this);
}

void LotteryDialog::onExit() {
    CloseButtonDialog::onExit();
    // The dialog may go while a draw is under way, so the bar is released here too and does not
    // stay held back in the camp.
    updateResourceUI();
}

// --- A tap on a prize names it ---

int LotteryDialog::hitTestLotterys(engine::Point point) const {
    for (int slot = 0; const PrizeItem* item : m_slots) {
        if (item->hitTest(point)) return slot;
        ++slot;
    }
    return -1;
}

bool LotteryDialog::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // Remembered for ccTouchEnded, which names the prize only if the finger leaves the same slot
    // that it touched. A touch beside the slots gives -1, for which prizeAt has no prize.
    m_touchedSlot = hitTestLotterys(touch->getLocation());
    return CloseButtonDialog::ccTouchBegan(touch, event);
}

void LotteryDialog::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    CloseButtonDialog::ccTouchEnded(touch, event);
    const TypeCountData* prize = prizeAt(m_touchedSlot);
    if (prize && hitTestLotterys(touch->getLocation()) == m_touchedSlot)
        ToastBox::show(UIHelper::getItemName(prize->getType()));
}
