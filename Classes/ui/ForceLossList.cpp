/*
 * Shows losses as a strip of portraits with counts. The list takes its height from the items'
 * layout and, if it may fit itself to its content, sets its width before it hands the losses to
 * `ListOf`.
 */
#include "Classes/ui/ForceLossList.h"

#include "assets/catalogue.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/ui/WidgetJsonStorage.h"

#include <algorithm>
#include <cmath>

namespace {

constexpr char kLayout[] = "forceLossItem";
constexpr float kFontSize = 20;
constexpr float kDotRim = 6;  // both sides together

}  // namespace

bool ForceLossItem::init() {
    setRootLayout(kLayout);
    m_avatar = put("avatar", ClassAvatar::create(ClassAvatar::kSmall));
    // One factor for both directions, taken from the width: a portrait of 100 in a widget of 60 is
    // scaled to 0.6.
    m_avatar->setScale(widget("avatar")->getContentSize().width / m_avatar->getContentSize().width);
    addPicture("count", image_ui_utils_count_dot);
    m_count = put("count", MyLabel::create("", kFontSize, true));
    m_count->setMaxWidth(widget("count")->getContentSize().width - kDotRim);
    return true;
}

void ForceLossItem::setData(const ClassType_CountData& loss) {
    m_avatar->setClassType(loss.getClassType());
    m_count->setString(std::to_string(loss.getCount()));
}

bool ForceLossList::init(float width) {
    m_fullWidth = width;
    // The size comes from the stored layout, as there is no item to measure yet.
    const float height = WidgetJsonStorage::shareLayoutStorage()->getWidgetSize(kLayout).height;
    return ListOf::init({width, height},
                        {.layout = kLayout, .pitch = 1.1f, .horizontal = true, .reused = true});
}

void ForceLossList::setData(std::vector<ClassType_CountData> losses) {
    if (getUpdateSizeByContentEnabled()) {
        // With rows of 66 and a full width of 400, 3 losses make a strip of 198 that stands still;
        // 8 would need 528, so they get 400 and scroll.
        const float needed = std::trunc(static_cast<float>(losses.size()) * rowSizeForGridView(this).width);
        setViewSize({std::min(needed, m_fullWidth), getViewSize().height});
        setScrollEnabled(needed >= m_fullWidth);
        if (getParent()) UIHelper::setNodeToCenter(getParent(), this);
    }
    ListOf::setData(std::move(losses));
}
