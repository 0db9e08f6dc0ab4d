/*
 * Fills a plain item from its row in the bag and finds its texts by `getItemStrId`.
 */
#include "Classes/data/BattleItem.h"

#include "Classes/ui/UIHelper.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"

void BattleItem::fromJson(const Json::Value& json) {
    // Element 1 is not read, as `initiate` sets the look to the id.
    initiate(JsonUtil::asInt(JsonUtil::element(json, 0)), JsonUtil::asInt(JsonUtil::element(json, 2)));
}

void BattleItem::initiate(int id, int count) {
    m_lookId = id;
    m_id = id;
    m_count = count;
}

std::string BattleItem::getItemName() const {
    const std::vector<std::string> texts = UIHelper::getItemString(getItemStrId());
    return texts.empty() ? "" : texts[0];
}

std::string BattleItem::getItemDescription() const {
    // Id 305 asks for "array_305[1]"; the name is element 0.
    return LOC_STR(HString::format("array_%d[1]", getItemStrId()));
}
