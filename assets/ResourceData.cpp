#include "assets/ResourceData.h"

// Entries register from the start-up of any file, so nothing here may wait for its own turn: the map is a
// plain pointer, which is null before any code runs.
ResourceData::TypeMap* ResourceData::s_resource_type_map = nullptr;

ResourceData::ResourceData(const char* path, const char* type)
    : ResourceData(path, type, ExtractNameFromPath(path).c_str()) {}

ResourceData::ResourceData(const char* path, const char* type, const char* name)
    : relativePath(path), type(type), name(name), loadPath(path) {
    resources().push_back(this);
    if (!s_resource_type_map) s_resource_type_map = new TypeMap;
    // The key is this entry's own text, also when it takes another's place.
    NameMap& names = (*s_resource_type_map)[type];
    names.erase(this->name.c_str());
    names.emplace(this->name.c_str(), this);
}

std::vector<ResourceData*>& ResourceData::resources() {
    static std::vector<ResourceData*> all;
    return all;
}

ResourceData* ResourceData::GetResourceDataByNameAndType(const char* name, const char* type) {
    if (!name || !s_resource_type_map) return nullptr;
    ResourceData* result = nullptr;
    for (const auto& [key, names] : *s_resource_type_map) {
        if (type && std::strcmp(key, type) != 0) continue;
        const auto found = names.find(name);
        if (found != names.end()) result = found->second;
    }
    return result;
}

ResourceData* ResourceData::GetResourceDataByRelativePath(std::string_view path) {
    for (ResourceData* entry : resources()) {
        if (entry->relativePath == path) return entry;
    }
    return nullptr;
}

void ResourceData::GetResourceDataByType(std::vector<ResourceData*>& found, ResourceType type) {
    const char* text = type == kSound ? "sound" : type == kSpine ? "spine" : type == kXml ? "xml" : "image";
    for (ResourceData* entry : resources()) {
        if (std::strcmp(entry->type, text) == 0) found.push_back(entry);
    }
}

unsigned ResourceData::resourceNumOfType(const char* type) {
    if (!type || !s_resource_type_map) return 0;
    const auto found = s_resource_type_map->find(type);
    return found == s_resource_type_map->end() ? 0 : static_cast<unsigned>(found->second.size());
}

std::string ResourceData::ExtractNameFromPath(std::string_view path) {
    const std::string file = ExtractNameSuffixFromPath(path);
    return file.substr(0, file.rfind('.'));
}

std::string ResourceData::ExtractNameSuffixFromPath(std::string_view path) {
    return std::string(path.substr(path.rfind('/') + 1));  // without a '/' this is the whole path
}
