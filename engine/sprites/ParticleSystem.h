#pragma once

#include "engine/sprites/SpriteFrame.h"
#include "engine/stage/Node.h"

#include <vector>

namespace engine {

/// Many small pictures that fly and fade: smoke, fire, snow. Its position is where they come from.
///
/// Only for looks: nothing about single particles can be asked, and they have random numbers of their own.
class ParticleSystem : public Node {
public:
    /// Red, green, blue and alpha, 0 to 1, not premultiplied.
    struct Color {
        float r = 0, g = 0, b = 0, a = 0;
    };
    /// Each particle gets a value at most `variance` away from the middle one.
    template <class T>
    struct Varied {
        T value{};
        T variance{};
    };
    /// Lengths in units, times in seconds, angles in degrees. May be changed at any time; living particles
    /// keep what they began with. As they stand: white snow that fades away.
    struct Settings {
        float rate = 50;        ///< particles a second
        float duration = -1;    ///< how long new ones come; -1 for ever
        bool additive = false;  ///< brightens what lies beneath, as fire does
        Point positionVariance;
        Varied<float> life{3, 1};
        Varied<float> angle{-90, 5};  ///< where they fly: 0 right, 90 up
        Varied<float> speed{60, 20};
        Point gravity;  ///< units a second, each second
        Varied<float> startSize{10, 5}, endSize{10, 5};
        Varied<float> startSpin, endSpin;  ///< clockwise
        Varied<Color> startColor{{1, 1, 1, 1}, {}}, endColor{{1, 1, 1, 0}, {}};
        float tiltX = 0, tiltY = 0;  ///< each is seen turned about these axes by a random angle up to this
    };
    enum class PositionType {
        Free,      ///< particles stay behind when the emitter moves within its parent
        Relative,  ///< particles move with it
    };

    /// `maximum` particles at a time. As it stands, they fall from the whole width of the window.
    bool init(int maximum = 200);
    /// From an XML property list; false when it is missing or broken. Keys are the names of the settings, a
    /// variance as "lifeVariance" (0 where only the value is named), points as {"x", "y"}, colours as {"r",
    /// "g", "b", "a"}; further "max", "width" and "height" (the node's content size), "texture" (a file
    /// beside it) and "rect" ({"x", "y", "w", "h"}, a part of it).
    bool init(const std::string& description);

    [[nodiscard]] Settings& getSettings() { return m_settings; }
    /// The picture of every particle. Without one nothing is seen.
    void setFrame(SpriteFrame* frame) { m_frame = frame; }
    /// The whole texture, or a part of it in pixels from the top left.
    void setTexture(Texture* texture);
    void setTexture(Texture* texture, const Rect& rect);
    void setPositionType(PositionType type) { m_positionType = type; }

    /// Begins anew, without the particles there are. A new system has begun.
    void restart();
    /// No new particles; those there are live to their end.
    void stop();

    void onEnter() override;
    void update(float seconds) override;
    void draw(Renderer& renderer) override;

private:
    struct Particle {
        Point origin;  // where the emitter was, in its parent's space
        Point position;
        Point velocity;
        float age, life;
        float startSize, endSize;
        float startSpin, endSpin;
        Color startColor, endColor;
        Point tilt;  // factors on width and height
    };

    static constexpr int kMaximum = 10000;  // more in a file is a mistake

    void emit();

    Settings m_settings;
    Ref<SpriteFrame> m_frame;
    std::vector<Particle> m_particles;
    std::vector<Quad> m_quads;
    std::size_t m_maximum = 0;
    PositionType m_positionType = PositionType::Free;
    float m_elapsed = 0;
    float m_due = 0;  // particles that should have come by now
    bool m_emitting = true;
};

}  // namespace engine
