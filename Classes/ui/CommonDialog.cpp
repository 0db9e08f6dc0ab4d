/*
 * Resizes a dialog by moving its parts along with the difference between the new size and the old
 * one.
 */
#include "Classes/ui/CommonDialog.h"

void moveNodeDelta(engine::Node* node, float dx, float dy) {
    node->setPosition(node->getPosition() + engine::Point{dx, dy});
}

void CommonDialog::resetLayout(engine::Size size) {
    const float dx = size.width - getContentSize().width;
    const float dy = size.height - getContentSize().height;
    setContentSize(size);
    if (!getRootWidget() || !getCloseBtn()) return;

    getRootWidget()->setContentSize(size);
    moveNodeDelta(getCloseBtn(), dx, dy);
    if (WidgetLayout* title = findWidget("titlePanel")) moveNodeDelta(title, 0, dy);
    // Growing from 400 to 500 wide moves the dialog 50 to the left, and the background 50 to the
    // right within it.
    moveNodeDelta(this, -dx / 2, -dy / 2);
    if (engine::NineSlice* background = getContentBg()) {
        background->setContentSize(size);
        moveNodeDelta(background, dx / 2, dy / 2);
    }
}
