#pragma once

#include "Classes/camp/ui/pvp_ranklist/CoveringPage.h"

class UnionPromotionList;
struct stReward;

/// What a union brings, and its rules. Posts `kHideUnionAward` when it has taken itself away.
class UnionPromotionLayer : public CoveringPage {
public:
    [[nodiscard]] static UnionPromotionLayer* create() { return engine::make<UnionPromotionLayer>(); }
    bool init();

    /// The server's table; the game's own rules follow it.
    void setData(std::vector<stReward> awards);
    void return2Union();

private:
    UnionPromotionList* m_list = nullptr;
};
