/*
 * Moves and draws short-lived pictures. Once the node has entered, `update` ages and moves the
 * living particles, removes the expired ones and lets `emit` add new ones from the settings;
 * `draw` then builds one quad for each and sends them all in one call. What varies is drawn at
 * birth and stored in the particle, so later changes of the settings reach only new ones, except
 * gravity and blending, which are read in every frame.
 */
#include "engine/sprites/ParticleSystem.h"

#include "engine/data/Files.h"
#include "engine/data/PropertyList.h"
#include "engine/draw/TextureCache.h"
#include "engine/stage/Director.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <numbers>
#include <random>

namespace engine {
namespace {

constexpr float kRadians = std::numbers::pi_v<float> / 180;

/// -1 to 1. The game's own draws must not depend on what is drawn.
float randomShare() {
    // The generator has its default seed and serves all systems, so the sequence of numbers is the
    // same in each run.
    static std::minstd_rand generator;
    return static_cast<float>(generator()) / static_cast<float>(std::minstd_rand::max()) * 2 - 1;
}

// A value of 60 with a variance of 20 gives 40 to 80.
float pick(const ParticleSystem::Varied<float>& setting) {
    return setting.value + setting.variance * randomShare();
}

ParticleSystem::Color pick(const ParticleSystem::Varied<ParticleSystem::Color>& setting) {
    const auto channel = [](float value, float variance) {
        // Each channel has its own draw, so a variance can change the hue as well as the
        // brightness. The result is kept within 0 to 1.
        return std::clamp(value + variance * randomShare(), 0.0f, 1.0f);
    };
    return {channel(setting.value.r, setting.variance.r), channel(setting.value.g, setting.variance.g),
            channel(setting.value.b, setting.variance.b), channel(setting.value.a, setting.variance.a)};
}

// Reading a description: what it does not name keeps its value.

void read(const PropertyList& list, const std::string& key, float& value) {
    value = list.getNumber(key, value);
}

void read(const PropertyList& list, const std::string& key, Point& value) {
    const PropertyList& point = list.get(key);
    value = {point.getNumber("x", value.x), point.getNumber("y", value.y)};
}

void read(const PropertyList& list, const std::string& key, ParticleSystem::Color& value) {
    const PropertyList& color = list.get(key);
    value = {color.getNumber("r", value.r), color.getNumber("g", value.g), color.getNumber("b", value.b),
             color.getNumber("a", value.a)};
}

template <class T>
void read(const PropertyList& list, const std::string& key, ParticleSystem::Varied<T>& value) {
    // The default variance belongs to the default value, so naming a value drops it before the key
    // with "Variance" is read. Life starts as 3 ± 1; a file with only "life" = 5 gives exactly 5.
    if (list.has(key)) value.variance = {};
    read(list, key, value.value);
    read(list, key + "Variance", value.variance);
}

}  // namespace

bool ParticleSystem::init(int maximum) {
    m_maximum = static_cast<std::size_t>(std::max(maximum, 0));
    m_particles.reserve(m_maximum);
    m_quads.reserve(m_maximum);
    // `emit` multiplies this by -1 to 1, so half the width to either side covers the whole window.
    m_settings.positionVariance = {Director::shared().getWindowSize().width / 2, 0};
    return true;
}

void ParticleSystem::onEnter() {
    Node::onEnter();
    scheduleUpdate();
}

bool ParticleSystem::init(const std::string& description) {
    const std::string path = Files::fullPath(description);
    const PropertyList list = PropertyList::read(path);
    // Returns before anything is changed, so the system stays as it was.
    if (list.getEntries().empty()) return false;
    init(std::clamp(static_cast<int>(list.getNumber("max", 200)), 0, kMaximum));
    // Takes back the window-wide spread that the other `init` has just set: a described system
    // starts from a point unless the file says otherwise.
    m_settings.positionVariance = {};
    read(list, "rate", m_settings.rate);
    read(list, "duration", m_settings.duration);
    m_settings.additive = list.getFlag("additive");
    read(list, "positionVariance", m_settings.positionVariance);
    read(list, "life", m_settings.life);
    read(list, "angle", m_settings.angle);
    read(list, "speed", m_settings.speed);
    read(list, "gravity", m_settings.gravity);
    read(list, "startSize", m_settings.startSize);
    read(list, "endSize", m_settings.endSize);
    read(list, "startSpin", m_settings.startSpin);
    read(list, "endSpin", m_settings.endSpin);
    read(list, "startColor", m_settings.startColor);
    read(list, "endColor", m_settings.endColor);
    read(list, "tiltX", m_settings.tiltX);
    read(list, "tiltY", m_settings.tiltY);
    setContentSize({list.getNumber("width"), list.getNumber("height")});

    if (!list.has("texture")) return true;
    const std::string picture = std::filesystem::path(path).replace_filename(list.getText("texture"));
    const Ref<Texture> texture = TextureCache::shared().load(picture);
    if (list.has("rect")) {
        const PropertyList& rect = list.get("rect");
        setTexture(texture,
                   {rect.getNumber("x"), rect.getNumber("y"), rect.getNumber("w"), rect.getNumber("h")});
    } else {
        setTexture(texture);
    }
    return true;
}

void ParticleSystem::setTexture(Texture* texture) {
    m_frame = make<SpriteFrame>(texture);
}

void ParticleSystem::setTexture(Texture* texture, const Rect& rect) {
    m_frame = make<SpriteFrame>(texture, rect);
}

// Also drops the unpaid fraction in `m_due` and the time that counts towards the duration, so a
// run that had ended starts in full.
void ParticleSystem::restart() {
    m_particles.clear();
    m_elapsed = 0;
    m_due = 0;
    m_emitting = true;
}

void ParticleSystem::stop() {
    m_emitting = false;
}

void ParticleSystem::emit() {
    const float angle = pick(m_settings.angle) * kRadians;
    const float speed = pick(m_settings.speed);
    // A turn about an axis is shown as a narrowing by its cosine: a limit of 60 degrees gives
    // factors from 0.5 to 1. Turning about the y axis narrows the width, which is why `tiltY`
    // comes first in `.tilt`.
    const auto tilt = [](float limit) { return std::cos(limit * randomShare() * kRadians); };
    m_particles.push_back({
        .origin = getPosition(),
        .position = {m_settings.positionVariance.x * randomShare(),
                     m_settings.positionVariance.y * randomShare()},
        .velocity = {std::cos(angle) * speed, std::sin(angle) * speed},
        .age = 0,
        .life = std::max(pick(m_settings.life), 0.01f),
        .startSize = std::max(pick(m_settings.startSize), 0.0f),
        .endSize = std::max(pick(m_settings.endSize), 0.0f),
        .startSpin = pick(m_settings.startSpin),
        .endSpin = pick(m_settings.endSpin),
        .startColor = pick(m_settings.startColor),
        .endColor = pick(m_settings.endColor),
        .tilt = {tilt(m_settings.tiltY), tilt(m_settings.tiltX)},
    });
}

// Old particles are moved and removed before new ones come, so freed places can be filled in the
// same step and newcomers are first drawn at age 0.
void ParticleSystem::update(float seconds) {
    for (Particle& particle : m_particles) {
        particle.age += seconds;
        particle.velocity += m_settings.gravity * seconds;
        particle.position += particle.velocity * seconds;
    }
    std::erase_if(m_particles, [](const Particle& particle) { return particle.age >= particle.life; });

    if (!m_emitting) return;
    m_elapsed += seconds;
    // The step that passes the duration still emits its share below; the next one stops at the
    // check above. A negative duration never ends.
    if (m_settings.duration >= 0 && m_elapsed > m_settings.duration) m_emitting = false;
    // `m_due` carries fractions between frames: at 50 a second and 60 frames a second each adds
    // about 0.83, so the first emits none and the second one, leaving about 0.67.
    for (m_due += m_settings.rate * seconds; m_due >= 1; --m_due) {
        if (m_particles.size() == m_maximum) {
            // Forgets the backlog while the system is full; otherwise it would burst out as soon
            // as places became free.
            m_due = 0;
            return;
        }
        emit();
    }
}

void ParticleSystem::draw(Renderer& renderer) {
    if (!m_frame || m_particles.empty()) return;
    Quad picture;
    SpriteFrame::setTextureCoordinates(picture, *m_frame->getTexture(), m_frame->getRect(),
                                       m_frame->isTurned());
    const Color3B tint = getDisplayedColor();
    const float opacity = static_cast<float>(getDisplayedOpacity());
    // Free particles began where the emitter was: that way is brought from the parent's space into ours.
    Affine fromParent = nodeToParent().inverted();
    // Only turning and scaling matter here, since a difference between two positions is brought
    // over, not a place.
    fromParent.tx = fromParent.ty = 0;

    m_quads.clear();
    for (const Particle& particle : m_particles) {
        // `emit` keeps `life` at 0.01 or more, so this never divides by zero.
        const float share = particle.age / particle.life;
        const auto now = [share](float start, float end) { return std::lerp(start, end, share); };
        Point middle = particle.position;
        if (m_positionType == PositionType::Free) {
            // If the emitter has moved from x = 100 to 130 and is neither turned nor scaled, this
            // adds -30, and the particle stays where it was in the parent.
            middle += fromParent.apply(particle.origin - getPosition());
        }
        const float half = now(particle.startSize, particle.endSize) / 2;
        const float spin = now(particle.startSpin, particle.endSpin) * kRadians;
        // Half of the width and of the height as turned arrows.
        const Point right = Point{std::cos(spin), -std::sin(spin)} * (half * particle.tilt.x);
        // At a spin of 90 degrees `right` points down and `up` points right, which is a clockwise
        // turn.
        const Point up = Point{std::sin(spin), std::cos(spin)} * (half * particle.tilt.y);

        // Runs from 0 to 255, as the node's opacity is already in it.
        const float alpha = now(particle.startColor.a, particle.endColor.a) * opacity;
        const auto channel = [&](float start, float end, int own) {
            // Multiplying by `alpha` premultiplies the colour: full red at half alpha under a
            // white tint is 1 * 127.5 * 255 / 255, stored as 127.
            return static_cast<std::uint8_t>(now(start, end) * alpha * static_cast<float>(own) / 255);
        };
        picture.setColor({channel(particle.startColor.r, particle.endColor.r, tint.r),
                          channel(particle.startColor.g, particle.endColor.g, tint.g),
                          channel(particle.startColor.b, particle.endColor.b, tint.b),
                          static_cast<std::uint8_t>(alpha)});
        const auto place = [](Vertex& corner, Point point) {
            corner.x = point.x;
            corner.y = point.y;
        };
        place(picture.topLeft, middle - right + up);
        place(picture.bottomLeft, middle - right - up);
        place(picture.topRight, middle + right + up);
        place(picture.bottomRight, middle + right - up);
        // `picture` is copied and reused: its texture coordinates hold for all particles, while
        // colours and corners are set anew for each.
        m_quads.push_back(picture);
    }
    // Adds the premultiplied colours to what is already there, so overlapping particles grow
    // brighter.
    constexpr Blend kAdditive{1, 1};  // GL_ONE, GL_ONE
    renderer.drawQuads(m_quads, m_frame->getTexture(), m_settings.additive ? kAdditive : Blend(),
                       getProgram());
}

}  // namespace engine
