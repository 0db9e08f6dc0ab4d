/*
 * Reads each skeleton file once, keeps the results for the life of the process and builds
 * skeletons from them. The first call of sharedManager fills m_resourceMap, which owns the data,
 * and then m_typeMap, which only points into it. The creating methods look data up in one of these
 * maps and end in the same local create, so missing data comes out as a null skeleton.
 */
#include "skeleton/SkeletonFactory.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigsManager.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/utils/RunningTestGuard.h"
#include "Classes/war/ui/MangoOddData.h"
#include "engine/base/Log.h"
#include "skeleton/AnimationPlayer.h"
#include "skeleton/Skeleton.h"
#include "skeleton/SkeletonReader.h"
#include "skeleton/SkinData.h"

namespace {

const ResourceData* findFile(const std::string& name) {
    return ResourceData::GetResourceDataByNameAndType(name.c_str(), "spine");
}

/// The player's heroes have files of their own kind.
std::string fileOf(const GlobalType& unitType) {
    // Heroes are told by a type id that is not negative. Any other unit named "x" is looked up as
    // "war_unit_x".
    return (GlobalType::getHeroTypeId(&unitType) >= 0 ? "war_" : "war_unit_") + unitType.name;
}

void logMissing(const std::string& name) {
    engine::Log::line("the skeleton %s is missing", name.c_str());
}

// Takes null data as the answer to a failed lookup, so callers need no check of their own. The
// skin is reset last, once drawing and bones are set up.
Skeleton* create(const SkeletonData* data, bool flipX, bool ownDraw, bool activeAll) {
    if (!data) return nullptr;
    auto* skeleton = new Skeleton(data, flipX);
    if (ownDraw) skeleton->setOwnDraw();
    if (activeAll) skeleton->activeAllBones(true);
    skeleton->resetSkin();
    return skeleton;
}

}  // namespace

SkeletonFactory::SkeletonFactory() = default;
SkeletonFactory::~SkeletonFactory() = default;

SkeletonFactory* SkeletonFactory::sharedManager() {
    // Lives until the process ends, since skeletons point into its files.
    static auto* const instance = new SkeletonFactory;
    // The battle's tables ask for the instance while it is being filled, hence the recursive lock.
    const std::lock_guard lock(instance->m_initMutex);
    if (!instance->m_initiated) {
        // Set before init runs: a nested call on the same thread passes the recursive lock, and
        // must get the half-filled instance instead of starting init again.
        instance->m_initiated = true;
        instance->init();
    }
    return instance;
}

void SkeletonFactory::init() {
    const RunningTestGuard guard("init", true);
    // Must come first, since the loop below takes its data from m_resourceMap.
    initSkeletonCacheFromResouce();
    for (const GlobalType* unitType : *GlobalType::s_enums) {
        if (const ResourceData* file = findFile(fileOf(*unitType))) {
            // Null is stored when the file is listed but could not be read, which getSkeletonData
            // answers just like an unknown type.
            m_typeMap[unitType] = getSkeletonData(*file);
        }
    }
    MangoOddData::initiate();
}

void SkeletonFactory::initSkeletonCacheFromResouce() {
    std::vector<ResourceData*> files;
    ResourceData::GetResourceDataByType(files, ResourceData::kSpine);
    for (const ResourceData* file : files)
        m_resourceMap[file] = SkeletonReader::load(file->loadPath);
}

const SkeletonData* SkeletonFactory::getSkeletonData(const ResourceData& resource) const {
    const auto found = m_resourceMap.find(&resource);
    return found == m_resourceMap.end() ? nullptr : found->second.get();
}

const SkeletonData* SkeletonFactory::getSkeletonData(const GlobalType* unitType) const {
    const auto found = m_typeMap.find(unitType);
    return found == m_typeMap.end() ? nullptr : found->second;
}

Skeleton* SkeletonFactory::createSkeleton(const ResourceData& resource, bool flipX, bool ownDraw,
                                          bool activeAll) const {
    const SkeletonData* data = getSkeletonData(resource);
    if (!data) logMissing(resource.name);
    return create(data, flipX, ownDraw, activeAll);
}

Skeleton* SkeletonFactory::createSkeleton(const std::string& name) const {
    const ResourceData* file = findFile(name);
    if (!file) logMissing(name);
    return file ? createSkeleton(*file, false, true, true) : nullptr;
}

Skeleton* SkeletonFactory::createAvatarSkeleton(const GlobalType* heroType, bool flag) const {
    const bool isPlayable = heroType == &GlobalType::hero_orcthunder ||
                            heroType == &GlobalType::hero_soulblade || heroType == &GlobalType::hero_magister;
    const ResourceData* file = isPlayable ? findFile("ui_head_" + heroType->name) : nullptr;
    return file ? createSkeleton(*file, !flag, true, true) : nullptr;
}

void SkeletonFactory::createSkeletonAndAnimation(const ResourceData& resource, Skeleton*& skeleton,
                                                 AnimationPlayer*& player, bool ownDraw) const {
    // Cleared first, so that the caller's old pointer does not outlast a failure.
    player = nullptr;
    skeleton = createSkeleton(resource, false, ownDraw, true);
    if (skeleton) {
        player = skeleton->createAnimationPlayer(kDefaultAni, false);
    } else {
        engine::Log::assertion("skeleton is null!!", __FILE__, __func__, __LINE__);
    }
}

Skeleton* SkeletonFactory::createSkeletonByType(ClassType* classType, bool flipX, SpineBatch* batch) const {
    const SkeletonData* data = classType ? getSkeletonData(classType->toUnitType()) : nullptr;
    // No bone is switched on here; the skin attached below does that for the bones it names, if it
    // is forced or they are skin slots.
    Skeleton* skeleton = create(data, flipX, !batch, false);
    if (!skeleton) return nullptr;
    if (batch) skeleton->setSpineBatch(batch);
    if (const SkinData* skin = Singleton<ConfigsManager>::sharedInstance().getSkinDataByClass(classType)) {
        skin->attach(*skeleton);
    }
    // Needed again, as the reset within create ran before the skin was attached.
    skeleton->resetSkin();
    return skeleton;
}
