/*
 * Counts down the time left of a VIP status or a shield, with an icon that depends on that time.
 * `setData` chooses the state, and `update` then works the rest out again from the server's clock
 * in each frame instead of subtracting frame times. Both draw through `setTimes`.
 */
#include "Classes/camp/ui/army/palyerStateBoard.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"

namespace {

constexpr int kHour = 3600;
constexpr int kDay = 24 * kHour;

// Negative once the end has passed.
std::int64_t secondsLeftOf(PlayerState state) {
    const UserAccount& account = DataManager::SharedManager().getUserAccount();
    return (state == PlayerState::Vip ? account.getVipTimeEnd() : account.getPvpShield()) -
           GameNet::instance().serverTime();
}

/// The card or the shield that lasts about so long.
const ImageData& iconOf(PlayerState state, std::int64_t secondsLeft) {
    if (state == PlayerState::Shield)
        return secondsLeft > 12 * kHour ? image_ui_item_10024 : image_ui_item_10023;
    // Whole days, rounded down: 1 day and 23 hours still gives the first card, 7 days and 23 hours
    // the second, 8 days the third.
    const std::int64_t days = secondsLeft / kDay;
    return days <= 1 ? image_ui_item_10020 : days <= 7 ? image_ui_item_10021 : image_ui_item_10022;
}

}  // namespace

bool palyerStateBoard::init() {
    setRootLayout(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    addPicture("icon", image_equip_quality_brilliant)->setZOrder(-1);
    addPicture("icon", image_ui_commonframe_big);
    setBackground("descboard", image_ui_forge_showbaord);
    m_caption = addLabel("state", "", 24, Align::Left);
    addPicture("clock", image_ui_clock);
    m_time = addLabel("time", "", 24, Align::Left);
    // Updates start here with the VIP state as the default, so `setData` should follow at once for
    // a shield.
    scheduleUpdate();
    return true;
}

void palyerStateBoard::setData(PlayerState state) {
    m_kind = state;
    m_caption->setStringByKey(state == PlayerState::Vip ? "str_vip_status" : "str_shield_state");
    setTimes(secondsLeftOf(state));
}

void palyerStateBoard::update(float /*seconds*/) {
    const std::int64_t left = secondsLeftOf(m_kind);
    // A negative rest is not drawn, which keeps minus signs out of the clock.
    if (left >= 0) setTimes(left);
    // Not only at 0: a VIP is still one in that second, and a long frame passes over it.
    if (left > 0) return;
    // A listener may remove the board; this reference keeps the object alive until the posting has
    // returned.
    const engine::Ref<palyerStateBoard> held = this;
    EventUtil::postEvent(MyProtocal::KStateTimeOut);
}

// Splits the seconds into days, hours, minutes and seconds: 93784 gives 01, 02, 03 and 04.
void palyerStateBoard::setTimes(std::int64_t secondsLeft) {
    m_time->setString(HString::format("%s %02d%s %02d: %02d: %02d", LOC_STR("str_time_left"),
                                      secondsLeft / kDay, LOC_STR("str_day"), secondsLeft / kHour % 24,
                                      secondsLeft / 60 % 60, secondsLeft % 60));
    const ImageData& icon = iconOf(m_kind, secondsLeft);
    // Compares addresses, which works because `iconOf` returns references to lasting images. The
    // picture is thus rebuilt only on a change, not in each frame.
    if (std::exchange(m_icon, &icon) == &icon) return;
    widget("picture")->removeAllChildren();
    addPicture("picture", icon);
}
