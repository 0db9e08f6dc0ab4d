/*
 * Leads a mark through its phases by the end of its one animation: played forwards it ends in the
 * normal phase, played backwards it ends in the finish.
 */
#include "Classes/map/ground/MapInstantItem.h"

bool MapInstantItem::init(const ResourceData& skeleton, const char* animation, engine::Point place) {
    m_animation = animation;
    m_figure.show(*this, skeleton);
    setPosition(place);
    toFadeIn();
    return true;
}

void MapInstantItem::toFadeIn() {
    m_phase = kFadeIn;
    m_figure.play(m_animation, MapFigure::kOnce);
}

void MapInstantItem::toFadeOut() {
    if (std::exchange(m_phase, kFadeOut) != kFadeOut) m_figure.play(m_animation, MapFigure::kBackwards);
}

void MapInstantItem::update(float seconds) {
    // In the normal phase a figure that has played out changes nothing, so the mark stays until
    // told to fade.
    if (getIsFinished() || m_figure.advance(seconds)) return;
    if (m_phase == kFadeIn) {
        toNormal();
    } else if (m_phase == kFadeOut) {
        finish();
    }
}
