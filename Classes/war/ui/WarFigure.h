#pragma once

#include "skeleton/Skeleton.h"

#include <string>
#include <string_view>
#include <vector>

class ResourceData;

/// A skeleton of the battlefield with the one animation that it shows now. It leaves the field with its
/// owner. An animation that the skeleton lacks is over at once.
class WarFigure {
public:
    enum Repeat { kOnce, kLoop };
    enum From { kStart, kAnywhere };

    /// Null gives a figure that shows nothing.
    explicit WarFigure(Skeleton* skeleton);
    /// With all its bones; seen once it has a batch.
    explicit WarFigure(const ResourceData& resource, bool flipX = false);
    ~WarFigure();
    WarFigure(const WarFigure&) = delete;
    WarFigure& operator=(const WarFigure&) = delete;

    [[nodiscard]] Skeleton* get() const { return m_skeleton; }
    Skeleton* operator->() const { return m_skeleton; }

    [[nodiscard]] bool has(std::string_view animation) const;
    void play(std::string_view animation, Repeat repeat = kOnce, From from = kStart);
    /// It keeps its pose.
    void stop();
    /// False when the animation has ended or was stopped.
    bool update(float dt);
    /// Whether this was played last, ended or not.
    [[nodiscard]] bool shows(std::string_view animation) const { return m_animation == animation; }
    [[nodiscard]] bool isPlaying() const;

    /// Lets a bone, the root being 0, show one of its pictures; -1 hides it.
    void setAttachment(std::size_t bone, int picture);
    /// Null, and nothing happens, without such a bone.
    Bone* enableBone(const std::string& name, bool enable);

private:
    AnimationPlayer* getPlayer(std::string_view animation);

    engine::Ref<Skeleton> m_skeleton;
    std::vector<std::pair<std::string, AnimationPlayer*>> m_players;
    std::string m_animation;
    AnimationPlayer* m_player = nullptr;
};
