/*
 * Shows one class on the deployment bar and hands its touches to the drag controller in m_drag.
 * The count and the rank mark follow both the number left and the state of the button's animation,
 * so every change of either ends in showCount. The frame is more than decoration: its visibility
 * is what isDraging reports.
 */
#include "Classes/war/ui/DragWarriorUI.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/controls/ButtonWithSkeleton.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/ui/markRank.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/war/ui/DragUIManager.h"
#include "Classes/war/ui/WarController.h"
#include "guidance/Tutorial.h"

bool DragWarriorUI::init(ClassType* type, DragUIManager* manager) {
    setRootLayout("warriorUI");
    setNodeName(type->name);
    const WarController& controller = *manager->getWarController();
    // getClassType reads from this, so it must be filled before the button is registered with a
    // manager.
    m_drag.emplace(type, manager, controller.getRenderArmy(), controller.getDragEffect());

    m_button = new ButtonWithSkeleton(spine_ui_button);
    m_button->setImageData(ResourceDataHelper::getUnitClassImageData(type), true);
    const engine::Size size = widget("button")->getContentSize();
    m_button->setPosition({size.width / 2, (size.height - m_button->getSize().height) / 2});
    widget("button")->addChild(m_button);
    markRank(*widget("rank"), type);

    m_frame = addPicture("frame", image_mission_boardFrame);
    m_frame->setVisible(false);
    addPicture("attachUI", image_ui_utils_count_dot);
    m_number = put("attachUI", MyNumber::create(0, 20));
    // Comes after the button has been made, because both the animation and showCount use it.
    toNormal();
    return true;
}

void DragWarriorUI::setWarriorCount(int count) {
    m_count = count;
    m_number->setNumber(count);
    showCount();
}

void DragWarriorUI::showCount() {
    // A class with 3 left shows neither number nor rank until its button is in the enabled state.
    const bool isOffered = m_count != 0 && m_button->getState() == ButtonWithSkeleton::kEnabled;
    widget("attachUI")->setVisible(isOffered);
    widget("rank")->setVisible(isOffered);
}

// --- Coming and going ---

void DragWarriorUI::toNormal() {
    m_button->toAnima_Enable();
    showCount();
}

void DragWarriorUI::toFadeIn() {
    m_button->toAnima_FadeIn();
    showCount();
}

void DragWarriorUI::toFadeOut() {
    m_button->toAnima_FadeOut();
    showCount();
}

bool DragWarriorUI::isFading() const {
    return m_button->isPlaying();
}

void DragWarriorUI::update(float dt) {
    m_button->update(dt);
    // The animation may have reached or left the enabled state in this step, so the marks are
    // checked again.
    showCount();
}

// --- Dragging ---

void DragWarriorUI::dragMove(engine::Point point) {
    m_drag->dragMove(point);
    // Shown from the first move on, not from dragStart, so a mere touch does not yet count as
    // dragging.
    m_frame->setVisible(true);
}

void DragWarriorUI::dragEnd() {
    m_drag->dragEnd();
    m_frame->setVisible(false);
}

void DragWarriorUI::cancelDrag() {
    if (!Tutorial::isDragShown()) return dragEnd();
    m_drag->dragCancel();
    m_frame->setVisible(false);
}
