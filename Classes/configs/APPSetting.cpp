/*
 * Keeps the player's settings in one JSON file of the writable folder. `loadFromFile` lays the
 * stored members over the fields' defaults, and `save` writes the fields back. `APPConfig` has to
 * be loaded first, because a first start takes its version from there.
 */
#include "Classes/configs/APPSetting.h"

#include "Classes/configs/APPConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonBuilder.h"

namespace {

std::string settingsPath() {
    return FileUtil::getWritablePath() + "configs/app_setting.conf";
}

}  // namespace

APPSetting APPSetting::_instance;

void APPSetting::loadFromFile() {
    Json::Value document;
    if (FileUtil::isFileExist(settingsPath()) && fromJsonFile(settingsPath(), document))
        fromJson(document, nullptr);
    // Still empty when no file was read, as `fromJson` puts "1.0.0" for a missing version.
    if (version.empty()) {
        version = APPConfig::_instance.getVersion();
        save();
    }
}

void APPSetting::save() const {
    // The folder comes first: a file cannot be created below a folder that does not exist.
    FileUtil::creatDirectory("configs/");
    toJsonFile(settingsPath(), toJson());
}

void APPSetting::fromJson(const Json::Value& value, Json::Value* /*mirror*/) {
    // The present value is passed as the default, so a member that the file lacks changes nothing.
    bgmusic_on = JsonUtil::GetWithDefault(value, "bgmusic_on", bgmusic_on);
    bgsound_on = JsonUtil::GetWithDefault(value, "bgsound_on", bgsound_on);
    bresourcebar_on = JsonUtil::GetWithDefault(value, "bresourcebar_on", bresourcebar_on);
    beyesopen = JsonUtil::GetWithDefault(value, "beyesopen", beyesopen);
    bspellHosting = JsonUtil::GetWithDefault(value, "bspellHosting", bspellHosting);
    const int speed = JsonUtil::GetWithDefault(value, "bboostx", bboostx);
    // Any other speed is dropped: with 3 in the file, the default 1 stays.
    if (speed >= 0 && speed <= 2) bboostx = speed;
    // Settings without a version are older than the first version that wrote one.
    version = JsonUtil::GetWithDefault<std::string>(value, "version", "1.0.0");
    rate_go = JsonUtil::GetWithDefault(value, "rate_go", rate_go);
    rate_count = JsonUtil::GetWithDefault(value, "rate_count", rate_count);
}

// The keys must match those in `fromJson`, or a setting is lost at the next start.
Json::Value APPSetting::toJson() const {
    return JsonBuilder()
        .set("bgmusic_on", bgmusic_on)
        .set("bgsound_on", bgsound_on)
        .set("bresourcebar_on", bresourcebar_on)
        .set("beyesopen", beyesopen)
        .set("bspellHosting", bspellHosting)
        .set("bboostx", bboostx)
        .set("version", version)
        .set("rate_go", rate_go)
        .set("rate_count", rate_count)
        .build();
}
