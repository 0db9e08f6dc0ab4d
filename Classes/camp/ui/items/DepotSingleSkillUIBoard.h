#pragma once

#include "Classes/camp/ui/items/CoveringBoard.h"

/// The board of a skill that is in no slot. The hero's own are learnt here, the public ones sold.
class DepotSingleSkillUIBoard : public CoveringBoard {
public:
    bool init(engine::Node* outline);

private:
    void showButtons(MyItemUIEx& action) override;
    void offerToLearn(const MyItemUIEx& action);
    void sell();

    RectTextButton* m_load = nullptr;
    MyLabel* m_noRoom = nullptr;
    RectTextButton* m_sell = nullptr;
    RectTextButton* m_learn = nullptr;
    engine::Sprite* m_coin = nullptr;
    MyLabel* m_cost = nullptr;
};
