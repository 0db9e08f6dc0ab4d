#pragma once

#include "engine/sprites/SpriteFrame.h"

#include <map>
#include <mutex>
#include <string>

namespace engine {

/// Frames by name. Any thread, but a texture that is not cached is loaded on the main thread only.
///
/// A description file is an XML property list:
/// {"texture": file beside it, "frames": {name: {"x", "y", "w", "h", "turned"}}}.
class SpriteFrameCache {
public:
    [[nodiscard]] static SpriteFrameCache& shared();

    /// The exact name, trailing blanks included; null when there is none.
    [[nodiscard]] Ref<SpriteFrame> get(const std::string& name) const;
    /// The same for a frame that has to be there: one that is not is named in the log.
    [[nodiscard]] Ref<SpriteFrame> require(const std::string& name) const;
    /// Adds the frames of a description. Adding again is harmless: a frame is replaced only when its
    /// texture is another. `texture` names the picture when it is not the one the description names. False,
    /// with a line in the log, when the description or the picture is missing or broken.
    bool add(const std::string& description, const std::string& texture = {});
    /// Removes the frames that this description was the last to add; those that are held live on.
    void remove(const std::string& description);
    void removeAll();

private:
    struct Entry {
        Ref<SpriteFrame> frame;
        std::string description;
    };

    mutable std::mutex m_mutex;
    std::map<std::string, Entry> m_frames;
};

}  // namespace engine
