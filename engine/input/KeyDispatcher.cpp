#include "engine/input/KeyDispatcher.h"

namespace engine {

void KeyDispatcher::back() {
    for (std::size_t i = 0; i < m_delegates.size(); ++i)
        m_delegates[i]->keyBackClicked();
}

}  // namespace engine
