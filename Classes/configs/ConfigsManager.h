#pragma once

#include "Classes/configs/BetterEnum.h"
#include "Classes/configs/ConfigsLoader.h"
#include "Classes/utils/Singleton.h"

#include <memory>

class ClassType;
class GlobalType;
struct SkinData;

namespace Json {
class Value;
}

/// Keeps the game's tables up to date; the one instance is `Singleton<ConfigsManager>::sharedInstance()`.
/// Main thread only.
class ConfigsManager {
public:
    ConfigsManager();
    ~ConfigsManager();

    /// Fills every table. Once at start-up, after the application file and the settings.
    void loadConfig();
    /// The same from the package alone, writing nothing: for the server's program.
    void loadPackagedConfig();

    /// Takes over a newer file ("configs/store.conf" and its bytes) while the game runs. False when it was
    /// refused: then the old table and version stay, and so must the old file. Store it only after a true.
    bool updateConfig(const std::string& path, const std::string& content);

    /// The version of each file, by its path, for the server to compare.
    [[nodiscard]] const std::map<std::string, int>& getVersions() const;

    /// What the skeleton of a class puts on, until the file is replaced; null when the class has no skin.
    [[nodiscard]] const SkinData* getSkinDataByClass(ClassType* type) const;
    /// Replaces the skins by the rows {"t": class, "v": skin}, the first of a class.
    void loadClassSkins(const Json::Value& rows);

    /// The classes of a unit kind.
    [[nodiscard]] const std::vector<ClassType*>& getClassArray(GlobalType* type) const;

    /// The heroes and units in the order in which players deploy them; the same for every hero.
    [[nodiscard]] static const std::vector<GlobalType*>& getUnitArrayByHeroType();

private:
    std::unique_ptr<ConfigsLoader> m_loader;
    EnumMap<ClassType, std::unique_ptr<SkinData>> m_skins;
    EnumMap<GlobalType, std::vector<ClassType*>> m_classes;
};
