#include "Classes/utils/loadres/ResourceLoader.h"

#include "assets/catalogue.h"
#include "Classes/utils/loadres/PListResourceUnit.h"
#include "Classes/utils/loadres/SoundResourceUnit.h"
#include "Classes/utils/loadres/SpineResourceUnit.h"
#include "Classes/utils/loadres/TmxResourceUnit.h"
#include "engine/audio/AudioPlayer.h"
#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"

namespace {

struct Row {
    const char* group;
    const ResourceData* entry;
};

/// In order of loading.
constexpr Row kRows[] = {
    {"login", &plist_ui_login1},
    {"login", &plist_ui_login2},
    {"login", &image_login_bg},

    {"story", &plist_story_before_war},
    {"story", &plist_map_elements},

    {"common", &plist_ui_atlas0},
    {"common", &plist_ui_atlas1},
    {"common", &plist_ui_atlas3},
    {"common", &plist_ui_atlas4},
    {"common", &plist_ui_atlas5},
    {"common", &plist_ui_atlas6},
    {"common", &plist_ui_atlas7},
    {"common", &plist_war_unit},
    {"common", &plist_war_hero_soulblade},
    {"common", &plist_war_hero_magister},
    {"common", &plist_war_hero_orcthunder},
    {"common", &plist_war_unit_creeps},
    {"common", &plist_ui_atlas2_noratation},

    {"map", &plist_map_elements},
    {"map", &image_eye_shot},
    {"map", &plist_war_effect},
    {"map", &plist_face_guide},

    {"camp", &plist_camp_back1},
    {"camp", &plist_camp_back2},
    {"camp", &plist_ui_camp},
    {"camp", &plist_ui_camp2},

    {"war", &image_war_grid_cover},
    {"war", &image_war_grid_1},
    {"war", &image_war_grid_2},
    {"war", &plist_war_effect},
    {"war", &plist_war_effect2},
    {"war", &plist_war_effect_sprite},
    {"war", &plist_ui_war},
    {"war", &plist_face_guide},

    {"hero_choose", &plist_ui_hero_choose},
    {"hero_choose", &image_login_bg},

    {"set_layout", &plist_ui_war},

    {"worldmap", &plist_worldmap},

    {"mystery", &image_mystery_map1},
    {"mystery", &image_mystery_map2},
    {"mystery", &image_mystery_map3},
    {"mystery", &plist_mystery_land},
};

}  // namespace

ResourceLoader* ResourceLoader::sharedLoader() {
    static ResourceLoader only;
    return &only;
}

ResourceLoader::ResourceLoader() {
    // Made before the loader, so that they are still there while its destructor waits for the threads.
    (void)engine::TextureCache::shared();
    (void)engine::SpriteFrameCache::shared();
    (void)engine::AudioPlayer::shared();

    for (const Row& row : kRows) {
        if (const auto* image = dynamic_cast<const ImageData*>(row.entry)) {
            addSingleImage(row.group, image);
        } else {
            addPListImage(row.group, row.entry);
        }
    }
    add("common", engine::make<SpineResourceUnit>());
    findOrCreateGroup("localized_images");
}

ResourceLoader::~ResourceLoader() {
    ResourceUnit::waitForThreads();
}

bool ResourceLoader::loadGroup(const std::string& name) {
    const auto found = m_groups.find(name);
    if (found == m_groups.end() || getState() == kLoading) return false;
    Entry& entry = found->second;
    if (entry.isLoaded) return true;
    m_current = name;
    entry.group->syncLoad();
    entry.isLoaded = true;
    return true;
}

bool ResourceLoader::asyncLoadGroup(const std::string& name) {
    const auto found = m_groups.find(name);
    if (found == m_groups.end() || getState() == kLoading) return false;
    m_current = name;
    m_state = kLoading;
    found->second.group->asyncLoad();
    found->second.isLoaded = true;
    return true;
}

ResourceLoader::State ResourceLoader::getState() {
    const ResourceGroup* group = curGroup();
    if (group && group->isEnd()) m_state = kIdle;
    return m_state;
}

float ResourceLoader::loadingProcess(float seconds) {
    ResourceGroup* group = curGroup();
    return group ? group->loadingProcess(seconds) : 0;
}

void ResourceLoader::stopLoad() {
    if (getState() != kLoading) return;
    m_state = kIdle;
    m_groups[m_current].group->stopLoad();
    m_groups[m_current].isLoaded = false;
}

void ResourceLoader::unloadGroup(const std::string& name) {
    const auto found = m_groups.find(name);
    if (found == m_groups.end()) return;
    found->second.group->stopLoad();
    found->second.group->resycle();
    found->second.isLoaded = false;
}

std::string ResourceLoader::add(const std::string& group, ResourceUnit* unit) {
    // A group with something new in it has yet to be loaded.
    if (findOrCreateGroup(group)->addUnit(unit)) m_groups[group].isLoaded = false;
    return unit ? unit->uniqName() : "";
}

std::string ResourceLoader::addSingleImage(const std::string& group, const ImageData* image) {
    return add(group, engine::make<ImageResourceUnit>(image));
}

std::string ResourceLoader::addPListImage(const std::string& group, const ResourceData* description) {
    return add(group, engine::make<PListResourceUnit>(description));
}

std::string ResourceLoader::addSound(const std::string& group, const ResourceData* sound) {
    return add(group, engine::make<SoundResourceUnit>(sound));
}

std::string ResourceLoader::addTmxMap(const std::string& group, const std::string& map) {
    return add(group, engine::make<TmxResourceUnit>(map));
}

void ResourceLoader::removeResource(const std::string& group, const std::string& name) {
    if (ResourceGroup* found = findGroup(group)) found->removeUnit(name);
}

float ResourceLoader::costFromGroupName(const std::string& name) const {
    const ResourceGroup* group = findGroup(name);
    return group ? group->getTotalCost() : 0;
}

bool ResourceLoader::isLoadingCommonGroup() const {
    return m_current == "common";
}

ResourceGroup* ResourceLoader::findGroup(const std::string& name) const {
    const auto found = m_groups.find(name);
    return found == m_groups.end() ? nullptr : found->second.group.get();
}

ResourceGroup* ResourceLoader::findOrCreateGroup(const std::string& name) {
    Entry& entry = m_groups[name];
    if (!entry.group) entry.group = engine::Ref<ResourceGroup>::adopt(new ResourceGroup);
    return entry.group;
}
