#pragma once

#include "engine/base/Object.h"

#include <array>
#include <optional>

class AnimationPlayer;
class GlobalType;
class ImageData;
class Skeleton;

namespace engine {
class Node;
}

/// The living head of a hero, which idles in three ways. No node itself: its owner holds it, lays it into a
/// widget and calls `update` every frame.
///
///     m_avatar = HeroAvatarUI::create();
///     m_avatar->setHeroType(type, face);
///     m_avatar->setLayout(widget, image_ui_heroframe_clip);
class HeroAvatarUI : public engine::Object {
public:
    HeroAvatarUI();
    ~HeroAvatarUI() override;
    [[nodiscard]] static HeroAvatarUI* create() { return engine::make<HeroAvatarUI>(); }
    bool init() { return true; }

    /// In place of the hero before; one without a head shows nothing. He looks to the right unless told.
    void setHeroType(GlobalType* heroType, int face, bool looksLeft = false);
    /// Another face for the same hero.
    void updateAvatarIndex(int face);
    /// Centres it in the widget, cut to the shape of the mask.
    void setLayout(engine::Node* widget, const ImageData& mask);

    void setSkeletonScale(float scale);
    [[nodiscard]] float getSkeletonScale() const { return m_skeletonScale; }

    /// Begins one of the three animations, counted from 0.
    void showNormalAnimation(int index);
    /// Begins one by chance, mostly the first.
    void displayNextAnimation();
    void update(float seconds) override;

protected:
    engine::Ref<Skeleton> m_skeleton;      ///< null without a hero
    AnimationPlayer* m_current = nullptr;  ///< null when none runs

private:
    void showSkeleton();

    std::array<AnimationPlayer*, 3> m_players{};
    engine::Ref<engine::Node> m_window;
    GlobalType* m_heroType = nullptr;
    std::optional<int> m_face;
    float m_skeletonScale = 1;
    float m_floor = 0;  // the window's lower edge, on which the bust stands
};
