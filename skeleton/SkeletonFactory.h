#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <string>

class AnimationPlayer;
class ClassType;
class GlobalType;
class ResourceData;
class Skeleton;
class SpineBatch;
struct SkeletonData;

/// Makes all skeletons, from files that it reads once and keeps.
///
/// The first `sharedManager` reads them, on whichever thread; all others wait for it. After that only the
/// main thread uses the factory. Skeletons are autoreleased; where something is missing, the answer is null.
class SkeletonFactory {
public:
    // Animations that skeletons share
    static constexpr char kStandAni[] = "stand";
    static constexpr char kPlayAni[] = "stand";
    static constexpr char kAttack1Ani[] = "attack_1";
    static constexpr char kAttack2Ani[] = "attack_2";
    static constexpr char kAttack3Ani[] = "attack_3";
    static constexpr char kAttackUpAni[] = "attack_up";
    static constexpr char kAttackDownAni[] = "attack_down";
    static constexpr char kWalkAni[] = "walk";
    static constexpr char kWinAni[] = "play";
    static constexpr char kLighturtAni[] = "lighthurt";
    static constexpr char kHeavyHurtAni[] = "heavyhurt";
    static constexpr char kDropAni[] = "droponfloor";
    static constexpr char kDie1Ani[] = "death_1";
    static constexpr char kDie2Ani[] = "death_2";
    static constexpr char kSpell1Ani[] = "spell_1";
    static constexpr char kSpell2Ani[] = "spell_2";
    static constexpr char kPickedUp[] = "pickedup";
    static constexpr char kDefaultAni[] = "animation";  ///< the only one of many skeletons
    static constexpr char kBornAni[] = "born";
    static constexpr char kGoneAni[] = "gone";
    static constexpr char kDispearAni[] = "dispear";
    static constexpr char kClickAni[] = "click";
    static constexpr char kClickOnAni[] = "clickon";
    static constexpr char kStunAni[] = "stun";
    static constexpr char kTouchedAni[] = "touched";
    static constexpr char kActionAni[] = "action";
    static constexpr char kTeleportAni[] = "teleport";
    static constexpr char kOtherPlayerAni[] = "otherplayer";
    static constexpr char kTab1Ani[] = "tab1";
    static constexpr char kTab2Ani[] = "tab2";
    static constexpr char kFire[] = "fire";
    static constexpr char kLightOn[] = "lighton";
    static constexpr char kLightOff[] = "lightoff";
    static constexpr char kFlashRed[] = "flash_red";
    static constexpr char kFlashGreen[] = "flash_green";
    static constexpr char kSwitchToLeft[] = "switch_left";
    static constexpr char kSwitchToRight[] = "switch_right";
    static constexpr char kRoadBlockDown[] = "roadblock_down";
    static constexpr char kRoadBlockUp[] = "roadblock_up";

    [[nodiscard]] static SkeletonFactory* sharedManager();

    /// Null when there is no such file, or it is broken.
    [[nodiscard]] const SkeletonData* getSkeletonData(const ResourceData& resource) const;
    [[nodiscard]] const SkeletonData* getSkeletonData(const GlobalType* unitType) const;

    /// Without `ownDraw` it shows nothing until it gets a batch; without `activeAll` no bone takes part yet.
    Skeleton* createSkeleton(const ResourceData& resource, bool flipX, bool ownDraw, bool activeAll) const;
    /// By the name of its file, ready to be seen.
    Skeleton* createSkeleton(const std::string& name) const;
    /// A hero's head for the status bar; it looks to the right unless `flag` is set.
    Skeleton* createAvatarSkeleton(const GlobalType* heroType, bool flag) const;
    /// With a player for `kDefaultAni`, which is at rest; both null when there is no such skeleton.
    void createSkeletonAndAnimation(const ResourceData& resource, Skeleton*& skeleton,
                                    AnimationPlayer*& player, bool ownDraw) const;
    /// A soldier or hero in the looks of the class, but heroes without clothes: see `UnitSkeletonFactory`.
    /// Without a batch it has its own.
    Skeleton* createSkeletonByType(ClassType* classType, bool flipX, SpineBatch* batch) const;

private:
    SkeletonFactory();
    ~SkeletonFactory();
    void init();
    void initSkeletonCacheFromResouce();

    std::recursive_mutex m_initMutex;
    bool m_initiated = false;
    std::map<const ResourceData*, std::unique_ptr<const SkeletonData>> m_resourceMap;
    std::map<const GlobalType*, const SkeletonData*> m_typeMap;
};
