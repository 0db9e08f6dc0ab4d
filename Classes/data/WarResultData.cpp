/*
 * Takes a fight's result from the server's reply and writes the part that a recording keeps.
 * Losses come from the reply or, through `setLossData`, from flat pairs, and either source
 * replaces what was there.
 */
#include "Classes/data/WarResultData.h"

#include "Classes/data/ServerNumbers.h"
#include "Classes/utils/JsonBuilder.h"

void WarResultData::fromJson(const Json::Value& json, Json::Value* /*mirror*/) {
    loss = countsOf<ClassType_CountData>(JsonUtil::member(json, "loss"));
    rewards = Reward::TryGetRegularRewards(json);
    rate = JsonUtil::GetWithDefault(json, "rate", 0);
    star = JsonUtil::GetWithDefault(json, "star", 0);
    hurt = JsonUtil::GetWithDefault(json, "hurt", 0);
    overCoin = JsonUtil::GetWithDefault(json, "overcoin", 0);
    tip = JsonUtil::GetWithDefault<std::string>(json, "tip", "");
    openNext = JsonUtil::GetWithDefault(json, "open_next", false);
    replay = JsonUtil::member(json, "replay");
    // Without "rew2" the earlier `rewards2` stay, whereas the numbers and the tip above fall back
    // to their defaults.
    if (JsonUtil::find(json, "rew2")) rewards2 = Reward::TryGetRegularRewards(json, "rew2");
    hasResult = true;
}

// `win` is not read by `fromJson`, so it must be set before this call.
Json::Value WarResultData::ToJson() const {
    return JsonBuilder()
        .set("win", win)
        .setObject("loss", ClassType_CountData::getJsonArrayFromArray(loss))
        .set("rate", rate)
        .set("star", star)
        .setObject("replay", replay)
        .set("hurt", hurt)
        .set("tip", tip)
        .build();
}

void WarResultData::setLossData(const std::vector<int>& pairs) {
    loss = ClassType_CountData::getVectorFromIntArray<ClassType_CountData>(pairs);
}
