#include "Classes/camp/ui/pvp_ranklist/ArenaPage.h"

#include "assets/catalogue.h"
#include "Classes/utils/CCLocalizedString.h"

namespace {

constexpr int kCoverZ = 100;

}  // namespace

void ArenaPage::addColumn(const std::string& back, const std::string& board) {
    setBackground(back, image_ui_board_background_deep, {30, 30, 1, 1});
    setBackground(board, image_ui_savelineup_board, {40, 40, 1, 1});
}

MyLabel* ArenaPage::addBanner(const std::string& name, const std::string& key) {
    setBackground(name, image_ui_mini_titleboard, {71, 23, 1, 1});
    return addLabel(name, LOC_STR(key), 24);
}

void ArenaPage::cover(const std::string& name, engine::Node* page) {
    uncover();
    m_cover = put(name, page, Align::Center, kCoverZ);
}

void ArenaPage::uncover() {
    if (m_cover) m_cover->removeFromParent();
    m_cover = nullptr;
}
