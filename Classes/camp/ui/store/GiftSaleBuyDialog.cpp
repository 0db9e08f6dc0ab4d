/*
 * Lets the player look at one gift pack and buy it. Init keeps its own copy of the pack and lays
 * out the contents, then starts a per-frame countdown. The number of purchases left is not kept
 * here: refresh looks it up in the player's data by the pack's id, and the reply to a purchase
 * raises the count there. A purchase runs from the button through a confirmation to the network
 * request and its reply. The sale's end is likewise read anew from the activities on each update.
 */
#include "Classes/camp/ui/store/GiftSaleBuyDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/QualityType.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/ActivityData.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/Shade.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/slots/ItemKind.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <charconv>
#include <json/value.h>

namespace {

constexpr int kSaleActivity = 3;

/// Server seconds; 0 when no sale is announced.
std::int64_t getEndTime() {
    // If several activities have the sale's type, the last one in the list decides, since the loop
    // runs on and overwrites the earlier end.
    std::int64_t end = 0;
    for (const auto& activity : DataManager::SharedManager().getActivitiesData().getActivityDatas()) {
        if (activity->getType() == kSaleActivity) end = activity->getSecTimeEnd();
    }
    return end;
}

/// By the player's data, which count the purchases. None of a pack that is no longer offered.
int countLeft(const std::string& id) {
    // The pack is searched by id in the current list, because the dialog's own copy does not learn
    // of later purchases. A count at or above the limit gives 0, never a negative number. A count
    // below zero is taken as none bought: with a limit of 5, a count of 2 leaves 3, and a count of
    // -1 leaves 5 rather than 6.
    const std::vector<GiftData>& packs = DataManager::SharedManager().getGiftDatas().getGiftDatas();
    const auto pack = std::ranges::find(packs, id, &GiftData::getID);
    return pack == packs.end() || pack->getNCur() >= pack->getNLimit()
               ? 0
               : pack->getNLimit() - std::max(pack->getNCur(), 0);
}

/// In whole diamonds; 0 for what is no number.
int priceOf(const GiftData& pack) {
    const std::string& text = pack.getPrice();
    // The result of from_chars is not looked at, since it leaves the price at 0 when the text does
    // not start with a number or the number overflows an int. It stops at the first character that
    // does not fit, so "60.5" gives 60.
    int price = 0;
    std::from_chars(text.data(), text.data() + text.size(), price);
    return price;
}

// Equipment gets its quality in brackets behind the name; other items go by their name alone. The
// item is built just to find out its kind, which decides between the two.
std::string nameOf(int itemId, int quality) {
    BattleItem item;
    item.initiate(itemId, 1);
    if (kindOf(item) != ItemKind::Equipment) return UIHelper::getItemName(itemId);
    std::string qualityName;
    EquipItemUIEx::setEquipQualityInfo(QualityType::Get(quality), &qualityName, nullptr, nullptr);
    return HString::format("%s(%s)", UIHelper::getItemName(itemId), qualityName);
}

/// One thing in the pack.
class GiftContentItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "gift_content_board";

    /// With the quality of the pack's equipment.
    bool init(int quality) {
        // The quality belongs to the pack and not to the single reward, so it is stored here for
        // setData, which needs it for the name.
        m_quality = quality;
        MyWidgetLayer::init(kLayout);
        setBackground("back", image_ui_forge_showbaord);
        return true;
    }
    void setData(const Reward& reward) {
        engine::Sprite* icon = UIHelper::createItemIcon(reward.getType());
        // The icon is fitted to its holder before it is put in, as item pictures need not have the
        // holder's size.
        UIHelper::shrinkToFit(icon, widget("icon")->getContentSize());
        put("icon", icon);
        addLabel("name", nameOf(reward.getType(), m_quality), 20, Align::Left)->setColor(Colors::kCaption);
        addLabel("count", HString::format("X %d", reward.getCount()), 20, Align::Left)
            ->setColor(Colors::kCaption);
    }

private:
    int m_quality = 0;
};

using GiftContentList = ListOf<GiftContentItem, Reward>;

}  // namespace

bool GiftSaleBuyDialog::init(const GiftData& pack) {
    // The copy keeps the dialog independent of the list the pack came from. The later steps of a
    // purchase read it long after the reference passed in may have gone.
    m_pack = pack;
    if (!CloseButtonDialog::init("ui_sale.json")) return false;
    addPicture("gift_icon", image_ui_gift_icon);
    setBackground("gift_name", image_campbuilding_back, {107, 16, 1, 1});
    addLabel("gift_name", pack.getName(), 24);
    addPicture("clock", image_ui_clock);
    m_countdown = addLabel("time", "", 20, Align::Left);
    GiftContentList::addTo(widget("gift_content"), {.layout = GiftContentItem::kLayout}, pack.getQuality())
        ->setData(pack.getContents());

    setBackground("buy_panel", image_ui_forge_showbaord);
    m_limit = addLabel("count_info", "", 18, Align::Left);
    m_limit->setColor(Colors::kCaption);
    m_buy = addTextButton("buyBtn", "str_buy", {this, &GiftSaleBuyDialog::buyBtnCallBack});
    // Fills in the countdown at once, so that it does not stand empty until the first scheduled
    // update. The label must exist by then.
    update(0);
    scheduleUpdate();
    return true;
}

CCScaleButton* GiftSaleBuyDialog::createCloseBtn() {
    return CCScaleButton::create(image_ui_closebtn);
}

void GiftSaleBuyDialog::setContentBackground() {
    addShade(getRootWidget());
    setContentBg(UIHelper::setBackground(getRootWidget(), image_ui_savelineup_board, {45, 40, 1, 1}));
}

// The limit comes from the copied pack, but what is left comes from the player's current data.
// With nothing left the button reads as sold out and is disabled, which also covers a pack that
// has vanished from the list.
void GiftSaleBuyDialog::refresh() {
    const int left = countLeft(m_pack->getID());
    m_limit->setString(HString::format(LOC_STR("str_gift_nlimit"), m_pack->getNLimit(), left));
    m_buy->setTextByKey(left > 0 ? "str_buy" : "str_sell_out");
    m_buy->setEnabled(left > 0);
}

// --- The countdown, which only informs: the server ends the sale ---

void GiftSaleBuyDialog::update(float /*seconds*/) {
    // An end of 0 means that no sale is announced, so clock and text are both hidden. Otherwise
    // the time left is measured against the server's clock, because the end is given in server
    // seconds and the device's clock may differ.
    const std::int64_t end = getEndTime();
    widget("clock")->setVisible(end != 0);
    m_countdown->setString(end == 0 ? "" : getTimeLeft(end - GameNet::instance().serverTime()));
}

std::string GiftSaleBuyDialog::getTimeLeft(std::int64_t seconds) {
    // A sale that is already over counts as 0, so the text stays at 00h 00m 00s instead of running
    // into negative numbers.
    const std::int64_t left = std::max<std::int64_t>(seconds, 0);
    const std::int64_t hours = left / 3600;
    // The comparison is on whole hours: 89999 seconds still read 24h 59m 59s, while 90000 are 25
    // hours and become 1 day, 1 hour, 0 minutes and 0 seconds.
    if (hours <= 24) return HString::format("%02dh %02dm %02ds", hours, left / 60 % 60, left % 60);
    return HString::format("%02d%s %02d%s %02d%s %02d%s", hours / 24, LOC_STR("str_day"), hours % 24,
                           LOC_STR("str_hour"), left / 60 % 60, LOC_STR("str_minutes"), left % 60,
                           LOC_STR("str_seconds"));
}

// --- Buying ---

void GiftSaleBuyDialog::buyBtnCallBack() {
    // Nothing is sent yet; the request follows from the callback of the confirmation.
    DialogUtils::confirmToPurchase(0, 0, priceOf(*m_pack), DialogUtils::kPurchase,
                                   {this, &GiftSaleBuyDialog::buyBtnNetRequest});
}

void GiftSaleBuyDialog::buyBtnNetRequest(int /*payKind*/, void* /*count*/) {
    // The body names the pack by its id alone; the price shown to the player is not sent along.
    Json::Value body;
    body["id"] = m_pack->getID();
    // The player waits: only this dialog counts the purchase, so it must still be there for the reply.
    request(Requests::kBuyPack, body, &GiftSaleBuyDialog::buyBtnNetCallBack);
}

void GiftSaleBuyDialog::buyBtnNetCallBack(NetResponse* /*reply*/) {
    ToastBox::show(HString::format(LOC_STR("str_toast_buy_success"), m_pack->getName()));
    // Raises the count that countLeft reads, so that the next refresh shows one purchase fewer and
    // closes the button once the limit is reached.
    DataManager::SharedManager().getGiftDatas().increaseNCurByID(m_pack->getID(), 1);
}
