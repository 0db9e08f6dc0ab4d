/*
 * Plays a short preview of a skill in a clipped box and repeats it after a pause. `setSpell` looks
 * the id up in `kPreviews`, builds the skeleton and starts its animation; `update` then moves it
 * on frame by frame and calls `start` again once it has rested long enough. Without a preview
 * `m_player` stays null, and the methods that use it do nothing.
 */
#include "Classes/camp/ui/items/SkillUnitShow.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonFactory.h"
#include "skeleton/UnitSkeletonFactory.h"

#include <algorithm>

namespace {

/// Either an effect, or a hero in one of his suits.
struct Preview {
    int spell;
    engine::Point at;
    // When set, it decides: the hero and the suit are then not looked at.
    const ResourceData* effect = nullptr;
    ClassType* hero = nullptr;
    int suit = 0;
    // Used for both kinds; an entry that names none plays the default one.
    const char* animation = SkeletonFactory::kDefaultAni;
};
constexpr ClassType* kSoulblade = &ClassType::hero_soulblade_none;
constexpr ClassType* kOrc = &ClassType::hero_orcthunder_none;

constexpr Preview SkillUnit_Common_SkyRock{.spell = 1000, .at = {100, 0}, .effect = &spine_ui_skill_skyrock};
constexpr Preview SkillUnit_Soulblade_FireSmash{
    .spell = 1500, .at = {200, 0}, .hero = kSoulblade, .suit = 6, .animation = "firesmash"};
constexpr Preview SkillUnit_Soulblade_SwordRise{
    .spell = 1501, .at = {160, 30}, .effect = &spine_war_effect_sword_rise};
constexpr Preview SkillUnit_Soulblade_SwordWind{
    .spell = 1502, .at = {200, 0}, .effect = &spine_ui_skill_swordwind};
constexpr Preview SkillUnit_Orcthunder_Shout{
    .spell = 1600, .at = {200, 0}, .hero = kOrc, .suit = 3, .animation = "shout_1"};
constexpr Preview SkillUnit_Orcthunder_GreatHammer{
    .spell = 1601, .at = {200, 0}, .hero = kOrc, .suit = 4, .animation = "greathammer"};
constexpr Preview SkillUnit_Orcthunder_GivenBody{
    .spell = 1602, .at = {200, 0}, .hero = kOrc, .suit = 5, .animation = "spell_1"};
constexpr Preview SkillUnit_Common_SweetSheep{
    .spell = 1700, .at = {170, 20}, .effect = &spine_ui_skill_sweetsheep};
constexpr Preview SkillUnit_NaturalCure{.spell = 1701, .at = {160, 30}, .effect = &spine_ui_skill_cure};
constexpr Preview SkillUnit_Common_IceSnow{.spell = 1702, .at = {170, 20}, .effect = &spine_ui_skill_magiice};

// The entry keeps the address of `ghost`, so it must be an object that lives as long as the table.
constexpr Preview SkillUnit_SummonGhost(int spell, engine::Point at, const ResourceData& ghost) {
    return {.spell = spell, .at = at, .effect = &ghost};
}

// Searched by spell id, so the order does not matter, but of two entries with the same id only the
// first would be found.
constexpr Preview kPreviews[] = {
    SkillUnit_Common_SkyRock,
    SkillUnit_SummonGhost(1004, {80, 20}, spine_ui_skill_ghost_pikeman),
    SkillUnit_SummonGhost(1005, {110, 20}, spine_ui_skill_ghost_orge),
    SkillUnit_SummonGhost(1006, {130, 20}, spine_ui_skill_ghost_hackbuteer),
    SkillUnit_Soulblade_FireSmash,
    SkillUnit_Soulblade_SwordRise,
    SkillUnit_Soulblade_SwordWind,
    SkillUnit_Orcthunder_Shout,
    SkillUnit_Orcthunder_GreatHammer,
    SkillUnit_Orcthunder_GivenBody,
    SkillUnit_Common_SweetSheep,
    SkillUnit_NaturalCure,
    SkillUnit_Common_IceSnow,
};

// May return null when the factory yields no skeleton; the suit is put on only if there is a hero
// to wear it.
Skeleton* createSkeleton(const Preview& preview) {
    const SkeletonFactory& factory = *SkeletonFactory::sharedManager();
    if (preview.effect) return factory.createSkeleton(*preview.effect, false, true, true);
    Skeleton* hero = factory.createSkeletonByType(preview.hero, false, nullptr);
    if (hero)
        UnitSkeletonFactory::sharedManager()->initiateHeroSkeleton(*hero, preview.hero->toUnitType(),
                                                                   preview.suit);
    return hero;
}

}  // namespace

bool SkillUnitShow::init(engine::Size size) {
    setContentSize(size);
    // Effects may reach beyond the box, so they are cut off at its edge.
    setClipAble(true);
    setCascadeOpacity(true);
    // Without this `update` would not be called, and the animation would stand still.
    scheduleUpdate();
    return true;
}

void SkillUnitShow::setSpell(int id) {
    // Comes before the search, so an id without a preview leaves the box empty instead of showing
    // the previous skill.
    clearData();
    const Preview* preview = std::ranges::find(kPreviews, id, &Preview::spell);
    // The end of the table is ruled out before the entry is dereferenced.
    Skeleton* skeleton = preview == std::end(kPreviews) ? nullptr : createSkeleton(*preview);
    if (!skeleton) return;
    skeleton->setSpBoneColorEnable(true);
    skeleton->setPosition(preview->at);
    addChild(skeleton);
    // Created without looping, so that the animation comes to an end and `update` can put the
    // pause in.
    m_player = skeleton->createAnimationPlayer(preview->animation, false);
    start();
}

void SkillUnitShow::start() {
    // The pause is counted anew for each run; otherwise the old sum would restart the animation as
    // soon as it ended.
    m_idleSeconds = 0;
    if (!m_player) return;
    m_player->reset(false);
    m_player->play();
}

void SkillUnitShow::clearData() {
    // The player belongs to the skeleton that is about to go, so the pointer is dropped first.
    m_player = nullptr;
    removeAllChildren();
}

bool SkillUnitShow::isPlaying() const {
    return m_player && m_player->isPlaying();
}

void SkillUnitShow::update(float seconds) {
    // While the animation runs, the player's `update` returns true and no idle time is counted.
    if (!m_player || m_player->update(seconds)) return;
    m_idleSeconds += seconds;
    // The pause has to be exceeded, not just reached: if it were 1 second with frames of 0.25, the
    // fourth idle frame makes exactly 1 and the fifth starts it again.
    if (m_idleSeconds > kIdleSeconds) start();
}
