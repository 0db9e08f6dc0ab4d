/*
 * Turns awards into a JSON array in their order, with descriptions translated; no awards give an
 * empty array.
 */
#include "server/rules/Awards.h"

#include "server/rules/Texts.h"

Json::Value describeAwards(const std::string& language, const std::vector<Award>& awards) {
    Json::Value rows(Json::arrayValue);
    for (const Award& award : awards)
        rows.append(jsonObject({{"desc", translate(language, award.description)}, {"rew", award.rewards}}));
    return rows;
}
