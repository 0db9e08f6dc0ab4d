/*
 * Builds a list row whose second background marks the selection. The tick is set apart from it, by
 * `show`, so a row can be selected without being current.
 */
#include "login/ChoiceItem.h"

#include "assets/catalogue.h"

bool ChoiceItem::init(float fontSize, Align align) {
    MyWidgetLayer::init(kShape.layout);
    setBackground(kShape.layout, image_ui_login_back);
    m_chosenBack = setBackground(kShape.layout, image_ui_login_backsel);
    addPicture("sel_sign", image_ui_login_ok);
    m_name = addLabel("ser_name", "", fontSize, align);
    toChoice(false);
    return true;
}

void ChoiceItem::show(const std::string& name, bool isCurrent) {
    m_name->setString(name);
    widget("sel_sign")->setVisible(isCurrent);
}
