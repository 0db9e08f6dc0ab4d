/*
 * Reads the player's money and bag, and answers questions about what the bag holds. Each bag
 * element becomes one item object that the list of everything and the lists of its kind share,
 * while a map sums the amounts by id. The kind follows from the id: fixed ranges here and the
 * checks of ClassType decide it, both for filing and for sorting.
 */
#include "Classes/data/FinanceData.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroGiftItem.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/TotemItem.h"

#include <algorithm>

namespace {

bool isEquipment(int id) {
    return id >= 20000 && id <= 33999;
}

bool isMaterial(int id) {
    return id >= 11000 && id <= 11999;
}

bool isGift(int id) {
    return id >= 19000 && id <= 19999;
}

// Totems fall with their level: level 1 gets 5 and level 3 gets 3, both below other props at 8 and
// equipment at 10.
int calPriority(const BattleItem& item) {
    if (isEquipment(item.getID())) return 10;
    if (!ClassType::isProp(item.getID())) return 0;
    if (!ClassType::isTotem(item.getID())) return 8;
    return 6 - item.getLevel();
}

}  // namespace

void FinanceData::fromJson(const Json::Value& json, Json::Value* mirror) {
    // The present value is the fallback, so an update that names only some of the amounts leaves
    // the others as they are.
    m_coin = JsonUtil::GetWithDefault(json, "coin", m_coin);
    m_zeus = JsonUtil::GetWithDefault(json, "zeus", m_zeus);
    m_ruby = JsonUtil::GetWithDefault(json, "ruby", m_ruby);
    m_pkCoin = JsonUtil::GetWithDefault(json, "pkcoin", m_pkCoin);
    m_coinExchange = countOf(json, "coin_ex", m_coinExchange);
    if (const Json::Value* list = JsonUtil::find(json, "bag")) {
        // Whoever still holds one of the old lists keeps it unchanged, as the elements go into new
        // ones.
        m_bag = Bag();
        for (const Json::Value& element : *list)
            m_bag.add(element);
        // Only this list is sorted; those by kind keep the server's order.
        sort(*m_bag.all, false);
    }
    copyToMirror(json, mirror, "finance");
}

void FinanceData::Bag::add(const Json::Value& element) {
    const int id = JsonUtil::asInt(JsonUtil::element(element, 0));
    std::shared_ptr<BattleItem> item;
    if (isEquipment(id)) {
        item = equips->emplace_back(std::make_shared<HeroEquipItem>());
    } else if (!ClassType::isProp(id)) {
        // Neither equipment nor a prop: the element enters no list and no count.
        return;
    } else if (isMaterial(id)) {
        item = maters->emplace_back(std::make_shared<BattleItem>());
    } else if (ClassType::isTotem(id)) {
        item = totems->emplace_back(std::make_shared<TotemItem>());
    } else if (isGift(id)) {
        item = gifts->emplace_back(std::make_shared<HeroGiftItem>());
    } else {
        item = std::make_shared<BattleItem>();
    }
    item->fromJson(element);
    item->belongTo(period);
    all->push_back(item);
    if (!isEquipment(id) && !isMaterial(id)) props->push_back(item);
    int& count = counts[id];
    // Several elements may share an id, and stacks of 30 and 20 make 50. The sum is taken in 64
    // bits so that it cannot overflow before toInt.
    count = toInt(std::int64_t{count} + item->getCount());
}

int FinanceData::getPropCount(int id) const {
    const auto found = m_bag.counts.find(id);
    return found == m_bag.counts.end() ? 0 : found->second;
}

bool FinanceData::haveMaterial(int id) const {
    return isMaterial(id) && m_bag.counts.contains(id);
}

bool FinanceData::canForge(const EquipLooksConfig& look) const {
    // A look without materials passes, since all_of is true for an empty range.
    return std::all_of(look.materials.begin(), look.materials.end(), [this](const auto& material) {
        return haveMaterial(material.first) && getPropCount(material.first) >= material.second;
    });
}

int FinanceData::getMaxRowCount(int items, int perRow) {
    constexpr int kFewest = 3;
    // Rounds up: 13 items at 4 per row give 16 / 4 = 4 rows. 5 items would give 2, which is raised
    // to 3. The check of perRow prevents a division by zero.
    return perRow > 0 ? std::max((items + perRow - 1) / perRow, kFewest) : kFewest;
}

void FinanceData::sort(BattleItems& list, bool ascending) {
    std::stable_sort(list.begin(), list.end(), [ascending](const auto& left, const auto& right) {
        const int leftPriority = calPriority(*left);
        const int rightPriority = calPriority(*right);
        // Priorities differ here, so one comparison serves both directions. With equal ones the
        // higher look id goes first, ascending or not.
        if (leftPriority != rightPriority) return (leftPriority < rightPriority) == ascending;
        return left->getLookID() > right->getLookID();
    });
}
