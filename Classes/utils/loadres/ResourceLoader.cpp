/*
 * Keeps named groups of units and loads one group at a time, at once or beside the game. `reset`
 * builds the standard groups from a table; screens add more through `add`, and a load walks a
 * group's units in the order of adding. `asyncLoadGroup` sets the state to loading, and `getState`
 * turns it back to idle when it sees that the group has ended. Nothing calls back at the end, so
 * someone has to ask.
 */
#include "Classes/utils/loadres/ResourceLoader.h"

#include "assets/catalogue.h"
#include "Classes/utils/loadres/PListResourceUnit.h"
#include "Classes/utils/loadres/SoundResourceUnit.h"
#include "Classes/utils/loadres/SpineResourceUnit.h"
#include "Classes/utils/loadres/TmxResourceUnit.h"
#include "Classes/utils/MyScene.h"

namespace {

// An entry may stand in several groups, as `plist_war_effect` does in three; each group gets a
// unit of its own for it.
struct Row {
    const char* group;
    const ResourceData* entry;
};

/// In order of loading.
constexpr Row kRows[] = {
    {MyScene::kResource_Login, &plist_ui_login1},
    {MyScene::kResource_Login, &plist_ui_login2},
    {MyScene::kResource_Login, &image_login_bg},

    {MyScene::kResource_Story, &plist_story_before_war},
    {MyScene::kResource_Story, &plist_map_elements},

    {MyScene::kResource_Common, &plist_ui_atlas0},
    {MyScene::kResource_Common, &plist_ui_atlas1},
    {MyScene::kResource_Common, &plist_ui_atlas3},
    {MyScene::kResource_Common, &plist_ui_atlas4},
    {MyScene::kResource_Common, &plist_ui_atlas5},
    {MyScene::kResource_Common, &plist_ui_atlas6},
    {MyScene::kResource_Common, &plist_ui_atlas7},
    {MyScene::kResource_Common, &plist_war_unit},
    {MyScene::kResource_Common, &plist_war_hero_soulblade},
    {MyScene::kResource_Common, &plist_war_hero_magister},
    {MyScene::kResource_Common, &plist_war_hero_orcthunder},
    {MyScene::kResource_Common, &plist_war_unit_creeps},
    {MyScene::kResource_Common, &plist_ui_atlas2_noratation},

    {MyScene::kResource_Map, &plist_map_elements},
    {MyScene::kResource_Map, &image_eye_shot},
    {MyScene::kResource_Map, &plist_war_effect},
    {MyScene::kResource_Map, &plist_face_guide},

    {MyScene::kResource_Camp, &plist_camp_back1},
    {MyScene::kResource_Camp, &plist_camp_back2},
    {MyScene::kResource_Camp, &plist_ui_camp},
    {MyScene::kResource_Camp, &plist_ui_camp2},

    {MyScene::kResource_War, &image_war_grid_cover},
    {MyScene::kResource_War, &image_war_grid_1},
    {MyScene::kResource_War, &image_war_grid_2},
    {MyScene::kResource_War, &plist_war_effect},
    {MyScene::kResource_War, &plist_war_effect2},
    {MyScene::kResource_War, &plist_war_effect_sprite},
    {MyScene::kResource_War, &plist_ui_war},
    {MyScene::kResource_War, &plist_face_guide},

    {MyScene::kResource_HeroChoose, &plist_ui_hero_choose},
    {MyScene::kResource_HeroChoose, &image_login_bg},

    {MyScene::kResource_SetLayout, &plist_ui_war},
    {MyScene::kResource_SetLayout, &plist_war_effect},
    {MyScene::kResource_SetLayout, &plist_war_effect_sprite},
    {MyScene::kResource_SetLayout, &image_war_back_common},

    {MyScene::kResource_WorldMap, &plist_worldmap},

    {MyScene::kResource_Mystery, &image_mystery_map1},
    {MyScene::kResource_Mystery, &image_mystery_map2},
    {MyScene::kResource_Mystery, &image_mystery_map3},
    {MyScene::kResource_Mystery, &plist_mystery_land},
};

}  // namespace

ResourceLoader* ResourceLoader::sharedLoader() {
    static ResourceLoader only;
    return &only;
}

ResourceLoader::ResourceLoader() {
    reset();
}

void ResourceLoader::reset() {
    // The units let go while the groups still hold them; clearing the map alone calls no `letGo`.
    for (const auto& [name, entry] : m_groups)
        unloadGroup(name);
    m_groups.clear();
    m_current.clear();
    m_state = kIdle;
    for (const Row& row : kRows) {
        // What is not a picture is taken as an atlas, so another kind of entry in the table needs
        // a branch of its own here.
        if (const auto* image = dynamic_cast<const ImageData*>(row.entry)) {
            addSingleImage(row.group, image);
        } else {
            addPListImage(row.group, row.entry);
        }
    }
    add(MyScene::kResource_Common, engine::make<SpineResourceUnit>());
    // Starts empty but known, so that loading it before anything is added does not fail as an
    // unknown name.
    findOrCreateGroup(MyScene::kResource_Localized_Images);
}

bool ResourceLoader::loadGroup(const std::string& name) {
    const auto found = m_groups.find(name);
    // `getState` and not `m_state`: a load that has just ended must not refuse the new one.
    if (found == m_groups.end() || getState() == kLoading) return false;
    Entry& entry = found->second;
    const bool isLogin = SceneManager::sharedManager().getCurrentSceneType() == SceneManager::kLogin;
    if (entry.isLoaded && !isLogin) return true;
    // The state stays idle here, so `curGroup` does not see this load, but `isLoadingCommonGroup`
    // does.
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
    // Set in advance: `loadGroup` is refused until the load ends, and `stopLoad` takes it back.
    found->second.isLoaded = true;
    return true;
}

ResourceLoader::State ResourceLoader::getState() {
    const ResourceGroup* group = curGroup();
    // The group ends by itself and the loader learns it here. After `unloadGroup` has stopped the
    // present load, this also makes the loader free again.
    if (group && group->isEnd()) m_state = kIdle;
    return m_state;
}

float ResourceLoader::loadingProcess(float seconds) {
    ResourceGroup* group = curGroup();
    // Asks `curGroup` without `getState`, so a bar can still show the full 1 after the last unit
    // has ended.
    return group ? group->loadingProcess(seconds) : 0;
}

void ResourceLoader::stopLoad() {
    // Through `getState`, so that a group that has already ended keeps its `isLoaded`.
    if (getState() != kLoading) return;
    m_state = kIdle;
    m_groups[m_current].group->stopLoad();
    m_groups[m_current].isLoaded = false;
}

void ResourceLoader::unloadGroup(const std::string& name) {
    const auto found = m_groups.find(name);
    if (found == m_groups.end()) return;
    // Stopped first, or the group would go on to its next units after these were let go; the unit
    // on its way lets go when it arrives.
    found->second.group->stopLoad();
    found->second.group->resycle();
    found->second.isLoaded = false;
}

// During `asyncLoadGroup` a new unit goes to the end of the group and is loaded in its turn.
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
    // `m_current` outlives the load, so this stays true until another group is loaded or `reset`
    // clears it.
    return m_current == MyScene::kResource_Common;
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
