/*
 * Shows the animated head of whoever speaks in a guide scene. init looks the role up in a fixed
 * table, builds the skeleton with its face and idle animations, and sets it into a round of frame,
 * clipping window and floor, or bare for the lady. From then on update drives the current
 * animation, and each time one ends the next is chosen and started. A role without a skeleton
 * leaves an empty node that does nothing.
 */
#include "guidance/CustomHeroAvatar.h"

#include "assets/catalogue.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroFaceConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/MathUtils.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "engine/sprites/ClippingNode.h"
#include "engine/sprites/Sprite.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"

#include <algorithm>

namespace {

// One row of the table below. Rows without `hero` keep the face that the skeleton starts with.
struct Speaker {
    const char* role;
    const ResourceData* skeleton;
    const ResourceData* atlas;  ///< null when its pictures are always loaded
    float scale;
    GlobalType* hero = nullptr;  ///< whose `face` it wears in place of the first one
    int face = 0;
};

// Several roles may share a skeleton and differ by face: "hero_soulblade1" wears face 3 and
// "hero_soulblade2" face 5. The first match counts, so each role must be listed once.
constexpr Speaker kSpeakers[] = {
    {"hero_orcthunder", &spine_ui_head_hero_orcthunder, &plist_face_hero_orcthunder, 1.25f},
    {"hero_soulblade", &spine_ui_head_hero_soulblade, &plist_face_hero_soulblade, 1.2f},
    {"hero_magister", &spine_ui_head_hero_magister, &plist_face_hero_magister, 1.2f},
    {"witch", &spine_ui_head_witch, &plist_face_witch, 1},
    {"lady", &spine_camp_landlady, nullptr, 1},
    {"ladysmall", &spine_unit_landlady, &plist_face_guide, 1.15f},
    {"orge_none", &spine_unit_orcface, &plist_face_guide, 1.25f},
    {"pikeman_none", &spine_unit_pikemanface, &plist_face_guide, 1.25f},
    {"hero_orcthunder1", &spine_ui_head_hero_orcthunder, &plist_face_hero_orcthunder, 1.25f,
     &GlobalType::hero_orcthunder, 4},
    {"hero_soulblade1", &spine_ui_head_hero_soulblade, &plist_face_hero_soulblade, 1.2f,
     &GlobalType::hero_soulblade, 3},
    {"hero_soulblade2", &spine_ui_head_hero_soulblade, &plist_face_hero_soulblade, 1.2f,
     &GlobalType::hero_soulblade, 5},
    {"hero_magister1", &spine_ui_head_hero_magister, &plist_face_hero_magister, 1.2f,
     &GlobalType::hero_magister, 1},
};

// The order matters: the first of these that a skeleton has is played at the start, and the last
// one is what the lady repeats.
constexpr const char* kIdleAnimations[] = {"stand",   "stand_1",   "stand_2",
                                           "stand_3", "com_talk2", "com_stand"};
constexpr const char* kLadyHiddenBones[] = {"landlady_12", "landlady_16"};
constexpr float kFloorScale = 1.5f;
constexpr float kClipThreshold = 0.05f;

const Speaker* findSpeaker(std::string role) {
    // Stands for the player's own hero, whose type name is then looked up like any other role.
    // Null when there is no hero yet or the table lacks the name.
    if (role == "self") {
        const ClassType* hero = DataManager::SharedManager().getHeroType();
        if (!hero) return nullptr;
        role = hero->toUnitType()->name;
    }
    const auto found = std::ranges::find(kSpeakers, role, &Speaker::role);
    return found == std::end(kSpeakers) ? nullptr : found;
}

}  // namespace

bool CustomHeroAvatar::init(const std::string& role, const ImageData* frame, const ImageData* clip) {
    // False is kept for missing arguments. An unknown role gives true and an avatar without a
    // picture, so callers need not treat it as an error.
    if (role.empty() || !frame || !clip) return false;
    m_role = role;
    createSkeletonAnimation();
    if (!m_skeleton) return true;

    if (role == kLady) {
        addChild(m_skeleton);
    } else {
        addPortrait(*frame, *clip);
    }
    // Needs the players that createSkeletonAnimation has collected.
    refreshState();
    scheduleUpdate();
    return true;
}

void CustomHeroAvatar::createSkeletonAnimation() {
    const Speaker* speaker = findSpeaker(m_role);
    if (!speaker) return;
    // Anybody may speak in any scene, while a scene loads the faces of its own figures only.
    if (speaker->atlas) engine::SpriteFrameCache::shared().add(speaker->atlas->loadPath);
    m_skeleton =
        SkeletonFactory::sharedManager()->createSkeleton(*speaker->skeleton, m_role == kWitch, true, true);
    if (!m_skeleton) return;

    m_skeleton->setScale(speaker->scale);
    // Works on m_skeleton, so it has to follow its creation.
    if (speaker->hero) updateAvatarIndex(speaker->hero, speaker->face);
    for (const char* name : kLadyHiddenBones) {
        Bone* bone = m_role == kLady ? m_skeleton->findBone(name) : nullptr;
        if (!bone) continue;
        bone->setEnable(false);
        bone->setActive(false);  // or the next animation shows it again
    }
    for (const char* name : kIdleAnimations) {
        // A name for which no player comes back is skipped, so m_players holds no null but may be
        // empty.
        if (AnimationPlayer* player = m_skeleton->createAnimationPlayer(name, false))
            m_players.push_back(player);
    }
}

void CustomHeroAvatar::addPortrait(const ImageData& frame, const ImageData& clip) {
    engine::Sprite* rim = ResourceDataHelper::createSpirte(frame);
    // The 1 puts the rim above the window, so it covers the edge of the clipped figure and is not
    // clipped itself.
    addChild(rim, 1);

    auto* window = engine::make<engine::ClippingNode>(ResourceDataHelper::createSpirte(clip), kClipThreshold);
    addChild(window);
    engine::Sprite* floor = ResourceDataHelper::createSpirte(image_ui_hero_head_floorboard);
    floor->setScale(kFloorScale);
    // Added before the skeleton, so that it lies behind it.
    window->addChild(floor);
    // A bust stands on its position.
    m_skeleton->setPositionY(-rim->getContentSize().height / 2);
    window->addChild(m_skeleton);
}

void CustomHeroAvatar::updateAvatarIndex(GlobalType* hero, int index) {
    if (!m_skeleton) return;
    // Faces do not add up: the skin of the one before is taken off first. Without a hero, or with
    // an index that has no configuration, the skeleton stays as the reset leaves it.
    m_skeleton->resetSkin();
    const HeroFaceConfig* face =
        hero ? BattleConfigs::sharedConfigs()->getHeroFaceConfig(hero, index) : nullptr;
    if (!face) return;
    if (face->showSkin) face->showSkin->attach(*m_skeleton);
    if (face->hideSkin) face->hideSkin->detach(*m_skeleton);
}

void CustomHeroAvatar::refreshState() {
    // Without any idle animation no player becomes current, and update then has nothing to do.
    if (!m_players.empty()) play(m_players.front());
}

// Needs at least one player. update calls it only when a current one has ended, and that one came
// from m_players.
void CustomHeroAvatar::displayNextAnimation() {
    const auto any = static_cast<std::size_t>(randomFloat(0, static_cast<float>(m_players.size())));
    play(m_role == kLady ? m_players.back() : m_players[any]);
}

void CustomHeroAvatar::play(AnimationPlayer* player) {
    m_currentPlayer = player;
    // The same player may be chosen twice in a row, as happens with the lady, so it is reset
    // before it plays.
    player->reset(false);
    player->play();
}

void CustomHeroAvatar::setScale(float scale) {
    // Replaces the scale from the speaker's row instead of multiplying it: after setScale(1) a
    // figure of 1.25 stands at 1. Rim, window and floor keep their size.
    if (m_skeleton) m_skeleton->setScale(scale);
}

void CustomHeroAvatar::update(float seconds) {
    // The player's update returns false once it has ended, and the next one starts within the same
    // call.
    if (m_currentPlayer && !m_currentPlayer->update(seconds)) displayNextAnimation();
}
