/*
 * Shows one page of the world map and swaps it for another when an arrow or a tab is tapped.
 * Title, arrows and tabs are added to the dialog, so they stay in place while the pages, which are
 * children of this layer, move. Each change goes through `initMapJointView`, which makes the new
 * page the current one and brings title, marks and arrows up to date. `m_leavingView` is set only
 * during a slide and keeps a second one from starting.
 */
#include "Classes/worldmap/WorldMapLayer.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/worldmap/MapJointView.h"
#include "Classes/worldmap/MapProgress.h"
#include "Classes/worldmap/WorldmapDialog.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

using engine::make;

namespace {

constexpr engine::Size kSize{840, 480};
constexpr float kFontSize = 24;
constexpr engine::Color3B kEliteColor{250, 255, 110};
constexpr float kSlideSeconds = 0.5f;
/// Arrows and tabs are hit in an area so much larger than their picture.
constexpr float kReach = 1.3f;
constexpr float kMarkLift = 6;
constexpr float kBadgeInset = 6;

/// By set; later sets keep what is playing.
constexpr SoundManager::LoopSoundState kMusic[] = {SoundManager::kForest, SoundManager::kSnow,
                                                   SoundManager::kSnow, SoundManager::kForest,
                                                   SoundManager::kUnderPalace};

const MapConfigs& maps() {
    return Singleton<MapConfigs>::sharedInstance();
}

// The button's image is an empty node with the picture in its centre: one of 100 by 50 gets an
// area of 130 by 65 and is still drawn at its own size. The arrow given to `create` is replaced at
// once. Opacity cascades through both nodes so that a fade reaches the picture.
CCScaleButton* createGenerousButton(engine::Node* picture, Handler handler) {
    auto* area = make<engine::Node>();
    area->setContentSize(picture->getContentSize() * kReach);
    area->setCascadeOpacity(true);
    picture->setCascadeOpacity(true);
    UIHelper::addNodeToCenter(area, picture);
    CCScaleButton* button = CCScaleButton::create(image_worldmap_arrow, std::move(handler));
    button->setNormalImage(area);
    return button;
}

}  // namespace

bool WorldMapLayer::init(WorldmapDialog* dialog) {
    m_dialog = dialog;
    const bool isElite = DataManager::SharedManager().getMapIdInfo().getCurType() == MapType::elite.id;
    m_mode = isElite ? &MapType::elite : &MapType::normal;
    setContentSize(kSize);
    setCascadeOpacity(true);
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);

    // Title, arrows and marks must exist before `initMapJointView`, which changes them all.
    addTitle();
    addArrows();
    MyLabel* elite = MyLabel::createByKey("str_elite", kFontSize);
    elite->setColor(kEliteColor);
    m_normalMark = addTab("normal", image_ui_map_type_normal,
                          MyLabel::createByKey("str_qt_general", kFontSize), &MapType::normal);
    m_eliteMark = addTab("Elite", image_ui_map_type_elite, elite, &MapType::elite);
    addCloseButton();
    // The first page is the one with the player's current map in this mode.
    initMapJointView(maps().getMapSetIdByMapId(progressOf(m_mode).getCurID()));
    return true;
}

void WorldMapLayer::addTitle() {
    m_dialog->addPicture("title", image_ui_alterlayout_title);
    m_title = m_dialog->addLabel("title", "", kFontSize);
}

void WorldMapLayer::addArrows() {
    engine::Sprite* left = UIHelper::createSprite(image_worldmap_arrow);
    // One picture serves both arrows; the left one is mirrored.
    left->setFlipX(true);
    m_leftArrow = createGenerousButton(left, {this, &WorldMapLayer::turnLeft});
    m_rightArrow =
        createGenerousButton(UIHelper::createSprite(image_worldmap_arrow), {this, &WorldMapLayer::turnRight});
    m_dialog->addButton(m_dialog->widget("leftarrow"), m_leftArrow);
    m_dialog->addButton(m_dialog->widget("rightarrow"), m_rightArrow);
}

engine::Node* WorldMapLayer::addTab(const std::string& widget, const ImageData& image, MyLabel* label,
                                    const MapType* mode) {
    engine::Sprite* tab = UIHelper::createSprite(image);
    engine::Sprite* mark = UIHelper::createSprite(image_ui_map_type_sel);
    UIHelper::addNodeToCenter(tab, label);
    UIHelper::addNodeToCenter(tab, mark);
    moveNodeDelta(mark, 0, kMarkLift);
    // Counted once, when the tab is built. Without new maps there is no badge.
    if (const int news = static_cast<int>(progressOf(mode).getNew().size()); news > 0) {
        const engine::Size size = tab->getContentSize();
        UIHelper::addSubscriptWithNum(tab, news, {size.width - kBadgeInset, size.height - kBadgeInset});
    }
    m_dialog->addButton(m_dialog->widget(widget),
                        createGenerousButton(tab, [this, mode] { toCorrespondingMode(mode); }));
    return mark;
}

void WorldMapLayer::addCloseButton() {
    CCScaleButton* button =
        m_dialog->addButton("closebtn", image_ui_closebtn_board, {this, &WorldMapLayer::closeBtnCallBack});
    UIHelper::addNodeToCenter(button, UIHelper::createSprite(image_ui_closebtn));
}

void WorldMapLayer::closeBtnCallBack() {
    m_dialog->toFinish();
}

// The music needs `m_view`, which `init` has made by now.
void WorldMapLayer::onEnter() {
    Layer::onEnter();
    playBackMusic();
}

// --- Pages ---

void WorldMapLayer::initMapJointView(int set) {
    // The old page is not removed here but by the caller, since a slide still has to move it.
    m_view = MapJointView::create(set, m_mode);
    // A page 440 high is raised by 20 to the middle of the 480.
    m_view->setPositionY((kSize.height - m_view->getContentSize().height) / 2);
    addChild(m_view);
    m_title->setString(MapConfigs::getMapConfigsNameBySetId(set));
    m_normalMark->setVisible(m_mode == &MapType::normal);
    m_eliteMark->setVisible(m_mode == &MapType::elite);
    updateBtnState(static_cast<unsigned>(set));
}

void WorldMapLayer::updateBtnState(unsigned set) {
    // In a mode without an open map, which answers -1, all pages can be looked at.
    const auto lastOpen = static_cast<unsigned>(progressOf(m_mode).getMaxOpenSetID());
    m_leftArrow->setVisible(set > 0);
    // With five sets, of which 2 is the last open one, the arrow shows on pages 0 and 1 and is
    // hidden from 2 on. A last open set of -1 turns into the largest unsigned number, so that only
    // the count of sets is a limit. `slide` checks no range itself and relies on the arrows being
    // hidden at the ends.
    m_rightArrow->setVisible(set + 1 < maps().getMapSetCount() && set < lastOpen);
}

void WorldMapLayer::playBackMusic() {
    if (const int set = m_view->getMapSetId(); set < std::ssize(kMusic))
        SoundManager::sharedManager()->playMusic(kMusic[set]);
}

void WorldMapLayer::slide(int pages) {
    if (!isIdle()) return;
    m_dialog->setClipping(true);
    // Saved first, because `initMapJointView` overwrites `m_view`.
    m_leavingView = m_view;
    initMapJointView(m_leavingView->getMapSetId() + pages);
    // For one page to the right, `way.x` is -840: the new page starts at 840 and ends at 0, while
    // the old one goes from 0 to -840. To the left, the signs are reversed.
    const engine::Point way{static_cast<float>(-pages) * kSize.width, 0};
    m_view->setPositionX(-way.x);
    m_leavingView->runAction(make<engine::MoveBy>(kSlideSeconds, way));
    m_view->runAction(make<engine::Sequence>(make<engine::MoveBy>(kSlideSeconds, way),
                                             make<engine::Call>(this, &WorldMapLayer::endSlide)));
}

void WorldMapLayer::endSlide() {
    // Clearing the pointer makes `isIdle` true again, so the arrows work from here on.
    std::exchange(m_leavingView, nullptr)->removeFromParent();
    m_dialog->setClipping(false);
    playBackMusic();
}

// --- Modes ---

void WorldMapLayer::toCorrespondingMode(const MapType* mode) {
    const int set = m_view->getMapSetId();
    // Elite must be open at least as far as the page that is shown. On set 2 with elite open up to
    // 1, the player gets the rules instead of the page.
    if (mode == &MapType::elite && (!isIdle() || progressOf(mode).getMaxOpenSetID() < set))
        return showEliteRules();
    if (!isIdle() || mode == m_mode) return;
    m_mode = mode;
    // The old page goes at once, without a slide. The new one shows the same set, so the music can
    // stay as it is.
    m_view->removeFromParent();
    initMapJointView(set);
}

void WorldMapLayer::showEliteRules() const {
    const int set = m_view->getMapSetId();
    std::string rules =
        HString::format(LOC_STR("str_elite_open_rules1"), MapConfigs::getMapConfigsNameBySetId(set));
    // The first set has none before it that could be named.
    if (set > 0)
        rules +=
            HString::format(LOC_STR("str_elite_open_rules2"), MapConfigs::getMapConfigsNameBySetId(set - 1));
    ToastBox::show(rules);
}

// --- Touches ---

bool WorldMapLayer::ccTouchBegan(engine::Touch* touch, engine::Event* event) {
    // The page's answer is dropped: the layer claims the touch even where no flag is hit, and the
    // page itself remembers which one was.
    m_view->ccTouchBegan(touch, event);
    return true;
}

void WorldMapLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    // If a slide has begun since the touch did, this is the new page, which has no touched flag
    // and so does nothing.
    m_view->ccTouchEnded(touch, event);
}

void WorldMapLayer::ccTouchCancelled(engine::Touch* touch, engine::Event* event) {
    m_view->ccTouchCancelled(touch, event);
}
