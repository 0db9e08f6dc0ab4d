/*
 * Gives the union's list pages their common frame: a layout, a background and the words for an
 * empty list. A page calls one of the two protected init methods first, since `refresh` uses the
 * label that they create.
 */
#include "Classes/camp/ui/union/UnionListPage.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"

void UnionListPage::init(const std::string& layout, const std::string& emptyKey) {
    MyWidgetLayer::init(layout);
    m_empty = addLabel("empty", LOC_STR(emptyKey), 24);
    m_empty->setColor(Colors::kCaption);
}

void UnionListPage::initUnderTab(const std::string& layout, const std::string& emptyKey) {
    init(layout, emptyKey);
    setBackground(layout, image_ui_newsboy_tab);
}

void UnionListPage::initAsBoard(const std::string& layout, const std::string& emptyKey) {
    init(layout, emptyKey);
    setBackground(layout, image_ui_savelineup_board);
}

void UnionListPage::refresh() {
    // `updateData` fills the list and returns its rows in one step, so the words match the new
    // state: 0 rows show them, 3 hide them.
    m_empty->setVisible(updateData() == 0);
}
