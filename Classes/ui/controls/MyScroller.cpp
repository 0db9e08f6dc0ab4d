/*
 * Draws a scroll indicator as up to two child pictures, a bar and a background, in a node as large
 * as the track. The picture setters all swap their child through one shared routine, so a new bar
 * starts without the size and place of the old one. Callers therefore set the bar first, then its
 * size, then its offset, because the offset is worked out from the size the bar has at that
 * moment.
 */
#include "Classes/ui/controls/MyScroller.h"

#include "engine/actions/Motion.h"
#include "engine/base/Log.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"

namespace {

enum Depth { kBackground, kBar };

bool isNamed(const char* name, const char* complaint) {
    if (!name) engine::Log::assertion(complaint, __FILE__, __func__, __LINE__);
    return name;
}

}  // namespace

MyScroller* MyScroller::create(MyScrollViewDirection direction, engine::Size trackSize) {
    return engine::make<MyScroller>(direction, trackSize);
}

bool MyScroller::init(MyScrollViewDirection direction, engine::Size trackSize) {
    if (direction == MyScrollViewDirection::Both) {
        engine::Log::assertion("MyScroller::setDirection error", __FILE__, __func__, __LINE__);
    }
    m_direction = direction;
    setContentSize(trackSize);
    setCascadeOpacity(true);
    return true;
}

void MyScroller::setSpriteScroller(const char* file, const engine::Rect& region,
                                   const engine::Rect& capInsets) {
    const bool named = isNamed(file, "scrollerFile error");
    replace(m_bar, named ? engine::NineSlice::fromFile(file, region, capInsets) : nullptr, kBar);
}

void MyScroller::setSpriteScroller(const char* frameName, const engine::Rect& capInsets) {
    const bool named = isNamed(frameName, "scrollerFile error");
    replace(m_bar, named ? engine::NineSlice::fromFrame(frameName, capInsets) : nullptr, kBar);
}

void MyScroller::setSpriteScroller(const char* file) {
    replace(m_bar, isNamed(file, "scrollerFile error") ? engine::Sprite::fromFile(file) : nullptr, kBar);
}

void MyScroller::setScrollerBg(const char* file) {
    replace(m_background, isNamed(file, "bgFile error") ? engine::Sprite::fromFile(file) : nullptr,
            kBackground);
}

// `part` refers to the member itself, so a null `with` leaves that member null, which the sizing
// and moving code checks for. The zero anchor makes a position mean the lower left corner, as the
// sum in `updateOffset` expects.
void MyScroller::replace(engine::Node*& part, engine::Node* with, int z) {
    removeChild(part);
    part = with;
    if (!part) return;
    part->setAnchorPoint({});
    addChild(part, z);
}

void MyScroller::updateScrollerSize(engine::Size ratio) {
    const engine::Size size{getContentSize().width * ratio.width, getContentSize().height * ratio.height};
    // A plain sprite is cut from the corner of its texture to the wanted size, while any other
    // node is stretched to it.
    if (auto* sprite = dynamic_cast<engine::Sprite*>(m_bar)) {
        sprite->setTextureRect({{}, size});
    } else if (m_bar) {
        m_bar->setContentSize(size);
    }
}

void MyScroller::updateOffset(engine::Point ratio, float seconds) {
    if (!m_bar) return;
    const engine::Size track = getContentSize();
    const engine::Size bar = m_bar->getContentSize();
    // Only the room the bar leaves free is shared out, so at 1 it ends flush with the track. With
    // a track 200 high and a bar 50 high, 0.5 gives 75 and 1 gives 150.
    const engine::Point place{(track.width - bar.width) * ratio.x, (track.height - bar.height) * ratio.y};
    // A move still running would go on pulling the bar away from its new place.
    m_bar->stopAllActions();
    if (seconds > 0) {
        m_bar->runAction(engine::make<engine::MoveTo>(seconds, place));
    } else {
        m_bar->setPosition(place);
    }
}
