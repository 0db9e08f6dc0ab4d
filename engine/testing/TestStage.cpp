/*
 * Builds a complete stage for a test by putting a settable clock, fixed text and recording
 * services in place of the real ones, then running an empty scene. Input goes to the director's
 * queue, and `step` moves the clock and runs the frames that deliver it. The replacements live in
 * State, so the destructor takes the director down first and unhooks them afterwards.
 */
#include "engine/testing/TestStage.h"

#include "engine/data/Files.h"
#include "engine/draw/Recorder.h"
#include "engine/draw/TextureCache.h"
#include "engine/input/InputQueue.h"
#include "engine/sprites/SpriteFrameCache.h"
#include "engine/stage/Director.h"
#include "engine/testing/FixedText.h"
#include "engine/testing/RecordingAudio.h"
#include "engine/testing/RecordingPlatform.h"

#include <map>
#include <stdlib.h>

namespace engine {
namespace {

// Keeps calendar time and steady time apart, both in microseconds, so that a test can set the date
// without making measured durations jump.
class SetClock : public Clock {
public:
    [[nodiscard]] std::int64_t microseconds() const override { return now; }
    [[nodiscard]] std::int64_t steadyMilliseconds() const override { return sinceStart / 1000; }

    std::int64_t now = 1'400'000'000'000'000;
    std::int64_t sinceStart = 1'000'000;
};

std::filesystem::path makeFolder() {
    // `mkdtemp` writes the unique name over the X's, so it needs a string that can be changed.
    std::string name = std::filesystem::temp_directory_path() / "stage-XXXXXX";
    std::filesystem::path folder = mkdtemp(name.data());
    std::filesystem::create_directories(folder / "package");
    std::filesystem::create_directories(folder / "writable");
    return folder;
}

}  // namespace

struct TestStage::State {
    SetClock clock;
    FixedText text;
    RecordingPlatform platform;
    RecordingAudio audio;
    std::filesystem::path folder = makeFolder();
    // Owned by the director as its renderer; this pointer only gives tests access.
    Recorder* recorder = nullptr;
    // A map leaves its elements in place, so a Finger reference stays valid when further ids are
    // added.
    std::map<int, Finger> fingers;
};

TestStage::TestStage(float width, float height) : m_state(std::make_unique<State>()) {
    // The replacements come before the new director, so that anything it asks for while starting
    // already gets them.
    Clock::replace(&m_state->clock);
    TextSource::replace(&m_state->text);
    Platform::replace(&m_state->platform);
    AudioPlayer::replace(&m_state->audio);
    Files::setPackagePath(package());
    Files::setWritablePath(writable());
    // Nothing of an earlier stage is left.
    Director::only().reset();
    Director& director = Director::shared();
    auto recorder = std::make_unique<Recorder>();
    // Taken before the move, which leaves the local pointer empty.
    m_state->recorder = recorder.get();
    director.setRenderer(std::move(recorder));
    director.setFrameSize({width, height});
    director.run(make<Scene>());
    // A frame of no length lets the scene come up without moving the clock.
    director.frame(0);
}

TestStage::~TestStage() {
    // The order matters: scenes end and pending releases are drained while the caches, the
    // director and the replaced services still exist. The services are unhooked last, before State
    // dies with the objects they point to.
    Director::shared().end();
    AutoreleaseScope::drain();
    SpriteFrameCache::shared().removeAll();
    TextureCache::shared().removeAll();
    Files::setDecoder(nullptr);
    Director::only().reset();
    Clock::replace(nullptr);
    TextSource::replace(nullptr);
    Platform::replace(nullptr);
    AudioPlayer::replace(nullptr);
    // With an error code a failed removal does not throw, which would end the program in a
    // destructor.
    std::error_code ignored;
    std::filesystem::remove_all(m_state->folder, ignored);
}

Scene* TestStage::scene() const {
    return Director::shared().getRunningScene();
}

Recorder& TestStage::recorder() const {
    return *m_state->recorder;
}

RecordingPlatform& TestStage::platform() const {
    return m_state->platform;
}

RecordingAudio& TestStage::audio() const {
    return m_state->audio;
}

std::filesystem::path TestStage::package() const {
    return m_state->folder / "package";
}

std::filesystem::path TestStage::writable() const {
    return m_state->folder / "writable";
}

void TestStage::step(float seconds, int frames) {
    for (int i = 0; i < frames; ++i) {
        // Adding a half rounds to the nearest microsecond: 1/60 s becomes 16667, not 16666.
        const auto passed = static_cast<std::int64_t>(seconds * 1e6 + 0.5);
        // The clock moves first, so code inside the frame reads the time at its end.
        m_state->clock.now += passed;
        m_state->clock.sinceStart += passed;
        Director::shared().frame(seconds);
    }
}

void TestStage::stepFrames(int frames) {
    step(static_cast<float>(Director::shared().getFrameInterval()), frames);
}

void TestStage::setTime(std::int64_t seconds) {
    // Steady time stays as it is.
    m_state->clock.now = seconds * 1'000'000;
}

// --- The player ---

TestStage::Finger& TestStage::Finger::down(float x, float y) {
    m_at = {x, y};
    Director::shared().getInput().fingerDown(m_id, m_at);
    return *this;
}

TestStage::Finger& TestStage::Finger::move(float x, float y) {
    m_at = {x, y};
    Director::shared().getInput().fingerMoved(m_id, m_at);
    return *this;
}

TestStage::Finger& TestStage::Finger::up() {
    // Lifts where the last `down` or `move` left the finger.
    Director::shared().getInput().fingerUp(m_id, m_at);
    return *this;
}

TestStage::Finger& TestStage::touch(int id) {
    // An id seen before gives back the same finger, with its last position.
    return m_state->fingers.try_emplace(id, Finger(id)).first->second;
}

void TestStage::tap(float x, float y) {
    touch().down(x, y);
    stepFrames();
    touch().up();
    stepFrames();
}

void TestStage::drag(Point from, Point to, int steps) {
    touch().down(from.x, from.y);
    stepFrames();
    for (int i = 1; i <= steps; ++i) {
        // Starting at 1 avoids repeating the starting point, and the last step lands on `to`: from
        // 0 to 100 in 5 steps gives 20, 40, 60, 80, 100. With 0 steps the finger lifts at `from`.
        const Point at = from + (to - from) * (static_cast<float>(i) / static_cast<float>(steps));
        touch().move(at.x, at.y);
        stepFrames();
    }
    touch().up();
    stepFrames();
}

void TestStage::back() {
    Director::shared().getInput().back();
}

void TestStage::type(const std::string& text) {
    Director::shared().getInput().text(text);
}

void TestStage::returnKey() {
    Director::shared().getInput().returnKey();
}

}  // namespace engine
