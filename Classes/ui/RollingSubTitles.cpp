/*
 * Plays the queue of tips that the DataManager holds, one at a time. start() drops tips from the
 * front until showTip() accepts one, then slides the label through the clipped window;
 * endCallback() pops the tip just played and calls start() again. The tip in play therefore stays
 * at the front of the queue while it moves. Once the queue is empty the node hides, and a new call
 * of start() is needed to wake it.
 */
#include "Classes/ui/RollingSubTitles.h"

#include "assets/catalogue.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TipMsgType.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "Classes/ui/controls/ClipableLayer.h"
#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/stage/Director.h"

#include <algorithm>

namespace {

constexpr float kFontSize = 24;
constexpr float kPassTime = 10;  // seconds for each tip

// Ties a type of tip to its picture and to the key of its sentence. Types are compared by address,
// so a tip has to point at the very TipMsgType object named in the table.
struct TipKind {
    const TipMsgType* type;
    const ImageData* icon;
    const char* text;
};

constexpr TipKind kKinds[] = {
    {&TipMsgType::vt_cheer, &image_ui_im_cheer, "str_toast_friend_cheeron"},
    {&TipMsgType::geteq, &image_ui_im_getequip, "str_union_get_equip"},
    {&TipMsgType::vt_boost_rec, &image_ui_im_accelerate, "str_toast_friend_accelerate_recruit"},
    {&TipMsgType::vt_pick, &image_ui_im_pick_gold, "str_toast_friend_collect_coin"},
    {&TipMsgType::friend_acc, &image_ui_im_friend_acc, "str_toast_addfriend_success"},
    {&TipMsgType::vt_boost_bd_upg, &image_ui_im_accelerate, "str_toast_accelerate_tech_upg"},
    {&TipMsgType::vt_boost_unit_upg, &image_ui_im_accelerate, "str_toast_accelerate_unit_upg"},
    {&TipMsgType::vt_union_boost_rec, &image_ui_im_accelerate, "str_toast_union_accelerate_recruit"},
    {&TipMsgType::vt_fix_bld, &image_ui_im_fire, "str_someone_help you outfire"},
};

/// Empty for an item that has no name.
std::string textOf(const stTipMsg& tip, const std::string& pattern) {
    // This sentence takes a number from the configuration after the sender's name; the other
    // kinds, apart from the item one, take the name alone.
    if (tip.type == &TipMsgType::vt_cheer)
        return HString::format(pattern, tip.from, ParamsConfig::cheeron_friend);
    if (tip.type != &TipMsgType::geteq) return HString::format(pattern, tip.from);

    const int item = JsonUtil::asInt(JsonUtil::member(tip.info, SPara::kID));
    const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_%d", item));
    if (texts.empty()) return "";
    // A quality that is not found, as may happen with the default of -1, leaves its place in the
    // sentence empty; the tip is still shown.
    const QualityType* quality =
        QualityType::Get(JsonUtil::GetWithDefault(tip.info, SPara::kQualityType, -1));
    return HString::format(pattern, tip.from, quality ? LOC_STR("str_" + quality->name) : "", texts.front());
}

// Returns a reference, so what the callers pop is gone from the shared queue itself.
std::deque<stTipMsg>& waitingTips() {
    return DataManager::SharedManager().getTipMsgData().messages;
}

}  // namespace

bool RollingSubTitles::init() {
    setRootLayout("rolling_subtitle");
    UIHelper::setBackground(getRootWidget(), image_ui_im_board);

    m_icon = put("icon", ItemIcon::create(widget("icon")->getContentSize()));

    ClipableLayer* window = ClipableLayer::create();
    window->setContentSize(widget("content")->getContentSize());
    window->setClipAble(true);
    put("content", window);
    m_label = MyLabel::create("", kFontSize);
    m_label->setAnchorPoint({0, 0.5f});
    window->addChild(m_label);
    listen(MyProtocal::Msg_DialogOpen, {this, &RollingSubTitles::followDialogs});
    listen(MyProtocal::Msg_DialogClose, {this, &RollingSubTitles::followDialogs});
    return true;
}

void RollingSubTitles::start() {
    if (m_playing) return;
    std::deque<stTipMsg>& tips = waitingTips();
    // Tips without a text are dropped for good. If the first two of three have none, the third is
    // shown and is then the only one left.
    while (!tips.empty() && !showTip(tips.front()))
        tips.pop_front();
    m_playing = !tips.empty();
    setVisible(m_playing);
    if (!m_playing) return;

    using namespace engine;
    const Size window = m_label->getParent()->getContentSize();
    // The label is anchored at its left edge, so this x puts it just outside the window on the
    // right, and minus its own width just outside on the left. In a window 400 wide a text of 300
    // travels 700 in the ten seconds; a longer text moves faster.
    m_label->setPosition({window.width, window.height / 2});
    m_label->runAction(
        make<Sequence>(make<MoveTo>(kPassTime, Point{-m_label->getRealSize().width, window.height / 2}),
                       make<Call>(this, &RollingSubTitles::endCallback)));
    // A dialog may already be open when the tip starts, and the messages tell only of later
    // changes.
    followDialogs();
}

void RollingSubTitles::followDialogs() {
    engine::Scheduler& scheduler = engine::Director::shared().getScheduler();
    // Pausing the label holds its whole sequence, so the call that pops the tip waits as well.
    CloseButtonDialog::getForemost() ? scheduler.pauseTarget(m_label) : scheduler.resumeTarget(m_label);
}

bool RollingSubTitles::showTip(const stTipMsg& tip) {
    const auto* kind = std::ranges::find(kKinds, tip.type, &TipKind::type);
    const std::string text = kind == std::end(kKinds) ? "" : textOf(tip, LOC_STR(kind->text));
    if (text.empty()) return false;
    m_icon->show(0, kind->icon);
    m_label->setString(text);
    return true;
}

void RollingSubTitles::endCallback() {
    // The player's data may have been reset meanwhile.
    if (!waitingTips().empty()) waitingTips().pop_front();
    // Has to be cleared before start(), which returns at once while it is set.
    m_playing = false;
    start();
}
