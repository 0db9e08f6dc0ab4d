#pragma once

#include "Classes/data/BattleItem.h"
#include "Classes/data/JsonSerializable.h"

#include <map>
#include <memory>

struct EquipLooksConfig;

/// The player's money, and his bag as one list and by kind. An update of the bag brings new lists.
class FinanceData : public JsonSerializable {
public:
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] int getCoin() const { return m_coin; }
    [[nodiscard]] int getZeus() const { return m_zeus; }
    [[nodiscard]] int getRuby() const { return m_ruby; }
    /// Coins of the arena; they wait in the mine.
    [[nodiscard]] int getPkCoin() const { return m_pkCoin; }
    /// How often coins have been bought today.
    [[nodiscard]] int getCoinExchange() const { return m_coinExchange; }

    /// Everything, the most important first.
    [[nodiscard]] std::shared_ptr<BattleItems> getAllBags() const { return m_bag.all; }
    /// What can be used: plain props, totems and gift packs.
    [[nodiscard]] std::shared_ptr<BattleItems> getAllProps() const { return m_bag.props; }
    /// `HeroEquipItem`s
    [[nodiscard]] std::shared_ptr<BattleItems> getAllEquips() const { return m_bag.equips; }
    /// `TotemItem`s
    [[nodiscard]] std::shared_ptr<BattleItems> getAllTotems() const { return m_bag.totems; }
    /// `HeroGiftItem`s
    [[nodiscard]] std::shared_ptr<BattleItems> getAllGifts() const { return m_bag.gifts; }
    /// What equipment is forged from.
    [[nodiscard]] std::shared_ptr<BattleItems> getAllMaters() const { return m_bag.maters; }

    /// How many items with this id are in the bag.
    [[nodiscard]] int getPropCount(int id) const;
    [[nodiscard]] bool haveMaterial(int id) const;
    /// Whether the bag has all materials that the look takes.
    [[nodiscard]] bool canForge(const EquipLooksConfig& look) const;

    /// Rows of a grid for so many items: never fewer than three.
    [[nodiscard]] static int getMaxRowCount(int items, int perRow);
    /// Descending: equipment, props, totems from the lowest level on, and the rest.
    static void sort(BattleItems& list, bool ascending);

private:
    struct Bag {
        std::shared_ptr<BattleItems> all = std::make_shared<BattleItems>();
        std::shared_ptr<BattleItems> props = std::make_shared<BattleItems>();
        std::shared_ptr<BattleItems> equips = std::make_shared<BattleItems>();
        std::shared_ptr<BattleItems> totems = std::make_shared<BattleItems>();
        std::shared_ptr<BattleItems> gifts = std::make_shared<BattleItems>();
        std::shared_ptr<BattleItems> maters = std::make_shared<BattleItems>();
        std::map<int, int> counts;  ///< by item id
        DataRecord::Period period;

        /// Reads an element of the server's list into the lists of its kind.
        void add(const Json::Value& element);
    };

    int m_coin = 0;
    int m_zeus = 0;
    int m_ruby = 0;
    int m_pkCoin = 0;
    int m_coinExchange = 0;
    Bag m_bag;
};
