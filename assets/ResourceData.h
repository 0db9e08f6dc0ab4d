#pragma once

#include <cstring>
#include <map>
#include <string>
#include <string_view>
#include <vector>

/// One packaged file, or one picture inside an atlas.
///
/// An entry registers itself when it is made and stays where it is until the program ends. Name the entries
/// of the package directly, through "assets/catalogue.h" (`image_ui_lock`, `spine_war_unit_wall`), or find
/// them here by name. A look-up that finds nothing gives null.
class ResourceData {
public:
    /// What `GetResourceDataByType` collects; every other number means images.
    enum ResourceType { kImage = 0, kSound = 1, kSpine = 3, kXml = 4 };

    struct cmp_str {
        bool operator()(const char* a, const char* b) const { return std::strcmp(a, b) < 0; }
    };
    using NameMap = std::map<const char*, ResourceData*, cmp_str>;
    using TypeMap = std::map<const char*, NameMap, cmp_str>;

    /// The type must be a text that lives as long as the program. Without a name the path gives it.
    ResourceData(const char* path, const char* type);
    ResourceData(const char* path, const char* type, const char* name);
    ResourceData(const ResourceData&) = delete;
    ResourceData& operator=(const ResourceData&) = delete;
    virtual ~ResourceData() = default;

    /// Every entry, in the order in which they were made.
    static std::vector<ResourceData*>& resources();

    /// Without a type all types are searched, and the last in the alphabet that has the name wins: pass the
    /// type for names that a picture shares with its atlas description, a sound or a skeleton.
    static ResourceData* GetResourceDataByNameAndType(const char* name, const char* type = nullptr);
    static ResourceData* GetResourceDataByRelativePath(std::string_view path);
    /// Appends to `found`.
    static void GetResourceDataByType(std::vector<ResourceData*>& found, ResourceType type);
    static unsigned resourceNumOfType(const char* type);

    /// "spine/war_unit_wall.spine" gives "war_unit_wall".
    static std::string ExtractNameFromPath(std::string_view path);
    /// "configs/spell.conf" gives "spell.conf".
    static std::string ExtractNameSuffixFromPath(std::string_view path);

    std::string relativePath;  ///< inside the package; empty for a picture inside an atlas
    const char*
        type;  ///< "image", "plist", "spine", "sound", "conf", "tmx", "fnt", "xml", "dat", "json", "txt"
    std::string name;      ///< unique within the type
    std::string loadPath;  ///< what to read: the relative path, or a newer copy that was downloaded

    /// Type, then name. The first entry makes it; it lives as long as the program.
    static TypeMap* s_resource_type_map;
};
