#pragma once

#include "Classes/data/DataRecord.h"

#include <json/forwards.h>
#include <memory>
#include <string>
#include <vector>

/// Something in the bag, or that the hero wears or can do. What is more than a plain item derives from it.
class BattleItem : public DataRecord {
public:
    virtual ~BattleItem() = default;

    /// Reads an element of the bag: [id, look id, count, details]. Plain items look like their id.
    virtual void fromJson(const Json::Value& json);
    virtual void initiate(int id, int count);

    [[nodiscard]] int getID() const { return m_id; }
    void setID(int id) { m_id = id; }
    /// Names the picture.
    [[nodiscard]] int getLookID() const { return m_lookId; }
    void setLookID(int id) { m_lookId = id; }
    [[nodiscard]] int getCount() const { return m_count; }
    void setCount(int count) { m_count = count; }
    /// -1 for what has none.
    [[nodiscard]] virtual int getLevel() const { return m_level; }
    void setLevel(int level) { m_level = level; }
    [[nodiscard]] bool isEquip() const { return m_lookId > 19999; }
    /// Whether both tell of one thing, however many there are now. Wares have no id, only a look.
    [[nodiscard]] bool isSameAs(const BattleItem& other) const {
        return m_id == other.m_id && m_lookId == other.m_lookId;
    }

    /// Names the texts.
    [[nodiscard]] virtual int getItemStrId() const { return m_id; }
    /// Empty when there is no text.
    [[nodiscard]] std::string getItemName() const;
    [[nodiscard]] std::string getItemDescription() const;

private:
    int m_lookId = 0;
    int m_count = 0;
    int m_id = 0;
    int m_level = -1;
};

/// A list as screens show it. One that a screen holds stays as it was when an update brings another.
using BattleItems = std::vector<std::shared_ptr<BattleItem>>;
