#pragma once

class Skeleton;

/// The tint of a unit: the mark of a drag lies over that of what it suffers, and death ends both. Types are
/// those of `RenderUnitHelper::ColorType`.
class RenderUnitColor {
public:
    /// The skeleton outlives it.
    explicit RenderUnitColor(Skeleton& skeleton) : m_skeleton(skeleton) {}

    /// 0 takes the mark away.
    void showExternal(int type);
    void showUnitAttach(int type);
    [[nodiscard]] int getAttachType() const { return m_attach; }

    /// The body lies for a while, then darkens and fades.
    void showDeadColor();
    void update(float dt);
    [[nodiscard]] bool isDeadColorEnd() const { return m_deadTime <= 0; }

private:
    static constexpr float kLyingTime = 1.25f;
    static constexpr float kFadeTime = 1;

    void apply();

    Skeleton& m_skeleton;
    int m_external = 0;
    int m_attach = 0;
    bool m_isDead = false;
    float m_deadTime = kLyingTime + kFadeTime;  ///< until it is gone
};
