#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <map>
#include <string>

namespace engine {
class Sprite;
class SpriteFrame;
class Texture;
}  // namespace engine

class CCSequenSprite;
class ClassType;
class GlobalType;
class ImageData;
class SequenceImageData;

/// Makes sprites from entries of the catalogue, and knows how the game's icons are called. Main thread only.
///
/// Sprites are autoreleased. Where a function takes a sprite, null means a new one.
class ResourceDataHelper {
public:
    /// Shows a picture; from its file, when the atlas is not loaded. With a width and a height it is scaled
    /// to them.
    static engine::Sprite* createSpirte(const ImageData& image, engine::Sprite* sprite = nullptr,
                                        float width = 0, float height = 0);
    static CCSequenSprite* createSequenSprite(const SequenceImageData& sequence,
                                              CCSequenSprite* sprite = nullptr);

    /// Null when the picture's atlas is not loaded.
    [[nodiscard]] static engine::SpriteFrame* getSpriteFrame(const ImageData& image);
    /// The texture that the picture lies in, loaded when it is missing; null when it cannot be.
    static engine::Ref<engine::Texture> getTexture2D(const ImageData& image);
    /// The picture's place in that texture.
    [[nodiscard]] static engine::Rect getTextureRect(const ImageData& image);
    /// Smooth or with hard pixels.
    static void activeTextureAntiAlias(const ImageData& image, bool on);

    /// Loads the texture that the picture lies in, in the pixel format that is listed for the picture.
    static void loadImageData(const ImageData& image);
    static void unloadImageData(const ImageData& image);

    // --- Icons; null when there is none ---
    /// The button of a soldier or a hero. Those that have none of their own get the mage's.
    [[nodiscard]] static const ImageData* getUnitClassImageData(const ClassType* type);
    static engine::Sprite* createUnitClassSprite(const ClassType* type);
    /// Of anything that can be owned. `isClass` hears whether the id is that of a `ClassType`.
    [[nodiscard]] static const ImageData* getItemUIImageData(int id, bool* isClass = nullptr);
    [[nodiscard]] static const ImageData* getItemUIImageData(const GlobalType* type);
    /// A piece looks like the item that it is of.
    static engine::Sprite* getItemUISprite(int id, engine::Sprite* sprite = nullptr);
    /// Shows the icon in place of all that the sprite had, with the badge on a piece. Without an icon nothing
    /// changes.
    static void setItemUISprite(engine::Sprite* sprite, int id);
    /// Puts the badge on the icon of a piece, and on no other.
    static void setPieceUISprite(engine::Sprite* sprite, int id);

    /// Icons by id, as far as one of the two below has put them there.
    static std::map<int, const ImageData*> s_itemUIImage;
    static void loadSpellImage();
    static void loadRewardImage();

    // --- Heroes ---
    /// The hero's head for the face `face`, counted from 0.
    [[nodiscard]] static const ImageData* getHeroHeadImageData(const GlobalType* hero, int face);
    /// Adds the hero's faces to a group of resources, to be loaded and released with it.
    static void loadHeroFace(const std::string& group, const GlobalType* hero);
    static void unloadHeroFace(const std::string& group, const GlobalType* hero);
};
