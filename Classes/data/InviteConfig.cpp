/*
 * Holds the platforms for inviting friends; each answer from the server replaces the whole list.
 */
#include "Classes/data/InviteConfig.h"

#include "Classes/configs/SharedPlatType.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonUtil.h"

// The image name has to be known first, since the text key is built from it. An unknown platform
// leaves it empty.
InviteItem::InviteItem(int platType) : m_platType(platType) {
    if (const SharedPlatType* platform = SharedPlatType::Get(platType)) m_imageName = platform->name;
    m_name = LOC_STR(HString::format("str_share_%s", m_imageName));
}

InviteConfig& InviteConfig::getInstance() {
    static InviteConfig shared;
    return shared;
}

void InviteConfig::fromJson(const Json::Value& json) {
    if (!json.isArray()) return;
    m_items.clear();
    for (const Json::Value& item : json)
        m_items.emplace_back(JsonUtil::GetWithDefault<std::string>(item, "name", ""));
}
