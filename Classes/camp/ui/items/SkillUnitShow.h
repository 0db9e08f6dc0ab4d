#pragma once

#include "Classes/ui/controls/ClipableLayer.h"

class AnimationPlayer;

/// A little stage that plays a hero's spell again and again, with a pause between. No screen has it yet.
///
/// Some spells show the hero who casts them: his pictures must be loaded, as those of the player's own are.
class SkillUnitShow : public ClipableLayer {
public:
    static constexpr float kIdleSeconds = 3;

    [[nodiscard]] static SkillUnitShow* create(engine::Size size) {
        return engine::make<SkillUnitShow>(size);
    }
    bool init(engine::Size size);

    /// In place of the one before. A spell without a preview leaves the stage empty.
    void setSpell(int id);
    /// Plays it from its beginning.
    void start();
    void clearData();
    /// False in the pause, and on an empty stage.
    [[nodiscard]] bool isPlaying() const;

    void update(float seconds) override;

private:
    AnimationPlayer* m_player = nullptr;  ///< its skeleton is our child
    float m_idleSeconds = 0;
};
