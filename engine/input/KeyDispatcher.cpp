/*
 * Gives the back key to the open keyboard first, and tells a replaced text delegate only after its
 * successor is in place.
 */
#include "engine/input/KeyDispatcher.h"

#include <utility>

namespace engine {

void KeyDispatcher::setTextDelegate(TextDelegate* delegate) {
    TextDelegate* before = std::exchange(m_textDelegate, delegate);
    if (before && before != delegate) before->keyboardClosed();
}

void KeyDispatcher::back() {
    if (m_textDelegate) return setTextDelegate(nullptr);
    for (std::size_t i = 0; i < m_delegates.size(); ++i)
        m_delegates[i]->keyBackClicked();
}

}  // namespace engine
