/*
 * Shows the head of the training queue on a board that slides up from behind a clipping window.
 * Each update() asks CallingUnitManager for the current entry, calls showClass() when the class
 * has changed, and then sets the progress bar. The class last shown is the board's only state: it
 * decides whether to slide, to swap the picture or to do neither.
 */
#include "Classes/camp/barracks/BarrackBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/ui/controls/ClipableLayer.h"
#include "Classes/ui/controls/MultiProgress.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/actions/Motion.h"

namespace {

constexpr char kLayout[] = "barrack_board";
constexpr float kHiddenY = -100;
constexpr float kSlideSeconds = 0.8f;

}  // namespace

bool BarrackBoard::init(WidgetLayout* place) {
    setRootLayout(kLayout);
    setBackground(kLayout, image_recruit_progress_board);
    m_progress = MultiProgress::addToParent(widget("progress"), image_recurit_progress_bar, 100);
    put("progress", UIHelper::createSprite(image_recurit_progress_bar_frame), Align::Center, 10);
    setPositionY(kHiddenY);
    // It rises out of the ground.
    ClipableLayer* window = ClipableLayer::create();
    // The window is as large as the widget and cuts off what lies outside, so the board is
    // invisible at its hidden height of -100 and appears from the lower edge as it moves to 0.
    window->setContentSize(place->getContentSize());
    window->setClipAble(true);
    window->addChild(this);
    place->addChild(window);
    return true;
}

void BarrackBoard::update(float /*seconds*/) {
    const CallingUnitManager& queue = CallingUnitManager::getInstance();
    const CallingUnitData* first = queue.getCurrentCallingUnit();
    // An entry whose count has dropped to 0 is treated like an empty queue, and the board goes
    // down.
    const ClassType* type = first && first->getCount() > 0 ? ClassType::Get(first->getID()) : nullptr;
    if (type != m_shownClass) showClass(type);
    if (!type) return;
    m_progress->setMax(static_cast<float>(first->getTimeUse1()));
    // The value is the time left, so the bar runs down: with 60 to train and 15 left it stands at
    // a quarter.
    m_progress->setValue(static_cast<float>(queue.getTimeLeft1()));
}

void BarrackBoard::showClass(const ClassType* type) {
    // Slides only between empty and busy; from one class to the next the board stays up and
    // changes its picture. The test needs the old class, so m_shownClass must be set after it.
    if (!type || !m_shownClass) slideTo(type ? 0 : kHiddenY);
    m_shownClass = type;
    if (!type) return;
    widget("unit_avatar")->removeAllChildren();
    if (const ImageData* avatar = ResourceDataHelper::getUnitClassImageData(type))
        addPicture("unit_avatar", *avatar);
}

void BarrackBoard::slideTo(float y) {
    // A slide still under way is stopped first, or two moves would pull the board to different
    // heights.
    stopAllActions();
    runAction(engine::make<engine::MoveTo>(kSlideSeconds, engine::Point{0, y}));
}
