/*
 * Builds a small row of an item icon and a count. The `create` overloads meet in the one taking a
 * string, and every `setData` ends in `showCount`, which picks the sign. `init` makes the two
 * parts that the others fill, so it has to run first.
 */
#include "Classes/ui/RewardPair.h"

#include "Classes/ui/controls/ItemIcon.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/HString.h"

namespace {

constexpr float kFontSize = 24;

}  // namespace

RewardPair* RewardPair::create(int type, const ImageData* image, const std::string& count, bool multiply,
                               bool bitmapFont) {
    auto* pair = engine::make<RewardPair>(bitmapFont);
    pair->setData(type, image, count, multiply);
    return pair;
}

RewardPair* RewardPair::create(int type, const ImageData* image, int count, bool multiply, bool bitmapFont) {
    return create(type, image, std::to_string(count), multiply, bitmapFont);
}

bool RewardPair::init(bool bitmapFont) {
    setRootLayout("rewardPair");
    m_icon = put("rewardImage", ItemIcon::create(widget("rewardImage")->getContentSize()));
    m_count = put("rewardText", MyLabel::create("", kFontSize, bitmapFont));
    m_count->setMaxWidth(widget("rewardText")->getContentSize().width);
    return true;
}

void RewardPair::setData(int type, const ImageData* image, const std::string& count, bool multiply) {
    m_icon->show(type, image);
    // Stored before `showCount` reads it, and kept for later calls that bring only a new count.
    m_multiply = multiply;
    showCount(count);
}

void RewardPair::setData(int type, const ImageData* image, int count, bool multiply) {
    setData(type, image, std::to_string(count), multiply);
}

void RewardPair::showCount(const std::string& count) {
    // A negative count brings its own minus; zero is no loss and reads "+0" or "x0".
    const bool isLoss = HString(count).to<long long>() < 0;
    m_count->setString(isLoss ? count : (m_multiply ? "x" : "+") + count);
    // The text's width changes with the count, so it is set to the left again each time.
    UIHelper::setNodeToLeftCenter(m_count->getParent(), m_count);
}
