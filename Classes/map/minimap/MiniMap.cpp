/*
 * Runs the scroll through its phases: `show` starts the unrolling with the content hidden,
 * `update` reveals the content and then the close button as the frame reports its progress, and
 * `hide` starts the rolling up, which ends in `vanish`. One of two layers is seen at a time, the
 * units or the teleporters, as chosen in `show`. The open and close messages are posted in pairs,
 * by `show` and `vanish`.
 */
#include "Classes/map/minimap/MiniMap.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/minimap/MiniFinger.h"
#include "Classes/map/minimap/MiniPath.h"
#include "Classes/map/minimap/MiniTelepLayer.h"
#include "Classes/map/minimap/MiniUnitsLayer.h"
#include "Classes/map/units/MapTeleporter.h"
#include "Classes/ui/controls/CCScaleButton.h"
#include "Classes/ui/controls/MyLabel.h"
#include "Classes/ui/MiniMapBack.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/ScreenLayout.h"
#include "engine/sprites/Sprite.h"

#include <algorithm>

using engine::make;

namespace {

constexpr engine::Color3B kNameColor{64, 55, 39};
/// Where the name begins, from the scroll's upper left corner.
constexpr engine::Point kNameInset{70, -70};
/// How much of the scroll the ways may take.
constexpr float kWidthShare = 0.65f;
constexpr float kHeightShare = 0.85f;

std::string currentMapName() {
    const MapsIdInfo& maps = DataManager::SharedManager().getMapIdInfo();
    const std::string name = MapConfigs::getMapName(maps.getCurMapId());
    if (maps.getCurType() == 0) return name;
    const std::string elite = LOC_STR("str_elite");
    // In UTF-8 a byte below 0x80 is a whole ASCII character. A word such as "Elite" thus gets a
    // space before the name, while one that ends in a Chinese character is joined to it directly.
    const bool separatesWords = static_cast<unsigned char>(elite.back()) < 0x80;
    return elite + (separatesWords ? " " : "") + name;
}

}  // namespace

bool MiniMap::init(const MapGround& ground) {
    setTouchMode(TouchMode::OneByOne);
    setTouchEnabled(true);
    m_frame = MiniMapBack::create(spine_map_mini);
    ScreenLayout::putCenter(m_frame, false);
    addChild(m_frame);
    m_content = make<engine::Node>();
    addChild(m_content);
    addName();
    addLayers(ground);
    addCloseButton();

    for (const MapItemForHeroAction* item : ground.getMapObjects()) {
        const auto* teleporter = dynamic_cast<const MapTeleporter*>(item);
        // Teleporters with a state other than 0 are lit from the start. Lighting also makes each
        // the current one in turn, but `show` sets the current one anew.
        if (teleporter && teleporter->getUnitState() != 0) lightUpTelep(*teleporter);
    }
    setVisible(false);
    return true;
}

void MiniMap::addName() {
    MyLabel* name = MyLabel::create(currentMapName(), 24);
    name->setColor(kNameColor);
    name->setAnchorPoint({0, 0.5f});
    name->setPosition(m_frame->getPosition() + engine::Point{0, m_frame->getContentSize().height} +
                      kNameInset);
    m_content->addChild(name);
}

void MiniMap::addLayers(const MapGround& ground) {
    auto* path = make<MiniPath>();
    const engine::Size room = m_frame->getContentSize();
    const engine::Size size = path->getContentSize();
    // The smaller ratio wins, so the ways fit in both directions. In a room of 1000 by 600, ways
    // of 1300 by 510 could be scaled by 0.5 for the width and 1 for the height, and get 0.5.
    path->setScale(std::min(room.width * kWidthShare / size.width, room.height * kHeightShare / size.height));
    path->setPosition(ScreenLayout::getVisibleCenter());
    // The path must have its final scale and position by now, because `MiniTelepLayer` copies its
    // rectangle when it is made.
    m_teleporters = make<MiniTelepLayer>(path);
    m_units = make<MiniUnitsLayer>(path, ground);
    m_finger = make<MiniFinger>();
    for (Node* layer : std::initializer_list<Node*>{path, m_teleporters, m_units, m_finger})
        m_content->addChild(layer);
}

void MiniMap::addCloseButton() {
    m_close = CCScaleButton::create(image_ui_closebtn_board, this, &MiniMap::hide);
    UIHelper::addNodeToCenter(m_close, UIHelper::createSprite(image_ui_closebtn));
    m_close->setTouchEnabled(true);
    m_close->setVisible(false);
    addChild(m_close);
}

void MiniMap::lightUpTelep(const MapTeleporter& teleporter) {
    m_teleporters->lightUp(teleporter);
}

void MiniMap::updateIcon(const MapItemForHeroAction& item) {
    m_units->updateIcon(item);
}

// --- Unrolling and rolling up ---

void MiniMap::show(bool teleportMode, int teleporterId) {
    // Calling it again while the scroll is seen, even while it rolls up, must not restart it or
    // post a second open message.
    if (isVisible()) return;
    m_teleporters->setVisible(teleportMode);
    m_teleporters->setCurID(teleporterId);
    m_units->setVisible(!teleportMode);
    m_frame->showBorn();
    // The content waits until `update` meets `kAlmostOpen`.
    hideContent();
    setVisible(true);
    EventUtil::postEvent(MyProtocal::Msg_DialogOpen);
}

void MiniMap::hide() {
    // This just starts the rolling up. The scroll stays visible, and goes on taking touches, until
    // `kClosed` arrives in `update`.
    if (!isVisible()) return;
    m_frame->showDie();
    hideContent();
}

void MiniMap::showContent() {
    m_content->setVisible(true);
    // The marker and the hero's icon are brought to their places first, since the finger is then
    // put at one of them.
    m_teleporters->reset();
    m_units->refresh();
    const Node* here = m_teleporters->isVisible() ? m_teleporters->getMarker() : m_units->getHeroIcon();
    m_finger->show(m_units->convertToWorldSpace(here->getPosition()));
}

void MiniMap::hideContent() {
    m_content->setVisible(false);
    m_close->setVisible(false);
}

void MiniMap::vanish() {
    setVisible(false);
    EventUtil::postEvent(MyProtocal::Msg_DialogClose);
}

void MiniMap::update(float seconds) {
    // A hidden scroll stands still, so after `vanish` no further phase is reported.
    if (!isVisible()) return;
    m_finger->update(seconds);
    m_units->refresh();
    const MiniMapBack::Phase phase = m_frame->updateAni(seconds);
    if (phase == MiniMapBack::kAlmostOpen) {
        showContent();
    } else if (phase == MiniMapBack::kOpened) {
        // The button is placed when the frame is fully open, at the spot that the frame names for
        // it.
        m_close->setPosition(m_frame->getPosition() + m_frame->closeBnPosition());
        m_close->setVisible(true);
    } else if (phase == MiniMapBack::kClosed) {
        vanish();
    }
}

// --- Touches ---

bool MiniMap::ccTouchBegan(engine::Touch* touch, engine::Event*) {
    // No teleporter can be picked while the content is hidden, that is, during most of the
    // unrolling and all of the rolling up.
    const bool offersTeleporters = isVisible() && m_content->isVisible() && m_teleporters->isVisible();
    m_pressedId = offersTeleporters ? m_teleporters->checkClick(touch->getLocation()) : MiniTelepLayer::kNone;
    // Takes the touch wherever it falls, so that it does not reach the map below.
    return isVisible();
}

void MiniMap::ccTouchEnded(engine::Touch* touch, engine::Event*) {
    const int id = std::exchange(m_pressedId, MiniTelepLayer::kNone);
    // The finger must go up on the same icon that it pressed; sliding off it or on to another
    // picks nothing.
    if (id <= 0 || id != m_teleporters->checkClick(touch->getLocation())) return;
    m_teleporters->switchTo(id);
    hide();
    // Skips the rest of the rolling up. `update` then stops before it could see `kClosed`, so the
    // close message is posted once.
    vanish();
}
