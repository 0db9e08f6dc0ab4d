#pragma once

#include "Classes/configs/Reward.h"

#include <string>
#include <vector>

/// A pack that the store sells for real money.
class GiftData {
public:
    explicit GiftData(const Json::Value& json);

    [[nodiscard]] const std::string& getID() const { return m_id; }
    [[nodiscard]] const std::string& getName() const { return m_name; }
    /// For the player to read.
    [[nodiscard]] const std::string& getPrice() const { return m_price; }
    [[nodiscard]] int getQuality() const { return m_quality; }
    [[nodiscard]] const std::vector<Reward>& getContents() const { return m_contents; }
    /// How often it can be bought, and has been.
    [[nodiscard]] int getNLimit() const { return m_limit; }
    [[nodiscard]] int getNCur() const { return m_bought; }
    void setNCur(int bought) { m_bought = bought; }

private:
    std::string m_id;
    std::string m_name;
    std::string m_price;
    int m_quality;
    std::vector<Reward> m_contents;
    int m_limit;
    int m_bought;
};

/// The packs in the store.
class GiftDatas {
public:
    /// Replaces them all.
    void fromJson(const Json::Value& json);
    [[nodiscard]] const std::vector<GiftData>& getGiftDatas() const { return m_gifts; }
    /// The player has bought some.
    void increaseNCurByID(const std::string& id, int count);

private:
    std::vector<GiftData> m_gifts;
};
