/*
 * Fills one row of the robbers list with a player and a revenge button. The button reads m_robber
 * when pressed and hands it to the page, so setData() has to run before the row can be used.
 */
#include "Classes/camp/ui/pvp_ranklist/PvpRevengeBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/PvpChallengeLaye.h"

bool PvpRevengeBoard::init(PvpChallengeLaye* page) {
    PlayerBoard::init(kLayout);
    setBackground(kLayout, image_ui_forge_showbaord);
    addFightButton("revenge", image_ui_pvp_revenge, "str_revenge", [this, page] { page->revenge(m_robber); });
    return true;
}

void PvpRevengeBoard::setData(const std::shared_ptr<UserAccount>& robber) {
    m_robber = robber;
    showPlayer(*robber);
}
