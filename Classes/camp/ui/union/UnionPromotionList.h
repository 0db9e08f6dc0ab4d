#pragma once

#include "Classes/data/stReward.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

/// A row of the unions' table: who gets what, or a rule.
class UnionAwardItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "promotion_item";

    bool init();
    /// A rule's text has the whole row.
    void setData(const stReward& award, bool isRule);

private:
    MyLabel* m_title = nullptr;
    MyLabel* m_rule = nullptr;
};

/// The awards, and after them the rules.
class UnionPromotionList : public ListOf<UnionAwardItem, stReward> {
public:
    [[nodiscard]] static UnionPromotionList* create(engine::Size size);

    /// Where the rules begin: at the first row after the top one that has no prizes, else at the end.
    [[nodiscard]] static std::size_t findRulePos(const std::vector<stReward>& rows);

private:
    void fill(UnionAwardItem& row, const stReward& award) override;
};
