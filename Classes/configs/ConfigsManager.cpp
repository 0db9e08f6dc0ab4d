/*
 * Owns the loader that fills the game's tables, and itself keeps two maps: the skins by class and
 * the classes by unit kind. The second is built once by the constructor; the skins arrive through
 * `loadClassSkins`, which the loader calls back on the shared instance while `loadConfig` is still
 * running. Until a loader exists, updates are refused and the versions are empty.
 */
#include "Classes/configs/ConfigsManager.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/SPara.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Log.h"
#include "skeleton/SkinData.h"

ConfigsManager::ConfigsManager() {
    // Classes without a kind, such as coin or mater_iron, all gather under the null key. Nothing
    // adds to this map later, so the static classes have to exist before the manager is created.
    for (ClassType* type : *ClassType::s_enums)
        m_classes[type->toUnitType()].push_back(type);
}

// Defined here because deleting a `SkinData` needs the complete type, which the header only
// declares.
ConfigsManager::~ConfigsManager() = default;

void ConfigsManager::loadConfig() {
    // `m_loader` is assigned after all tables are filled, so a table that asks for the versions
    // during the first load gets the empty map.
    m_loader = std::make_unique<ConfigsLoader>();
}

void ConfigsManager::loadPackagedConfig() {
    m_loader = std::make_unique<ConfigsLoader>(ConfigsLoader::From::PackageOnly);
}

bool ConfigsManager::updateConfig(const std::string& path, const std::string& content) {
    return m_loader && m_loader->loadConfig(path, content);
}

const std::map<std::string, int>& ConfigsManager::getVersions() const {
    // Static, because the function returns a reference, which a local map would not outlive.
    static const std::map<std::string, int> kNone;
    return m_loader ? m_loader->versions : kNone;
}

const SkinData* ConfigsManager::getSkinDataByClass(ClassType* type) const {
    const auto found = m_skins.find(type);
    return found == m_skins.end() ? nullptr : found->second.get();
}

void ConfigsManager::loadClassSkins(const Json::Value& rows) {
    // Destroys the old skins, so pointers from `getSkinDataByClass` must not be kept across a
    // reload.
    m_skins.clear();
    for (const Json::Value& row : rows) {
        const int id = JsonUtil::GetWithDefault(row, SPara::kType, -1);
        if (ClassType* type = ClassType::Get(id)) {
            // `emplace` leaves an existing entry alone: of two rows with the same "t", the second
            // has no effect.
            m_skins.emplace(type, SkinData::createFromJson(JsonUtil::member(row, SPara::kValue), true));
        } else {
            engine::Log::line("configs/class_equip.conf: \"t\" %d is no class", id);
        }
    }
}

const std::vector<ClassType*>& ConfigsManager::getClassArray(GlobalType* type) const {
    static const std::vector<ClassType*> kNone;
    // `find` adds no entry for an unknown kind. Null is a known key here and yields the classes
    // that have no kind.
    const auto found = m_classes.find(type);
    return found == m_classes.end() ? kNone : found->second;
}

const std::vector<GlobalType*>& ConfigsManager::getUnitArrayByHeroType() {
    static const std::vector<GlobalType*> kOrder{&GlobalType::hero_undead,
                                                 &GlobalType::hero_orc,
                                                 &GlobalType::hero_elf,
                                                 &GlobalType::hero_soulblade,
                                                 &GlobalType::hero_orcthunder,
                                                 &GlobalType::hero_magister,
                                                 &GlobalType::pikeman,
                                                 &GlobalType::hackbuteer,
                                                 &GlobalType::orge,
                                                 &GlobalType::mage,
                                                 &GlobalType::goblin,
                                                 &GlobalType::knight,
                                                 &GlobalType::copter,
                                                 &GlobalType::ents,
                                                 &GlobalType::viking,
                                                 &GlobalType::lycan,
                                                 &GlobalType::medusa,
                                                 &GlobalType::skullshoot,
                                                 &GlobalType::robber,
                                                 &GlobalType::oric,
                                                 &GlobalType::zombie,
                                                 &GlobalType::witch};
    return kOrder;
}
