/*
 * Unpacks the configuration files and hands their JSON to the classes that keep the tables. One
 * constant list ties each path to the list it must contain and to a function that fills the table.
 * At start-up the constructor walks through that list, trying the stored copy first and the
 * packaged file second; later `loadConfig` replaces a single table from new bytes. Both go through
 * `parse`, which turns unusable content into a null document, and `fillTable`. They part on
 * failure: the constructor fills the table even with null, while `loadConfig` leaves it as it was.
 */
#include "Classes/configs/ConfigsLoader.h"

#include "Classes/configs/AchieveConfig.h"
#include "Classes/configs/AllianceConfig.h"
#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/BldFixConfig.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/ChannelConfig.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/DailyTaskConfig.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/EngMaxConfig.h"
#include "Classes/configs/FreshPriceScale.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MapConfigs.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/MineConfig.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/RecrLvConfig.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/configs/WallConfig.h"
#include "Classes/utils/FileUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ClassActionManager.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

#include <algorithm>

namespace {

/// What a table is handed of its file.
enum Reads { Rows, Document };

// Consists of pointers to literals and functions only, so the whole list can be constexpr and
// nothing in it has to be freed.
struct Table {
    // Serves several ends: the place below the package and below the writable folder, the key in
    // `versions`, and the name in the log.
    const char* path;
    /// The list without which the file is broken; empty when there is no such list.
    const char* key;
    // `Rows` hands over just the list under `key`. `Document` is for tables that need more than
    // that, such as daily_task.conf with its "task_l" and "rew_l".
    Reads reads;
    /// Replaces the rows of the table; it is handed null for a file that cannot be read.
    void (*fill)(const Json::Value& rows);
};

// This and the next three templates differ only in how the object is reached. Each instance has
// the same signature, so it fits the `fill` pointer of a row; classes that fit none of them get a
// lambda without captures, which converts to the same pointer.
template <class Config>
void fill(const Json::Value& rows) {
    Config::sharedConfigs()->fromJson(rows);
}

/// One of several tables of a class.
template <class Config, auto read>
void fillPart(const Json::Value& rows) {
    (Config::sharedConfigs()->*read)(rows);
}

// For classes whose one object is a public static member instead of a function's result.
template <class Config>
void fillInstance(const Json::Value& rows) {
    Config::_instance.fromJson(rows);
}

// Creates the object if nobody has used it yet. For `ConfigsManager` this runs while its own
// `loadConfig` is still constructing the loader.
template <class Config, auto read>
void fillSingleton(const Json::Value& rows) {
    (Singleton<Config>::sharedInstance().*read)(rows);
}

// A named array, because the constructor and `loadConfig` recognise this table by comparing
// pointers. The row in the list has to use this name; the same text written out again need not
// have the same address.
constexpr char kClassSkins[] = "configs/class_equip.conf";

/// All tables, in the order of loading.
constexpr Table kTables[] = {
    {"configs/warconfig.conf", "wrd_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadWarConfig>},
    {"configs/rb.conf", "rb_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadRedblueConfig>},
    {"configs/spell.conf", "spell_l", Document,
     [](const Json::Value& document) {
         // Both lists go in with one call. `parse` has checked only "spell_l", the key of the row,
         // so the first argument may be null.
         BattleConfigs::sharedConfigs()->loadSpellConfig(JsonUtil::member(document, "spell_g_l"),
                                                         JsonUtil::member(document, "spell_l"));
     }},
    {"configs/class_action.conf", "classac_l", Rows,
     [](const Json::Value& rows) { ClassActionManager::sharedManager()->load(rows); }},
    {"configs/general.conf", "aa_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadAttackDefenceConfig>},
    {"configs/weapon.conf", "weapon_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadWeaponConfigs>},
    {"configs/camp.conf", "camplv_l", Rows, fillPart<ItemConfigs, &ItemConfigs::loadLevelConfigs>},
    {"configs/task.conf", "task_l", Rows,
     [](const Json::Value& rows) { TaskConfigs::Instance()->loadTasks(rows); }},
    {"configs/global.conf", SPara::kParamsConfig, Rows, ParamsConfig::initiate},
    {"configs/map_level.conf", "s_l", Rows, fillSingleton<MapConfigs, &MapConfigs::initFromJson>},
    {"configs/shop.conf", "props_l", Rows, fillPart<ItemConfigs, &ItemConfigs::loadPropConfigs>},
    {"configs/equip.conf", "equips_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadEquipSkinConfig>},
    {"configs/hero_face.conf", "face_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadHeroFaceConfig>},
    {kClassSkins, "classEquip_l", Rows, fillSingleton<ConfigsManager, &ConfigsManager::loadClassSkins>},
    {"configs/shop_equip.conf", "l", Rows, fillInstance<ShopEquipConfig>},
    {"configs/shop_mater.conf", "l", Rows, fillInstance<ShopMaterConfig>},
    {"configs/totem.conf", "totem_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadTotemConfig>},
    {"configs/tut_formation.conf", "groups", Rows,
     fillPart<BattleConfigs, &BattleConfigs::loadTutorialFormationConfig>},
    {"configs/ut_formation.conf", "groups", Rows,
     fillPart<BattleConfigs, &BattleConfigs::loadUnitTaskFormationConfig>},
    {"configs/channel.conf", "channel_list", Rows, fillInstance<ChannelConfig>},
    {"configs/expand_ep.conf", "", Document, fill<BuyExtendedConfig>},
    {"configs/achieve.conf", "task_l", Rows, fill<AchieveConfig>},
    {"configs/store.conf", "store_l", Rows, fill<StoreConfig>},
    {"configs/popu.conf", "depot_l", Rows, fill<DepotConfig>},
    {"configs/arms.conf", "barrack_l", Rows, fill<BarrackConfig>},
    {"configs/lab2.conf", "lab_l", Rows, fill<UnitLabConfig>},
    {"configs/daily_task.conf", "task_l", Document, fill<DailyTaskConfig>},
    {"configs/wall.conf", "wall_l", Rows, fill<WallConfig>},
    {"configs/mine.conf", "mine_l", Rows, fill<MineConfig>},
    {"configs/alli_level.conf", "level_l", Rows, fill<AllianceConfig>},
    {"configs/setbonus.conf", "sb_l", Rows, fillPart<BattleConfigs, &BattleConfigs::loadSetBonusConfig>},
    {"configs/bld_fix.conf", "l", Rows, fill<BldFixConfig>},
    {"configs/mater_rar.conf", "mater_l", Rows, fill<MaterConfig>},
    {"configs/wonder_land.conf", "l", Document, fillInstance<MysteryLandConfig>},
    {"configs/eng_max.conf", "eng_l", Rows, fill<EngMaxConfig>},
    {"configs/arm_tech.conf", "l", Rows, fill<ArmTechConfig>},
    {"configs/recr_lv.conf", "l", Rows, fill<RecrLvConfig>},
};

/// The document of a file's content; null, with a line in the log, when the table could not read it.
Json::Value parse(const Table& table, const std::string& content) {
    // The size is passed along because compressed bytes may contain zeros, at which a C string
    // would end.
    Json::Value document = JsonUtil::GetJsonFromString(engine::inflate(content.data(), content.size()));
    if (!document.isObject()) {
        engine::Log::line("%s: %s", table.path, content.empty() ? "missing" : "no compressed document");
        return {};
    }
    // An empty key skips this test, as for expand_ep.conf, where being an object is enough. Where
    // there is a key, an empty list passes: a table without rows is valid, a missing list is not.
    if (*table.key != '\0' && !JsonUtil::member(document, table.key).isArray()) {
        engine::Log::line("%s: \"%s\" is no list", table.path, table.key);
        return {};
    }
    return document;
}

/// The file as the login last stored it; the first start puts a copy of the packaged one there.
std::string readStored(const std::string& path) {
    const std::string stored = FileUtil::getWritablePath() + path;
    // Copies only when there is no file yet, so a newer one that the login has stored survives the
    // next start.
    if (!FileUtil::isFileExist(stored)) FileUtil::copyFileFromPackage(path, path);
    return engine::Files::readText(stored);
}

/// The class skins are updated with the resources, so their newest copy may be a downloaded one.
std::string readResource(const std::string& path) {
    // Receives the number of bytes; without it the binary data would have no known end.
    unsigned long size = 0;
    const auto data = FileUtil::getFileData(path, "rb", &size);
    // No data becomes an empty string, which `parse` logs as "missing".
    return data ? std::string(reinterpret_cast<const char*>(data.get()), size) : std::string();
}

void fillTable(const Table& table, const Json::Value& document) {
    // A null document is passed on as well, so that the table drops its old rows.
    table.fill(table.reads == Document ? document : JsonUtil::member(document, table.key));
}

}  // namespace

ConfigsLoader::ConfigsLoader(From from) {
    for (const Table& table : kTables) {
        Json::Value document;
        // With `PackageOnly` the document simply stays null. Skipping `readStored` also matters
        // because that function may write a copy into the writable folder.
        if (from == From::StoredCopies)
            document =
                parse(table, table.path == kClassSkins ? readResource(table.path) : readStored(table.path));
        // Reached with null either because stored copies were not wanted or because the stored one
        // was missing or broken. In the second case a file that is bad in both places leaves two
        // lines in the log.
        if (document.isNull()) document = parse(table, engine::Files::readText(table.path));
        fillTable(table, document);
        // Entered for unreadable files too, with version 0, so each table but the class skins has
        // an entry after loading.
        if (table.path != kClassSkins)
            versions[table.path] = JsonUtil::GetWithDefault(document, SPara::kValue, 0);
    }
}

bool ConfigsLoader::loadConfig(const std::string& path, const std::string& content) {
    // Compares text, unlike the test for the class skins, since `path` comes from the caller. It
    // has to be written as in the list, "configs/" included.
    const auto* table = std::find_if(std::begin(kTables), std::end(kTables),
                                     [&path](const Table& one) { return path == one.path; });
    if (table == std::end(kTables)) {
        engine::Log::line("%s: no configuration file", path.c_str());
        return false;
    }
    const Json::Value document = parse(*table, content);
    // Leaves before anything is touched, so table and version still belong together. There is no
    // fallback to the package here, as that could replace newer rows by older ones.
    if (document.isNull()) return false;
    fillTable(*table, document);
    // Comes after the filling, so the version names the content now in the table.
    if (table->path != kClassSkins) versions[path] = JsonUtil::GetWithDefault(document, SPara::kValue, 0);
    return true;
}
