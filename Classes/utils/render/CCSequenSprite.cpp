/*
 * Plays a sequence of frames cut from one texture. `setImageData` builds the frames, `active`
 * picks the starting one, and `update` moves on through `advance` when the time is up.
 */
#include "Classes/utils/render/CCSequenSprite.h"

#include "assets/SequenceImageData.h"
#include "Classes/utils/render/ResourceDataHelper.h"

void CCSequenSprite::setImageData(const SequenceImageData& sequence) {
    if (m_sequence == &sequence) return;
    m_sequence = &sequence;
    m_frames.clear();
    m_isPlaying = false;
    const engine::Ref<engine::Texture> texture = ResourceDataHelper::getTexture2D(sequence);
    if (!texture) return;
    for (const engine::Rect& rect : sequence.frames)
        m_frames.emplace_back(engine::make<engine::SpriteFrame>(texture, rect));
}

void CCSequenSprite::active(bool on) {
    // Without frames it never plays, so `advance` can count on at least one and its `size() - 1`
    // does not wrap.
    m_isPlaying = on && !m_frames.empty();
    if (!m_isPlaying) return;
    m_index = m_reverse ? m_frames.size() - 1 : 0;
    m_elapsed = 0;
    setFrame(m_frames[m_index]);
}

void CCSequenSprite::displayInitialFrame(bool last) {
    if (!m_frames.empty()) setFrame(last ? m_frames.back() : m_frames.front());
}

void CCSequenSprite::update(float seconds) {
    if (!m_isPlaying) return;
    m_elapsed += seconds;
    if (m_elapsed <= m_changeTime) return;
    // The surplus is dropped: at 0.1 seconds a frame and 0.04 a call, the third call reaches 0.12,
    // steps once and starts again from 0.
    m_elapsed = 0;
    m_isPlaying = advance();
    if (m_isPlaying) setFrame(m_frames[m_index]);
}

bool CCSequenSprite::advance() {
    const std::size_t last = m_frames.size() - 1;
    if (m_index != (m_reverse ? 0 : last)) {
        m_index += m_reverse ? -1 : 1;
        return true;
    }
    if (m_loop) m_index = m_reverse ? last : 0;
    return m_loop;
}
