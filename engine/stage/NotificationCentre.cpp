/*
 * Delivers a named event by scanning a flat list of name and listener pairs in order of adding.
 * Removal only blanks an entry, so that indexes stay valid while a post runs; the outermost post
 * erases the blanks.
 */
#include "engine/stage/NotificationCentre.h"

#include <algorithm>

namespace engine {

NotificationCentre& NotificationCentre::shared() {
    static NotificationCentre only;
    return only;
}

void NotificationCentre::add(const Listener& listener, std::string_view name) {
    const Object* target = listener.getTarget();
    for (const Entry& entry : m_entries) {
        if (entry.listener.getTarget() == target && entry.name == name) return;
    }
    m_entries.push_back({std::string(name), listener});
}

void NotificationCentre::remove(Object* target, std::string_view name) {
    for (Entry& entry : m_entries) {
        if (entry.listener.getTarget() == target && entry.name == name) entry.listener = {};
    }
}

void NotificationCentre::post(std::string_view name, Object* object) {
    const Ref<Object> held(object);
    // The name may belong to a listener's own text.
    const std::string posted(name);
    // Taken before the calls, so listeners added meanwhile lie beyond the count and wait for the
    // next post.
    const std::size_t count = m_entries.size();
    ++m_posting;
    for (std::size_t i = 0; i < count; ++i) {
        if (m_entries[i].name != posted) continue;
        // Copied because the call may blank this entry or make the vector move.
        const Listener listener = m_entries[i].listener;
        listener(object);
    }
    if (--m_posting == 0) std::erase_if(m_entries, [](const Entry& entry) { return !entry.listener; });
}

}  // namespace engine
