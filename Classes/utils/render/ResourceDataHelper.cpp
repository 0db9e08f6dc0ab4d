/*
 * Turns catalogue entries into textures, frames and sprites, and finds icons by building their
 * catalogue names from ids and type names. A picture is taken from the sprite frame cache if it is
 * there, otherwise from its texture. Icons of units are looked up by class before the `ui_item_`
 * names are tried. `s_itemUIImage` is a shared table that `loadSpellImage` and `loadRewardImage`
 * fill.
 */
#include "Classes/utils/render/ResourceDataHelper.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/loadres/PixelFmtConfig.h"
#include "Classes/utils/loadres/ResourceLoader.h"
#include "Classes/utils/render/CCSequenSprite.h"
#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"

namespace {

constexpr int kFirstPiece = 200000;
constexpr int kFirstGift = 19000;
constexpr int kLastGift = 19999;

const ResourceData* findFaces(const GlobalType* hero) {
    return hero ? ResourceData::GetResourceDataByNameAndType(("face_" + hero->name).c_str(), "plist")
                : nullptr;
}

}  // namespace

std::map<int, const ImageData*> ResourceDataHelper::s_itemUIImage;

engine::Sprite* ResourceDataHelper::createSpirte(const ImageData& image, engine::Sprite* sprite, float width,
                                                 float height) {
    if (!sprite) sprite = engine::make<engine::Sprite>();
    if (engine::SpriteFrame* frame = getSpriteFrame(image)) {
        sprite->setFrame(frame);
    } else {
        sprite->setTexture(getTexture2D(image));
        // Only a picture with a parent is cut out by its rectangle; any other keeps the whole
        // texture.
        if (image.parent) sprite->setTextureRect(getTextureRect(image));
    }
    // Both must be given: a width of 50 with a height of 0 leaves the size as it is.
    if (width != 0 && height != 0) {
        sprite->setWidth(width);
        sprite->setHeight(height);
    }
    return sprite;
}

CCSequenSprite* ResourceDataHelper::createSequenSprite(const SequenceImageData& sequence,
                                                       CCSequenSprite* sprite) {
    if (!sprite) sprite = engine::make<CCSequenSprite>();
    sprite->setImageData(sequence);
    return sprite;
}

engine::SpriteFrame* ResourceDataHelper::getSpriteFrame(const ImageData& image) {
    return engine::SpriteFrameCache::shared().get(image.name);
}

engine::Ref<engine::Texture> ResourceDataHelper::getTexture2D(const ImageData& image) {
    return engine::TextureCache::shared().load(image.getTexturePath());
}

engine::Rect ResourceDataHelper::getTextureRect(const ImageData& image) {
    return {static_cast<float>(image.x), static_cast<float>(image.y), static_cast<float>(image.w),
            static_cast<float>(image.h)};
}

void ResourceDataHelper::activeTextureAntiAlias(const ImageData& image, bool on) {
    if (const engine::Ref<engine::Texture> texture = getTexture2D(image)) texture->setSmooth(on);
}

void ResourceDataHelper::loadImageData(const ImageData& image) {
    // The format must be set before the load that is to use it, and it stays the default for later
    // textures.
    engine::Texture::setDefaultPixelFormat(PixelFmtConfig::_instance.getResPixelFmt(image.name));
    getTexture2D(image);
}

void ResourceDataHelper::unloadImageData(const ImageData& image) {
    // The whole texture leaves the cache, and with it every other picture that has the same
    // texture path.
    engine::TextureCache::shared().remove(image.getTexturePath());
}

// --- Icons ---

const ImageData* ResourceDataHelper::getUnitClassImageData(const ClassType* type) {
    if (!type || !type->isUnit()) return nullptr;
    // A class without a picture of its own looks like the first of its kind.
    for (const ClassType* model : {type, static_cast<const ClassType*>(ClassType::Get(type->id / 10 * 10))}) {
        // Integer division finds the first of the kind: class 1234 falls back to 1230. There may
        // be no class under that id, hence the test of `model`.
        if (const ImageData* image = model ? ImageData::find("ui_button_" + model->name) : nullptr)
            return image;
    }
    return &image_ui_button_mage_none;
}

engine::Sprite* ResourceDataHelper::createUnitClassSprite(const ClassType* type) {
    const ImageData* image = getUnitClassImageData(type);
    return image ? createSpirte(*image) : nullptr;
}

const ImageData* ResourceDataHelper::getItemUIImageData(int id, bool* isClass) {
    const ClassType* type = ClassType::Get(id);
    // Written before any return and from the id as it was passed in, not from the ones substituted
    // below.
    if (isClass) *isClass = type != nullptr;
    if (const ImageData* button = getUnitClassImageData(type)) return button;
    if (type && type->isTotem()) id -= id % 10;  // all levels of a totem look the same
    // All gifts share one picture: 19005 is looked up as 19999.
    if (id >= kFirstGift && id <= kLastGift) id = kLastGift;
    return ImageData::find("ui_item_" + std::to_string(ClassType::getItemIDByPiece(id)));
}

const ImageData* ResourceDataHelper::getItemUIImageData(const GlobalType* type) {
    return type ? ImageData::find("ui_item_" + type->name) : nullptr;
}

engine::Sprite* ResourceDataHelper::getItemUISprite(int id, engine::Sprite* sprite) {
    // The piece is converted before the lookup, so that the class is searched under the item's id
    // and not the piece's.
    const ImageData* image = getItemUIImageData(ClassType::getItemIDByPiece(id));
    return image ? createSpirte(*image, sprite) : nullptr;
}

void ResourceDataHelper::setItemUISprite(engine::Sprite* sprite, int id) {
    // `getItemUISprite` changes the given sprite itself, but only once it has found an icon, so on
    // failure the sprite keeps its picture and children.
    if (!sprite || !getItemUISprite(id, sprite)) return;
    // Clearing comes before the badge: a sprite reused for another id loses the old badge, and the
    // new one is not removed along with it.
    sprite->removeAllChildren();
    setPieceUISprite(sprite, id);
}

void ResourceDataHelper::setPieceUISprite(engine::Sprite* sprite, int id) {
    if (id < kFirstPiece) return;
    engine::Sprite* badge = createSpirte(image_ui_item_piece);
    const engine::Size size = sprite->getContentSize();
    // Half a badge in from the top right corner: on an icon of 100 by 100, a badge of 30 by 20
    // goes to (85, 90).
    badge->setPosition(
        {size.width - badge->getContentSize().width / 2, size.height - badge->getContentSize().height / 2});
    sprite->addChild(badge);
    // Lets the badge fade together with the icon.
    sprite->setCascadeOpacity(true);
}

void ResourceDataHelper::loadSpellImage() {
    for (const int id : {1000, 1702, 1701, 1700, 1500, 1501, 1502}) {
        if (const ImageData* icon = ImageData::find("ui_item_" + std::to_string(id))) {
            // `emplace` keeps an entry that is already there, so calling this again changes
            // nothing. Ids without a picture are left out.
            s_itemUIImage.emplace(id, icon);
        }
    }
}

void ResourceDataHelper::loadRewardImage() {
    for (const std::string name : {"coin", "zeus", "time_4"}) {
        const GlobalType* type = GlobalType::Get(name);
        const ImageData* icon = ImageData::find("ui_resources_" + name);
        // Keyed by the id of the type, not by its name, since the table is shared with the spells.
        if (type && icon) s_itemUIImage.emplace(type->id, icon);
    }
}

// --- Heroes ---

const ImageData* ResourceDataHelper::getHeroHeadImageData(const GlobalType* hero, int face) {
    // Faces count from 0 but the pictures from 1, so face 0 of a hero named `x` is `head_x_1`.
    return hero ? ImageData::find("head_" + hero->name + "_" + std::to_string(face + 1)) : nullptr;
}

void ResourceDataHelper::loadHeroFace(const std::string& group, const GlobalType* hero) {
    ResourceLoader::sharedLoader()->addPListImage(group, findFaces(hero));
}

void ResourceDataHelper::unloadHeroFace(const std::string& group, const GlobalType* hero) {
    // The resource is removed by its load path, which can only be read when the entry exists.
    if (const ResourceData* faces = findFaces(hero)) {
        ResourceLoader::sharedLoader()->removeResource(group, faces->loadPath);
    }
}
