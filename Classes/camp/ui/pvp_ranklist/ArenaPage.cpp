/*
 * Gives the arena's tabs their columns and banners, and lays at most one covering page over a
 * widget.
 */
#include "Classes/camp/ui/pvp_ranklist/ArenaPage.h"

#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr int kCoverZ = 100;

}  // namespace

void ArenaPage::addColumn(const std::string& back, const std::string& board) {
    setBackground(back, image_ui_board_background_deep);
    setBackground(board, image_ui_savelineup_board);
}

MyLabel* ArenaPage::addBanner(const std::string& name, const std::string& key) {
    setBackground(name, image_ui_mini_titleboard);
    return addLabel(name, LOC_STR(key), 24);
}

void ArenaPage::cover(const std::string& name, engine::Node* page) {
    // The old page goes first, since m_cover remembers only one. The reference is weak, so a page
    // that was removed elsewhere leaves null here.
    uncover();
    m_cover = put(name, page, Align::Center, kCoverZ);
}

void ArenaPage::uncover() {
    if (m_cover) m_cover->removeFromParent();
    m_cover = nullptr;
}
