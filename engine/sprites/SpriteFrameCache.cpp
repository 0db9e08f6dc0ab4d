/*
 * Keeps sprite frames by name, filled from description files and shared between threads under one
 * mutex. add reads the description and gets the texture before it takes the lock, then enters the
 * frames with the path they came from; remove uses that path to find them again. References that
 * are dropped are first moved into locals declared before the lock, so that frames are destroyed
 * after it is released.
 */
#include "engine/sprites/SpriteFrameCache.h"

#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/PropertyList.h"
#include "engine/draw/TextureCache.h"

#include <filesystem>
#include <utility>
#include <vector>

namespace engine {

SpriteFrameCache& SpriteFrameCache::shared() {
    static SpriteFrameCache only;
    return only;
}

// Returns a Ref made under the lock, so the frame stays alive even if another thread removes it
// right after.
Ref<SpriteFrame> SpriteFrameCache::get(const std::string& name) const {
    const std::scoped_lock lock(m_mutex);
    const auto found = m_frames.find(name);
    return found == m_frames.end() ? nullptr : found->second.frame;
}

Ref<SpriteFrame> SpriteFrameCache::require(const std::string& name) const {
    Ref<SpriteFrame> frame = get(name);
    if (!frame) Log::line("the picture %s is missing, or its atlas is not loaded", name.c_str());
    return frame;
}

bool SpriteFrameCache::add(const std::string& description, const std::string& textureFile) {
    // The full path is the key that remove compares with, so both methods resolve the name the
    // same way.
    const std::string path = Files::fullPath(description);
    const PropertyList content = PropertyList::read(path);
    const PropertyList::Entries& frames = content.get("frames").getEntries();
    if (frames.empty()) {
        Log::line("%s describes no sprite frames", path.c_str());
        return false;
    }
    const Ref<Texture> texture = TextureCache::shared().load(
        textureFile.empty()
            ? std::filesystem::path(path).replace_filename(content.getText("texture")).string()
            : textureFile);
    if (!texture) return false;

    std::vector<Ref<SpriteFrame>> replaced;  // let go after the lock
    const std::scoped_lock lock(m_mutex);
    for (const auto& [name, frame] : frames) {
        Entry& entry = m_frames[name];
        // Set even when the frame is kept, so that it now belongs to the latest description.
        entry.description = path;
        // Keeps the same object for those who already hold it.
        if (entry.frame && entry.frame->getTexture() == texture.get()) continue;
        const Rect rect(frame.getNumber("x"), frame.getNumber("y"), frame.getNumber("w"),
                        frame.getNumber("h"));
        auto made = Ref<SpriteFrame>::adopt(new SpriteFrame);
        made->init(texture, rect, frame.getFlag("turned"));
        replaced.push_back(std::exchange(entry.frame, std::move(made)));
    }
    return true;
}

void SpriteFrameCache::remove(const std::string& description) {
    const std::string path = Files::fullPath(description);
    std::vector<Ref<SpriteFrame>> removed;
    const std::scoped_lock lock(m_mutex);
    std::erase_if(m_frames, [&](const auto& each) {
        if (each.second.description != path) return false;
        removed.push_back(each.second.frame);
        return true;
    });
}

void SpriteFrameCache::removeAll() {
    std::map<std::string, Entry> removed;
    const std::scoped_lock lock(m_mutex);
    removed.swap(m_frames);
}

}  // namespace engine
