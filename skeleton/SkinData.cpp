/*
 * Reads skins from JSON and puts them on a skeleton or takes them off, pair by pair. Bone indices
 * are checked only at that moment, against the skeleton at hand, so one skin can serve different
 * skeletons.
 */
#include "skeleton/SkinData.h"

#include "Classes/utils/JsonUtil.h"
#include "skeleton/Skeleton.h"

namespace {

Bone* boneOf(Skeleton& skeleton, const AttachForBone& pair) {
    std::vector<Bone>& bones = skeleton.getBones();
    return pair.bone >= 0 && pair.bone < static_cast<int>(bones.size()) ? &bones[pair.bone] : nullptr;
}

}  // namespace

std::unique_ptr<SkinData> SkinData::createFromJson(const Json::Value& array, bool forced) {
    if (array.isNull()) return nullptr;
    auto skin = std::make_unique<SkinData>();
    skin->forced = forced;
    for (const Json::Value& pair : array) {
        // A missing "a" gives -1, which hides the picture.
        skin->pairs.push_back(
            {JsonUtil::asInt(JsonUtil::member(pair, "b")), JsonUtil::GetWithDefault(pair, "a", -1)});
    }
    return skin;
}

void SkinData::attach(Skeleton& skeleton) const {
    for (const AttachForBone& pair : pairs) {
        Bone* bone = boneOf(skeleton, pair);
        if (!bone) continue;
        if (forced || bone->getSetup().skinSlot) {
            bone->setActive(true);
            bone->setEnable(true);
        }
        bone->setAttachIndex(pair.attachment);
    }
}

void SkinData::detach(Skeleton& skeleton) const {
    for (const AttachForBone& pair : pairs) {
        Bone* bone = boneOf(skeleton, pair);
        if (!bone) continue;
        // Only a forced skin disables its bones; another one just clears their pictures. Neither
        // takes back setActive.
        if (forced) bone->setEnable(false);
        bone->setAttachIndex(-1);
    }
}
