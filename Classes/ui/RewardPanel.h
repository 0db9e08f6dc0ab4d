#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/RewardPair.h"

/// What is won or paid, as icons with counts, in rows from the top. It scrolls when they are many.
class RewardPanel : public ListOf<RewardPair, Reward> {
public:
    [[nodiscard]] static RewardPanel* create(engine::Size size, unsigned columns = 1);
    /// One that fills the parent.
    static RewardPanel* addTo(engine::Node* parent, unsigned columns = 1);
    bool init(engine::Size size, unsigned columns);

    /// Those with a count of 0 are left out.
    void setData(std::vector<Reward> rewards);
    /// The count of the last reward that is coins; 0 without one.
    [[nodiscard]] int getCoinReward() const { return m_coinReward; }

    /// "x5" for all rewards of the next `setData`. Otherwise soldiers and resources get that, and items "+5".
    void setUseProductSign(bool use) { m_useProductSign = use; }
    [[nodiscard]] bool getUseProductSign() const { return m_useProductSign; }

private:
    void fill(RewardPair& pair, const Reward& reward) override;

    int m_coinReward = 0;
    bool m_useProductSign = false;
};
