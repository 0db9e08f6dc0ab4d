#include "Classes/utils/loadres/ImageResourceUnit.h"

#include "assets/ImageData.h"
#include "Classes/utils/loadres/PixelFmtConfig.h"
#include "engine/draw/TextureCache.h"

bool ImageResourceUnit::init(const ImageData* image) {
    if (!image) return false;
    m_image = image;
    m_cost = static_cast<float>(image->w) * static_cast<float>(image->h) / 1000;
    return true;
}

const std::string& ImageResourceUnit::getTexturePath() const {
    return m_image->parent ? m_image->parent->loadPath : m_image->loadPath;
}

void ImageResourceUnit::read() {
    engine::TextureCache& textures = engine::TextureCache::shared();
    if (textures.get(getTexturePath())) return;
    engine::Texture::setDefaultPixelFormat(PixelFmtConfig::_instance.getResPixelFmt(m_image->name));
    textures.load(getTexturePath());
}

void ImageResourceUnit::letGo() {
    engine::TextureCache::shared().remove(getTexturePath());
}

void ImageResourceUnit::startLoading() {
    engine::Texture::setDefaultPixelFormat(PixelFmtConfig::_instance.getResPixelFmt(m_image->name));
    engine::TextureCache::shared().loadAsync(getTexturePath(), {this, &ImageResourceUnit::onTexture});
}

void ImageResourceUnit::onTexture(engine::Object* /*texture*/) {
    finish();
}
