/*
 * Adds sprite frames to the texture that the base class loads. Beside the game the texture comes
 * first; then a thread runs `read`, which normally finds it in the cache and has just the frames
 * left to add.
 */
#include "Classes/utils/loadres/PListResourceUnit.h"

#include "assets/ImageData.h"
#include "engine/sprites/SpriteFrameCache.h"

bool PListResourceUnit::init(const ResourceData* description) {
    if (!description) return false;
    m_description = description;
    if (!ImageResourceUnit::init(ImageData::find(description->name))) return false;
    // A flat share for the frames: a 512 by 512 atlas costs 282.144.
    m_cost += 20;
    return true;
}

std::string PListResourceUnit::uniqName() const {
    return m_description->loadPath;
}

void PListResourceUnit::read() {
    ImageResourceUnit::read();
    engine::SpriteFrameCache::shared().add(m_description->loadPath, m_image->getTexturePath());
}

void PListResourceUnit::letGo() {
    // The frames go before the texture that they refer to.
    engine::SpriteFrameCache::shared().remove(m_description->loadPath);
    ImageResourceUnit::letGo();
}

void PListResourceUnit::textureCacheCallBack(engine::Object* texture) {
    if (texture && !isUnwanted()) {
        startThread();
    } else {
        finish();
    }
}
