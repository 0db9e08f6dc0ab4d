/*
 * Loads one texture into the shared cache, on the calling thread through `read` or beside the game
 * through `startLoading`, which ends in `textureCacheCallBack`. The picture is a plain pointer and
 * must outlive the unit.
 */
#include "Classes/utils/loadres/ImageResourceUnit.h"

#include "assets/ImageData.h"
#include "Classes/utils/loadres/PixelFmtConfig.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/draw/TextureCache.h"

bool ImageResourceUnit::init(const ImageData* image) {
    if (!image) return false;
    m_image = image;
    // Thousands of pixels: 1024 by 512 costs 524.288.
    m_cost = static_cast<float>(image->w) * static_cast<float>(image->h) / 1000;
    return true;
}

std::string ImageResourceUnit::uniqName() const {
    return m_image->getTexturePath();
}

void ImageResourceUnit::read() {
    if (!engine::TextureCache::shared().get(m_image->getTexturePath())) {
        ResourceDataHelper::loadImageData(*m_image);
    }
}

void ImageResourceUnit::letGo() {
    ResourceDataHelper::unloadImageData(*m_image);
}

void ImageResourceUnit::startLoading() {
    // `loadAsync` is given no format, so it is set as the default first.
    engine::Texture::setDefaultPixelFormat(PixelFmtConfig::_instance.getResPixelFmt(m_image->name));
    engine::TextureCache::shared().loadAsync(m_image->getTexturePath(),
                                             {this, &ImageResourceUnit::textureCacheCallBack});
}

// A null texture ends the load too, or the group would wait for this unit forever.
void ImageResourceUnit::textureCacheCallBack(engine::Object* /*texture*/) {
    finish();
}
