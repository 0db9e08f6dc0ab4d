#pragma once

#include "Classes/ui/slots/ItemDetailBoard.h"

class UnitlabSkillItemUIEx;

/// Tells of a skill in the laboratory, and offers its next level: the first for coins, later ones for coins
/// and books. A tap on the book shows where to get more.
class UnitlabSkillUIBoard : public ItemDetailBoard {
public:
    bool init();

private:
    void showButtons(MyItemUIEx& action) override;
    void showCost(const UnitlabSkillItemUIEx& skill);
    void showBooks(int bookId, int needed);

    RectTextButton* m_upgrade = nullptr;
    MyLabel* m_status = nullptr;
    MyLabel* m_openingCoins = nullptr;
    MyLabel* m_coins = nullptr;
    MyLabel* m_books = nullptr;
};
