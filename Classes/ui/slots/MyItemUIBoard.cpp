/*
 * Clears a board; its two buttons and its description widget may each be missing, so each is
 * checked first.
 */
#include "Classes/ui/slots/MyItemUIBoard.h"

void MyItemUIBoard::restore() {
    for (CCScaleButton* button : {static_cast<CCScaleButton*>(m_btn1), m_btn2}) {
        if (!button) continue;
        button->setVisible(false);
        button->setTarget(nullptr);
    }
    if (WidgetLayout* description = findWidget("description")) description->removeAllChildren();
}
