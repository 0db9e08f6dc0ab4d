/*
 * Fills one row of the arena ranking from a PvPRankItem. init() places the pictures and the empty
 * number views, and setData() overwrites rank, avatar, name, medals and wins each time, so that a
 * row used again for another player keeps nothing of the last one.
 */
#include "Classes/camp/ui/pvp_ranklist/PvPRankBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/controls/MyNumber.h"

bool PvPRankBoard::init() {
    PlayerBoard::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board);
    setBackground("name_back", image_ui_forge_showbaord);
    addPicture("medal_icon", image_ui_item_102);
    m_medals = addNumber("medal_label", 28, Align::Left);
    addPicture("wins_icon", image_pvp_wins);
    m_wins = addNumber("wins_label", 28, Align::Left);
    return true;
}

void PvPRankBoard::setData(const PvPRankItem& item) {
    // Rank 2 shows the picture rank_top2 and ignores the text, while rank 5 shows "top-5".
    showRank("rank_label", item.getRank(), "top-" + std::to_string(item.getRank()));
    // The item is not a UserAccount, so showPlayer() cannot be used. Avatar and name are set
    // directly, with the item's hero type converted to the class type that the avatar takes.
    m_avatar->setPlayer(ClassType::getHeroClassType(item.getHerotype()), item.getIconIndex(), item.getIsVip(),
                        item.getLevel());
    m_name->setString(item.getName());
    m_medals->setNumber(item.getMedalCount());
    m_wins->setNumber(item.getWinCount());
}
