#pragma once

#include "engine/stage/Node.h"

#include <string>
#include <vector>

class AnimationPlayer;
class GlobalType;
class ImageData;
class Skeleton;

/// A character who speaks, kept alive by idle animations: the landlady as she is, all others in a frame
/// whose middle is the avatar's position. It moves by itself while it is on the stage.
///
/// The roles are listed in the source. "self" is the player's hero; an unknown one has no picture.
class CustomHeroAvatar : public engine::Node {
public:
    static constexpr char kLady[] = "lady";
    static constexpr char kWitch[] = "witch";
    static constexpr char kNobody[] = "none";

    /// `clip` is opaque where the frame shows the speaker. Null without a role or one of the pictures.
    [[nodiscard]] static CustomHeroAvatar* create(const std::string& role, const ImageData* frame,
                                                  const ImageData* clip) {
        return engine::make<CustomHeroAvatar>(role, frame, clip);
    }
    virtual bool init(const std::string& role, const ImageData* frame, const ImageData* clip);

    /// Null for a role without a picture.
    [[nodiscard]] Skeleton* getSkeleton() const { return m_skeleton; }
    /// Gives a hero one of his faces.
    void updateAvatarIndex(GlobalType* hero, int index);
    /// Begins again with the first animation.
    void refreshState();
    /// Scales the speaker, not the frame.
    void setScale(float scale) override;
    void update(float seconds) override;

private:
    void createSkeletonAnimation();
    void addPortrait(const ImageData& frame, const ImageData& clip);
    void displayNextAnimation();
    void play(AnimationPlayer* player);

    std::string m_role;
    Skeleton* m_skeleton = nullptr;
    std::vector<AnimationPlayer*> m_players;  // the skeleton's
    AnimationPlayer* m_currentPlayer = nullptr;
};
