#pragma once

#include <memory>
#include <vector>

class Skeleton;

namespace Json {
class Value;
}

/// Shows one of a bone's attachments.
struct AttachForBone {
    int bone = 0;
    int attachment = -1;  ///< -1 hides the bone's image
};

/// A skin that configuration tables hold for skeletons to put on.
struct SkinData {
    std::vector<AttachForBone> pairs;
    bool forced = false;

    /// Reads [{"b": bone, "a": attachment}, ...]; null when the value is null, as for a missing key. The
    /// indices are as the file has them: whoever puts the skin on knows the skeleton's bones and checks.
    [[nodiscard]] static std::unique_ptr<SkinData> createFromJson(const Json::Value& array, bool forced);

    /// Puts it on. A forced skin switches its bones on; another one only those that are there for skins.
    /// Pairs that name no bone of this skeleton are left out.
    void attach(Skeleton& skeleton) const;
    void detach(Skeleton& skeleton) const;
};
