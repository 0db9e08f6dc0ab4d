/*
 * Builds a portrait from layers: backing, picture, frame, VIP mark and level. The init methods
 * create the fixed parts and fix the size, while picture and level are created when first needed
 * and reused afterwards. That lets one avatar serve several players in turn, provided that the
 * size is settled before the first picture, whose scale is derived from it.
 */
#include "Classes/ui/ClassAvatar.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/controls/LevelUI.h"
#include "Classes/ui/markRank.h"
#include "Classes/ui/UIHelper.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/Sprite.h"

namespace {

// The picture lies between backing and frame, and the level above them all.
enum Depth { kBacking = 1, kAvatar = 2, kFrame = 3, kLevel = 10 };

constexpr float kBorder = 15;
constexpr engine::Point kVipShift{-10, 10};

/// Null for a bare picture.
const ImageData* frameOf(ClassAvatar::AvatarType type) {
    if (type == ClassAvatar::kBare) return nullptr;
    return type == ClassAvatar::kBig ? &image_ui_commonframe_big : &image_ui_commonframe_small;
}

const ImageData& backingOf(ClassAvatar::AvatarType type) {
    return type == ClassAvatar::kBig ? image_ui_units_downboard_big : image_ui_units_downboard;
}

const ImageData* pictureOf(const ClassType* type, int face, bool isAdmin) {
    // Comes before the admin check, so an admin without a face still gets the class picture.
    if (face == ClassAvatar::kNoFace) return ResourceDataHelper::getUnitClassImageData(type);
    if (isAdmin) return &image_ui_admin;
    return type ? ResourceDataHelper::getHeroHeadImageData(type->toUnitType(), face) : nullptr;
}

}  // namespace

ClassAvatar* ClassAvatar::create(AvatarType type) {
    return engine::make<ClassAvatar>(type);
}

ClassAvatar* ClassAvatar::create(AvatarType type, engine::Size size) {
    return engine::make<ClassAvatar>(type, size);
}

bool ClassAvatar::init(AvatarType type) {
    const ImageData* frame = frameOf(type);
    return init(type, frame ? ResourceDataHelper::getTextureRect(*frame).size : engine::Size());
}

bool ClassAvatar::init(AvatarType type, engine::Size size) {
    setContentSize(size);
    setAnchorPoint({0.5f, 0.5f});
    setCascadeOpacity(true);
    const ImageData* frame = frameOf(type);
    // Only the width counts: a frame 120 wide in an avatar of width 60 gives 0.5, which the
    // backing and the VIP mark share.
    const float scale = frame ? size.width / static_cast<float>(frame->w) : 1;
    const auto createPart = [scale](const ImageData& image) {
        engine::Sprite* part = ResourceDataHelper::createSpirte(image);
        part->setScale(scale);
        return part;
    };
    if (frame) {
        m_border = kBorder;
        UIHelper::addNodeToCenter(this, createPart(backingOf(type)), kBacking);
        UIHelper::addNodeToCenter(this, createPart(*frame), kFrame);
    }
    m_vip = createPart(image_ui_item_vip);
    UIHelper::addNodeToRightBottom(this, m_vip, kFrame);
    // The shift is added to the corner position, so it has to follow the placing.
    m_vip->setPosition(m_vip->getPosition() + kVipShift);
    setVip(false);
    return true;
}

void ClassAvatar::setClassType(const ClassType* type, int face, bool isAdmin, bool showVip) {
    const ImageData* picture = pictureOf(type, face, isAdmin);
    if (m_avatar) {
        m_avatar->setVisible(picture);
        // Puts the new picture into the existing sprite, which keeps the scale of the first one.
        if (picture) ResourceDataHelper::createSpirte(*picture, m_avatar);
    } else if (picture) {
        m_avatar = ResourceDataHelper::createSpirte(*picture);
        // Fits the picture inside the border: with width 100, border 15 and a picture 170 wide,
        // the scale is 85 / 170 = 0.5.
        m_avatar->setScale((getContentSize().width - m_border) / static_cast<float>(picture->w));
        UIHelper::addNodeToCenter(this, m_avatar, kAvatar);
        setVip(showVip);
    }
    if (m_avatar) markRank(*m_avatar, type);
}

void ClassAvatar::setLevel(int level) {
    if (m_level) return m_level->setLevel(level);
    m_level = LevelUI::create(level);
    m_level->setPosition({getContentSize().width / 2, getContentSize().height});
    addChild(m_level, kLevel);
}

void ClassAvatar::setPlayer(const ClassType* hero, int face, bool isVip, int level) {
    setClassType(hero, face);
    // Has to follow setClassType, which hides the mark when it creates the first picture.
    setVip(isVip);
    // The server counts from 0, so its level 0 is shown as 1.
    setLevel(level + 1);
}
