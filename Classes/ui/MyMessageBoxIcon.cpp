/*
 * Shows a box with a price that follows the slider's count, and leaves the totals in the shared
 * map when OK is pressed. `show` keeps the price data and the two callbacks in the box, so that
 * `showAgain` can bring the same question back later.
 */
#include "Classes/ui/MyMessageBoxIcon.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/ui/CallObj.h"
#include "Classes/ui/controls/MySliderRich.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/MyProtocal.h"

#include <algorithm>
#include <limits>

namespace {

constexpr float kContentWidth = 400;
constexpr float kFontSize = 28;

engine::WeakRef<MyMessageBoxIcon> g_box;

/// A price too high to count must not turn into one that anybody can pay.
int total(int price, int count) {
    // Multiplied as `long long` and then capped: 3000000 * 1000 would be 3000000000, which becomes
    // 2147483647 instead of wrapping to a negative number.
    return static_cast<int>(std::min<long long>(1LL * price * count, std::numeric_limits<int>::max()));
}

}  // namespace

MyMessageBoxIcon* MyMessageBoxIcon::getInstance() {
    if (!g_box) g_box = engine::make<MyMessageBoxIcon>();
    return g_box.get();
}

bool MyMessageBoxIcon::isShown() {
    return g_box && g_box->isPresented();
}

void MyMessageBoxIcon::showMessage(const std::string& title, const MessageData& data, engine::Node* content,
                                   const BoxAnswer& answer) {
    // The literal is `withCancel`, the only difference from `showConfirm`.
    show({title, content, answer, false, data.withSlider, data.maxCount}, data);
}

void MyMessageBoxIcon::showConfirm(const std::string& title, const MessageData& data, engine::Node* content,
                                   const BoxAnswer& answer) {
    show({title, content, answer, true, data.withSlider, data.maxCount}, data);
}

void MyMessageBoxIcon::show(Question question, const MessageData& data) {
    if (isShown()) return;
    g_box = engine::make<MyMessageBoxIcon>();
    g_box->m_data = data;
    // Kept in the box because the shared map may hold other callbacks by the time of `showAgain`,
    // which writes these back.
    g_box->m_success = SharedMapManager::sharedManager().getValue(MyProtocal::kSuccess, CallObj());
    g_box->m_cancel = SharedMapManager::sharedManager().getValue(MyProtocal::kCancel, CallObj());
    // Content from the caller takes precedence; otherwise the price of a single piece is shown.
    if (!question.content) question.content = g_box->createPrice(1);
    g_box->present(question);
}

void MyMessageBoxIcon::showAgain() {
    if (isShown()) return;
    // Another box may have taken this place since, and `isShown` must speak of this one again.
    g_box = this;
    SharedMapManager::sharedManager().putValue(MyProtocal::kSuccess, m_success);
    SharedMapManager::sharedManager().putValue(MyProtocal::kCancel, m_cancel);
    presentAgain();
}

engine::Node* MyMessageBoxIcon::createContent(const std::string& text) {
    return UIHelper::AnalysisTextToLayer(text, kContentWidth, kFontSize);
}

engine::Node* MyMessageBoxIcon::createPrice(int count) const {
    const std::string price = UIHelper::getPurchaseMessageIcon(
        total(m_data.coin, count), total(m_data.ruby, count), total(m_data.zeus, count), m_data.itemId, 0);
    return createContent(
        UIHelper::getString(LOC_STR(m_data.isCost ? "str_cost_tpl" : "str_sell_tpl"), price));
}

void MyMessageBoxIcon::onSliderValueChanged(int count) {
    // Replaces the whole content, including any that the caller supplied.
    setContent(createPrice(count));
}

void* MyMessageBoxIcon::onPressed(int button) {
    // Any other button answers with 1 and writes no totals.
    if (button != BoxAnswer::kOk) return BoxAnswer::fromCount(1);
    const int count = hasSlider() ? getSlider()->getValue() : 1;
    SharedMapManager& board = SharedMapManager::sharedManager();
    // Written before the count is returned, with the same cap as the price on display: 3 pieces at
    // 50 coins leave 150.
    board.putValue(SPara::kCoin, total(m_data.coin, count));
    board.putValue(SPara::kZeus, total(m_data.zeus, count));
    board.putValue(SPara::kRuby, total(m_data.ruby, count));
    return BoxAnswer::fromCount(count);
}
