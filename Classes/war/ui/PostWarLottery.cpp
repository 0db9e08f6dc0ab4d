/*
 * Moves through the steps of `Step` in order, and `m_step` decides what a touch means. Lifting the
 * finger on a chest picks it, `update` notices the end of its opening animation, and the first
 * reward appears. The other chests open after a delay or at the next touch, and a touch after that
 * closes the dialog.
 */
#include "Classes/war/ui/PostWarLottery.h"

#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/ScreenLayout.h"
#include "Classes/utils/ViewUtil.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/input/Touch.h"
#include "skeleton/SkeletonFactory.h"

using engine::make;

namespace {

constexpr std::size_t kChests = 6;
constexpr float kSecondsUntilOthersOpen = 5;
constexpr float kIconWidth = 75;
constexpr float kRewardRise = 60;
constexpr float kNameBelowBoard = 90;  // clear of the chest

}  // namespace

bool PostWarLottery::init(std::vector<Reward> rewards) {
    if (!CloseButtonDialog::init("postwar_lottery.json")) return false;
    m_rewards = std::move(rewards);
    setBackground("title", image_ui_title_back, {111, 33, 20, 20});
    addLabel("title_text", LOC_STR("str_war_spoils"), 28);
    for (std::size_t i = 0; i < kChests; ++i) {
        WarFigure& chest = m_chests.emplace_back(
            SkeletonFactory::sharedManager()->createSkeleton(spine_ui_chest_reward, false, true, true));
        chest->setPosition(pointInSize(box(i)->getContentSize(), 0.5f, 0.4f));
        box(i)->addChild(chest.get());
        chest.play("stand", WarFigure::kLoop);
    }
    scheduleUpdate();
    return true;
}

void PostWarLottery::setContentBackground() {
    // Placed behind the rest of the dialog, over the whole visible screen.
    UIHelper::addNodeToCenter(
        getRootWidget(), UIHelper::createNineSlice(image_ui_translucent, ScreenLayout::getVisibleRect().size),
        -1);
}

WidgetLayout* PostWarLottery::box(std::size_t chest) {
    // The layout counts its boxes from 1, so chest 0 stands in "box1".
    return widget("box" + std::to_string(chest + 1));
}

std::size_t PostWarLottery::findChest(engine::Point point) {
    std::size_t chest = 0;
    while (chest < kChests && !UIHelper::hitTest(point, box(chest)))
        ++chest;
    // A miss gives 6, which is no valid index; callers compare with `kChests` before they use it.
    return chest;
}

// --- Touches ---

bool PostWarLottery::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // The touch that opens the other chests does not close the dialog too, since the step is read
    // before it changes. While the player is still choosing or the chest is opening, `proOtherBox`
    // does nothing.
    if (m_step == kAllShown)
        closeCallback(this);
    else
        proOtherBox();
    return CloseButtonDialog::ccTouchBegan(touch, event);
}

void PostWarLottery::ccTouchEnded(engine::Touch* touch, engine::Event* /*event*/) {
    const std::size_t chest = findChest(touch->getLocation());
    // The finger must come down on a chest and be lifted on one, but not necessarily the same; the
    // one where it is lifted counts. Any step but `kWaiting` is refused, so a second chest cannot
    // be picked.
    const bool beganOnChest = findChest(touch->getStartLocation()) != kChests;
    if (m_step != kWaiting || chest == kChests || !beganOnChest) return;
    m_picked = chest;
    m_step = kOpening;
    m_chests[chest].play("opening");
}

// --- Opening ---

void PostWarLottery::update(float dt) {
    for (WarFigure& chest : m_chests)
        chest.update(dt);
    // "opening" is played without the loop flag, so it comes to an end. The figures are advanced
    // first, and the end is seen in the same update.
    if (m_step == kOpening && !m_chests[m_picked].isPlaying()) toOpened();
}

void PostWarLottery::toOpened() {
    m_step = kRewardShown;
    m_chests[m_picked].play("opened1", WarFigure::kLoop);
    getReward();
}

void PostWarLottery::getReward() {
    showBox(m_picked, 0);
    runAction(make<engine::Sequence>(make<engine::Delay>(kSecondsUntilOthersOpen),
                                     make<engine::Call>(this, &PostWarLottery::proOtherBox)));
}

void PostWarLottery::proOtherBox() {
    // Both the delay and a touch can call this. Whichever comes second finds `kAllShown` and
    // leaves, so the boards are not added twice.
    if (m_step != kRewardShown) return;
    m_step = kAllShown;
    // Reward 0 has gone to the picked chest. If that was chest 2, then chests 0, 1, 3, 4 and 5 get
    // rewards 1 to 5 in turn.
    std::size_t reward = 1;
    for (std::size_t chest = 0; chest < kChests; ++chest) {
        if (chest == m_picked) continue;
        m_chests[chest].play("opened2");
        showBox(chest, reward++);
    }
}

void PostWarLottery::showBox(std::size_t chest, std::size_t reward) {
    // The chest has been opened by now but stays without a board. With three rewards and chest 2
    // picked, chests 3, 4 and 5 are the empty ones.
    if (reward >= m_rewards.size()) return;
    const int item = m_rewards[reward].getType();
    engine::Sprite* board = UIHelper::createSprite(image_ui_item_grayboard);
    board->setCascadeOpacity(true);

    engine::Sprite* icon = UIHelper::createItemIcon(item);
    // Small icons are enlarged and wider ones left alone: one 50 wide is scaled by 1.5. A width of
    // 0 must be kept out of the division.
    if (const float width = icon->getContentSize().width; width > 0 && width < kIconWidth)
        icon->setScale(kIconWidth / width);
    UIHelper::addNodeToCenter(board, icon);

    MyLabel* name = MyLabel::create(
        HString::format("%s x %d", UIHelper::getItemName(item), m_rewards[reward].getCount()), 18);
    name->setMaxWidth(box(chest)->getWidth());
    // The position is relative to the board's lower edge, so a negative height puts the name under
    // it.
    name->setPosition({board->getContentSize().width / 2, -kNameBelowBoard});
    board->addChild(name);

    UIHelper::addNodeToCenter(box(chest), board);
    // Raised only after centring, which sets the position. The board then grows from half to full
    // size in 0.3 seconds.
    board->setPositionY(board->getPositionY() + kRewardRise);
    board->setScale(0.5f);
    board->runAction(make<engine::ScaleTo>(0.3f, 1.0f));
}
