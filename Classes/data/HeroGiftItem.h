#pragma once

#include "Classes/configs/Reward.h"
#include "Classes/data/BattleItem.h"

/// A gift pack in the bag.
class HeroGiftItem : public BattleItem {
public:
    void fromJson(const Json::Value& json) override;

    [[nodiscard]] const std::vector<Reward>& getContents() const { return m_contents; }
    /// The pack's own id in the store.
    [[nodiscard]] const std::string& getGiftID() const { return m_giftId; }
    [[nodiscard]] const std::string& getName() const { return m_name; }

private:
    std::vector<Reward> m_contents;
    std::string m_giftId;
    std::string m_name;
};
