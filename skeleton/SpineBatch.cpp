/*
 * Collects quads in one atlas per texture and draws them when the texture changes, the run is full
 * or flush is called.
 */
#include "skeleton/SpineBatch.h"

#include <algorithm>

// At least 2, as a run is sent at batchCount - 1 pictures: 2 draws each one at once.
SpineBatch::SpineBatch(int batchCount) : m_batchCount(std::max(batchCount, 2)) {
    autorelease();
}

void SpineBatch::batchDraw(engine::Renderer& renderer, engine::Texture& texture, const engine::Quad& quad) {
    if (!m_current || m_current->getTexture() != &texture) {
        // Must precede the switch of m_current, which holds the waiting pictures.
        flush(renderer);
        const auto found = std::find_if(m_atlases.begin(), m_atlases.end(),
                                        [&](const auto& atlas) { return atlas->getTexture() == &texture; });
        if (found == m_atlases.end()) {
            m_current = m_atlases.emplace_back(engine::make<engine::TextureAtlas>(&texture, m_batchCount));
        } else {
            m_current = *found;
        }
    }
    m_current->setQuad(m_waiting++, quad);
    if (m_waiting == m_batchCount - 1) flush(renderer);
}

void SpineBatch::flush(engine::Renderer& renderer) {
    if (m_waiting > 0) m_current->draw(renderer, m_waiting, {}, getProgram());
    m_waiting = 0;
}
