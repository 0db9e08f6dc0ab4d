/*
 * Shows the board of daily login rewards and lets the player claim the one that is due. Refresh
 * redraws the whole board from the account's data, or fades the dialog out when no reward waits
 * any more. The claim button sends a request, and its reply plays the leaving animation and shows
 * what was received. Which day is due is worked out anew each time from the number of login days.
 */
#include "Classes/camp/ui/store/LoginReward.h"

#include "assets/catalogue.h"
#include "Classes/configs/Reward.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/Shade.h"
#include "Classes/utils/CCLocalizedImage.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Looks.h"
#include "engine/actions/Motion.h"
#include "net/Requests.h"

#include <json/value.h>

using engine::make;

namespace {

constexpr float kPulseSeconds = 0.25f;
constexpr float kLeaveSeconds = 0.3f;
constexpr float kWordGap = 10;

const UserAccount& account() {
    return DataManager::SharedManager().getUserAccount();
}

/// The rewards of all days, and which of them is due.
struct Cycle {
    // Built from the account whenever a Cycle is made, so it must not be kept across a change of
    // the player's data.
    std::vector<Reward> days = Reward::getVectorFromIntArray<Reward>(account().getLogRew());

    /// Both only when there are days.
    [[nodiscard]] int today() const {
        // Login days count from 1 and the result from 0, and the cycle starts over at its end.
        // With 7 rewards, login day 9 gives (9 - 1) % 7 = 1, the second reward. A count of 0 is
        // treated as the first day. An empty cycle would divide by zero, so callers check for days
        // first.
        return (std::max(account().getLoginDays(), 1) - 1) % static_cast<int>(days.size());
    }
    [[nodiscard]] const Reward& due() const { return days[static_cast<std::size_t>(today())]; }
};

// The layout numbers its places from 1, so day 0 belongs in "rew1".
std::string placeOf(int day) {
    return HString::format("rew%d", day + 1);
}

/// Id 0 is a surprise.
engine::Sprite* createIcon(const TypeCountData& reward) {
    return reward.getType() == 0 ? UIHelper::createSprite(image_treasure_box_close)
                                 : UIHelper::createItemIcon(reward.getType());
}

}  // namespace

void openLoginReward() {
    openDialog<LoginReward>();
}

bool LoginReward::init() {
    // Days and greeting are left to refresh, so that only the fixed parts are made here.
    if (!CloseButtonDialog::init("Login_Reward.json")) return false;
    addShade(getRootWidget());
    setBackground("bg", image_mission_show);
    addPicture("title", image_ui_login_rew_title);
    addLabel("title_text", LOC_STR("str_daily_log_awards"), 24);

    CCScaleButton* claim = addButton("get_reward", image_text_btn2, {this, &LoginReward::getReward});
    UIHelper::addNodeToCenter(claim, UIHelper::createSprite(image_ui_button_confirm));
    return true;
}

// Also when the claim's reply was lost, or another device has claimed: the camp must not stay locked.
void LoginReward::refresh() {
    if (!account().getLoginReward()) return toFadeOut();
    const Cycle cycle;
    // The server's cycle may be longer than the board.
    for (int day = 0; WidgetLayout* place = findWidget(placeOf(day)); ++day) {
        // Refresh may run more than once, so each place is emptied before it is filled; otherwise
        // the cells would pile up. Places beyond the end of the cycle stay empty.
        place->removeAllChildren();
        if (day < std::ssize(cycle.days))
            addDay(day, cycle.today(), cycle.days[static_cast<std::size_t>(day)]);
    }
    for (const char* name : {"congratulations", "item", "num", "congratulations1"})
        widget(name)->removeAllChildren();
    // With no rewards there is no due day to ask for.
    if (!cycle.days.empty()) addGreeting(cycle.due());
}

// A day before today gets the gray board and the stamp for a received reward, today gets the
// highlight, and later days get the plain board.
void LoginReward::addDay(int day, int today, const TypeCountData& reward) {
    auto* cell = put(placeOf(day), make<MyWidgetLayer>("login_reward_day"));
    if (day == today) cell->put("back", UIHelper::createSprite(image_ui_login_rew_sel));
    cell->addPicture("back", day < today ? image_ui_login_rew_itemboard_gray : image_ui_login_rew_itemboard);
    cell->put("icon", createIcon(reward));
    if (day < today)
        cell->addPicture("icon", *CCLocalizedImage::getLocalImage(image_ui_login_rew_received_en));
    cell->addLabel("day", HString::format(LOC_STR("str_some_day"), day + 1), 20);
}

void LoginReward::addGreeting(const TypeCountData& reward) {
    addLabel("congratulations", LOC_STR("str_daily_log_awards_blessing"), 20, Align::Right);
    put("item", createIcon(reward))
        ->runAction(make<engine::Forever>(make<engine::Sequence>(
            make<engine::ScaleTo>(kPulseSeconds, 0.85f), make<engine::ScaleTo>(kPulseSeconds, 1.15f))));
    // The label is kept because its real width depends on the digits of the count. With the number
    // at x = 200 and 45 wide, the sentence starts at 200 + 45 + 10 = 255.
    const MyLabel* count = addLabel("num", HString::format("x%d", reward.getCount()), 26, Align::Left);

    // The sentence goes on right behind the number.
    widget("congratulations1")
        ->setPositionX(widget("num")->getPositionX() + count->getRealSize().width + kWordGap);
    addLabel("congratulations1", LOC_STR("str_daily_log_awards_blessing1"), 20, Align::Left);
}

void LoginReward::getReward() {
    request(Requests::kClaimLoginReward, Json::objectValue, &LoginReward::login_rewNetCallBack);
}

void LoginReward::login_rewNetCallBack(NetResponse* /*reply*/) {
    // Fading and swelling run side by side for the same 0.3 seconds, and toFinish is called only
    // after both have ended.
    toFadeOut();
    auto* swell =
        make<engine::Ease>(make<engine::ScaleTo>(kLeaveSeconds, 1.3f), engine::Ease::Curve::In, 0.3f);
    runAction(make<engine::Sequence>(make<engine::Together>(make<engine::FadeOut>(kLeaveSeconds), swell),
                                     make<engine::Call>(this, &LoginReward::toFinish)));
    // The reply is not read: the reward shown is the one due by the account's data.
    if (const Cycle cycle; !cycle.days.empty()) TipsRising::showSilentRow({cycle.due()});
}
