/*
 * Fills one row of the world boss ranking. init() builds the fixed parts once and leaves the score
 * empty, and setData() then writes the place, the player and the score of one Entry, so init() has
 * to come first.
 */
#include "Classes/camp/ui/pvp_ranklist/MonsterCrusadeItem.h"

#include "assets/catalogue.h"
#include "Classes/ui/Colors.h"
#include "Classes/utils/CCLocalizedString.h"

bool MonsterCrusadeItem::init() {
    PlayerBoard::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    setBackground("board", image_ui_forge_showbaord);
    addLabel("combat_contribution", LOC_STR("str_combat_contribution"), 20, Align::Left)
        ->setColor(Colors::kInk);
    m_score = addLabel("contribution_num", "", 20, Align::Right);
    return true;
}

void MonsterCrusadeItem::setData(const Entry& entry) {
    // Places 1 to 3 become a medal and the number is shown from 4 on, so place 4 reads "4".
    showRank("Rank", entry.place, std::to_string(entry.place));
    // The account is dereferenced here, so an Entry needs a user before it reaches the row.
    showPlayer(*entry.rank.user);
    m_score->setString(std::to_string(entry.rank.score));
}
