/*
 * Builds a badge from the layout "camp_upgradelayer" and shows or hides its parts. `init` fills in
 * the labels and icons once, and has to run before the setters, which work on the parts it stores.
 * After that the `Model` decides whether the level sign, the upgrade icon and the time bar are
 * seen, while the other setters change the name, the time's icon and the count.
 */
#include "Classes/camp/buildings/CampUpgradeLayer.h"

#include "assets/catalogue.h"
#include "Classes/ui/controls/Subscript.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"

namespace {

constexpr float kFontSize = 20;
constexpr float kSubscriptInset = 15;
constexpr float kSubscriptScale = 0.7f;
constexpr int kSubscriptOpacity = 180;
constexpr float kBobHeight = 5;
constexpr float kBobSeconds = 0.2f;

}  // namespace

bool CampUpgradeLayer::init() {
    setRootLayout("camp_upgradelayer");
    addNameBar();
    addTimeBar();
    m_upgradeIcon = addPicture("upgradeBtn", image_campbuilding_upgrade);
    // Comes last because it shows or hides the upgrade icon made just above. With the default
    // `kLevel` the sign is seen, and the icon and the time bar are not.
    setModel(m_model);
    return true;
}

void CampUpgradeLayer::addNameBar() {
    WidgetLayout* bar = getBuildingNameWidget();
    setBackground("building_name", image_campbuilding_back);
    m_name = addLabel("name_text", "", kFontSize);
    addPicture("level_sign", image_building_level, Align::Left);
    addPicture("level_sign", image_ui_num_1, Align::Right);
    m_subscript =
        UIHelper::addSubscriptWithNum(bar, 0, {bar->getWidth() - kSubscriptInset, bar->getHeight()});
    m_subscript->setScale(kSubscriptScale);
    m_subscript->setOpacity(kSubscriptOpacity);
    m_subscript->setVisible(false);
}

void CampUpgradeLayer::addTimeBar() {
    using namespace engine;
    setBackground("camp_time", image_campbuilding_back);
    m_time = addLabel("time", "", kFontSize);
    m_timeIcon = addPicture("btn", image_campbuilding_accelerate);
    // Both moves are relative and cancel out, 5 up and 5 down in 0.2 seconds each, so the icon
    // does not drift however long it bobs.
    m_timeIcon->runAction(make<Forever>(make<Sequence>(make<MoveBy>(kBobSeconds, Point{0, kBobHeight}),
                                                       make<MoveBy>(kBobSeconds, Point{0, -kBobHeight}))));
}

void CampUpgradeLayer::setModel(Model model) {
    m_model = model;
    widget("level_sign")->setVisible(model != kName && model != kNameAndTime);
    m_upgradeIcon->setVisible(model == kLevelAndUpgrade);
    getCampTimeWidget()->setVisible(model == kNameAndTime || model == kLevelAndTime);
}

void CampUpgradeLayer::setNoUpg(const std::string& key) {
    getBuildingNameWidget()->setVisible(!key.empty());
    if (key.empty()) {
        // The time bar takes the height of the hidden name bar, so that no gap is left there.
        getCampTimeWidget()->setPositionY(getBuildingNameWidget()->getPositionY());
    } else {
        m_name->setStringByKey(key);
    }
}

void CampUpgradeLayer::setTimeIcon(const ImageData& image) {
    // If there is no frame for the image, the former icon stays.
    if (engine::SpriteFrame* frame = UIHelper::getFrame(image)) m_timeIcon->setFrame(frame);
}

void CampUpgradeLayer::setSubscriptCount(int count) {
    m_subscript->setVisible(count > 0);
    if (count > 0) m_subscript->setString(count);
}
