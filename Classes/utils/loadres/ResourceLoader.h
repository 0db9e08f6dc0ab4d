#pragma once

#include "Classes/utils/loadres/ResourceGroup.h"

#include <map>
#include <string>

class ImageData;
class ResourceData;

/// Loads and releases the groups of resources that the screens need, one group at a time.
///
/// Main thread only. The groups of the scenes are there from the start, under the names that `MyScene` has
/// for them; screens may add further units and groups. Nothing is counted: what two groups share goes with
/// the first of them that is unloaded.
class ResourceLoader {
public:
    enum State { kIdle = 0, kLoading = 1 };

    [[nodiscard]] static ResourceLoader* sharedLoader();
    ResourceLoader(const ResourceLoader&) = delete;

    /// Loads a group before it returns; a group that is loaded already stays as it is, but on the login
    /// screen is loaded again. False while `asyncLoadGroup` is at work, and for an unknown name.
    bool loadGroup(const std::string& name);
    /// Begins to load a group beside the game: it is there when `getState` says `kIdle`, whatever was missing
    /// or broken. False, with nothing changed, while another load is at work, and for an unknown name.
    bool asyncLoadGroup(const std::string& name);
    [[nodiscard]] State getState();
    /// How much of `asyncLoadGroup` is done, for a bar: call it once a frame. 1 at the end, and 0 as soon as
    /// `getState` has told that.
    [[nodiscard]] float loadingProcess(float seconds);
    /// Ends `asyncLoadGroup`; its group does not count as loaded.
    void stopLoad();
    /// Lets go of all that the group has loaded. Ends its load, if that is still at work.
    void unloadGroup(const std::string& name);
    /// Unloads all groups and forgets what was added to them: the game begins anew.
    void reset();

    /// Each adds something to a group, which is made when there is none, and returns the name by which it can
    /// be removed: also when it was there before. Empty for null.
    std::string addSingleImage(const std::string& group, const ImageData* image);
    std::string addPListImage(const std::string& group, const ResourceData* description);
    std::string addSound(const std::string& group, const ResourceData* sound);
    std::string addTmxMap(const std::string& group, const std::string& map);
    /// What was loaded stays loaded: unload the group first.
    void removeResource(const std::string& group, const std::string& name);

    /// What the whole group costs to load, compared with others; 0 for an unknown name.
    [[nodiscard]] float costFromGroupName(const std::string& name) const;
    /// Whether the group of the last load was "common".
    [[nodiscard]] bool isLoadingCommonGroup() const;
    /// Null when there is none.
    [[nodiscard]] ResourceGroup* findGroup(const std::string& name) const;
    /// The one that `asyncLoadGroup` is loading, or null.
    [[nodiscard]] ResourceGroup* curGroup() const {
        return m_state == kLoading ? findGroup(m_current) : nullptr;
    }
    ResourceGroup* findOrCreateGroup(const std::string& name);

private:
    struct Entry {
        engine::Ref<ResourceGroup> group;
        bool isLoaded = false;
    };

    ResourceLoader();
    std::string add(const std::string& group, ResourceUnit* unit);

    State m_state = kIdle;
    std::map<std::string, Entry> m_groups;
    std::string m_current;  // the group of the last load
};
