/*
 * Puts a count badge near the upper right corner of an image button. The count and the wish to
 * show it are kept apart, and the badge is seen only when the count is above 0 and showing is on.
 */
#include "Classes/ui/controls/ScaleSuperscriptButton.h"

#include "Classes/ui/controls/Subscript.h"
#include "Classes/ui/UIHelper.h"

namespace {

constexpr float kBadgeInset = 10;

}  // namespace

ScaleSuperscriptButton* ScaleSuperscriptButton::create(const ImageData& image, Handler handler) {
    return engine::make<ScaleSuperscriptButton>(image, std::move(handler));
}

bool ScaleSuperscriptButton::init(const ImageData& image, Handler handler) {
    CCScaleButton::init(image, std::move(handler));
    const engine::Size size = getContentSize();
    m_badge = UIHelper::addSubscriptWithNum(this, 0, {size.width - kBadgeInset, size.height - kBadgeInset});
    setCount(0);
    return true;
}

void ScaleSuperscriptButton::setCount(int count) {
    m_count = count;
    m_badge->setVisible(m_showsBadge && count > 0);
    // A count below 1 is not written to the badge, which is hidden then anyway.
    if (count > 0) m_badge->setString(count);
}

void ScaleSuperscriptButton::showBadge(bool shown) {
    m_showsBadge = shown;
    // Setting the same count again applies the new wish, so a count set while the badge was hidden
    // appears now.
    setCount(m_count);
}
