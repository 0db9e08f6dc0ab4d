/*
 * Builds what cells showing a class have in common: a portrait with a focus frame and a lock.
 * Derived cells fill it through showUnit() and showLevelOf(), and init() must have run before,
 * since the portrait and the frame are used without a check.
 */
#include "Classes/camp/ui/army/UnitCell.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/army/OwnArmy.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/ClassAvatar.h"

namespace {

constexpr int kFocusZ = 4;  // above the portrait's frame, below its level
constexpr engine::Size kFocusSize{104, 104};
constexpr engine::Color3B kDimmed{110, 110, 110};

}  // namespace

bool UnitCell::init(const std::string& layout) {
    setRootLayout(layout);
    m_avatar = put("avatar", ClassAvatar::create(ClassAvatar::kBig));
    m_avatar->setCascadeColor(true);
    m_focusFrame = UIHelper::createSprite(image_ui_sel_yellow_big);
    UIHelper::shrinkToFit(m_focusFrame, kFocusSize);
    // Through a node that hands no colour on, it stays bright on a dimmed portrait.
    auto* undimmed = engine::make<engine::Node>();
    // Opacity is still handed on, so the frame fades together with the portrait.
    undimmed->setCascadeOpacity(true);
    undimmed->addChild(m_focusFrame);
    UIHelper::addNodeToCenter(m_avatar, undimmed, kFocusZ);
    addPicture("lock", image_ui_lock);
    // Has to follow the creation of the frame, which setSelected() uses.
    setSelected(false);
    return true;
}

void UnitCell::showUnit(const ClassType* type, bool locked) {
    m_avatar->setClassType(type);
    // White leaves the picture's own colours, so a cell dimmed for a locked class looks normal
    // again with an open one.
    m_avatar->setColor(locked ? kDimmed : engine::Color3B{255, 255, 255});
    widget("lock")->setVisible(locked);
}

void UnitCell::showLevelOf(ClassType* type) {
    m_avatar->setLevel(OwnArmy::levelOf(type) + 1);
}
