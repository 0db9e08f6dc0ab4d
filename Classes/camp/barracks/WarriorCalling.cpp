/*
 * Draws one entry of the recruiting queue: an avatar, the ordered count with its pending change,
 * and on the first entry a shade over the soldier in training. setData keeps the units and redraws
 * the counts. From then on only the first entry updates itself in each frame, from the time left
 * in the queue's manager. init has to run before setData, which uses the avatar it makes.
 */
#include "Classes/camp/barracks/WarriorCalling.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/utils/HString.h"

namespace {

constexpr float kFontSize = 20;
constexpr float kLeastBoardWidth = 68;
constexpr float kBoardMargins = 10;
constexpr std::uint8_t kShadeOpacity = 150;
constexpr engine::Color3B kFewer{242, 31, 31};
constexpr engine::Color3B kMore{0, 255, 114};

}  // namespace

bool WarriorCalling::init(bool isFirst) {
    setRootLayout(isFirst ? "warrior_calling" : "warrior_waittocall");
    m_avatar = put("avatar", ClassAvatar::create(isFirst ? ClassAvatar::kBig : ClassAvatar::kSmall));
    addPicture("minusBtn", image_ui_canceltraining);
    // The others get no scheduled update, and their null m_shade is what marks them later on.
    if (!isFirst) return true;

    m_shade = UIHelper::createSprite(image_ui_recruit_blank);
    m_shade->setAnchorPoint(toAnchor(Align::Top));
    m_shade->setOpacity(kShadeOpacity);
    put("progress", m_shade, Align::Top);
    scheduleUpdate();
    return true;
}

void WarriorCalling::setData(std::shared_ptr<const CallingUnitExData> units) {
    m_units = std::move(units);
    m_avatar->setClassType(ClassType::Get(m_units->getID()));
    showCounts(m_units->getCount(), m_units->getUnCommittedCount());
    // Sets the shade for the new units at once instead of in the next frame; the elapsed time is
    // not used.
    if (m_shade) update(0);
}

// Both labels are centred as a pair. In a box 100 wide, labels of 20 and 30 are put at 35 and 60,
// so they meet at 45 and together span 25 to 75.
void WarriorCalling::showCounts(int ordered, int change) {
    MyLabel* first = MyLabel::create(ordered == 0 ? "" : std::to_string(ordered), kFontSize);
    MyLabel* second =
        MyLabel::create(change == 0 ? "" : (change > 0 ? "+" : "") + std::to_string(change), kFontSize);
    second->setColor(change < 0 ? kFewer : kMore);

    WidgetLayout* box = widget("count");
    box->removeAllChildren();
    const float width = first->getRealSize().width + second->getRealSize().width;
    // Added before the labels so that it lies beneath them. Text 50 wide would need 60, so the
    // least width of 68 holds; text 70 wide gets 80.
    put("count",
        UIHelper::createNineSlice(image_ui_num_board,
                                  {std::max(kLeastBoardWidth, width + kBoardMargins), box->getHeight()}));
    put("count", first)->setPositionX((box->getWidth() - second->getRealSize().width) / 2);
    put("count", second)->setPositionX((box->getWidth() + first->getRealSize().width) / 2);
}

void WarriorCalling::update(float /*seconds*/) {
    // Stays 0 when nothing is in training, which hides the shade and avoids a division by zero
    // below.
    const int whole = m_units && m_units->getCalling() ? m_units->getTimeUse1() : 0;
    m_shade->setVisible(whole > 0);
    if (whole <= 0) return;
    const auto left = static_cast<float>(CallingUnitManager::getInstance().getTimeLeft1());
    // With 15 left of 60 the scale is 0.25, and the anchor at the top makes the shade shrink
    // upwards.
    m_shade->setScaleY(std::clamp(left / static_cast<float>(whole), 0.0f, 1.0f));
}
