#pragma once

#include "engine/base/Clock.h"
#include "engine/base/Geometry.h"
#include "engine/stage/Scene.h"

#include <cstdint>
#include <filesystem>
#include <memory>
#include <string>

namespace engine {

class Recorder;
class RecordingAudio;
class RecordingPlatform;

/// A stage without a display: an empty scene is running, what is drawn is recorded, time stands still until
/// `step`, texts measure as `FixedText` says, and files go to folders of its own that vanish with it. One at
/// a time.
class TestStage {
public:
    /// Frame and design size in one.
    explicit TestStage(float width = 960, float height = 640);
    ~TestStage();

    [[nodiscard]] Scene* scene() const;
    [[nodiscard]] Recorder& recorder() const;
    [[nodiscard]] RecordingPlatform& platform() const;
    [[nodiscard]] RecordingAudio& audio() const;
    /// Folders that `Files` reads the package from and writes to.
    [[nodiscard]] std::filesystem::path package() const;
    [[nodiscard]] std::filesystem::path writable() const;

    /// Runs `frames` frames that take `seconds` each, the clock included.
    void step(float seconds, int frames = 1);
    /// Frames of the game's present frame interval.
    void stepFrames(int frames = 1);
    /// Moves the clock alone.
    void setTime(std::int64_t seconds);

    /// A finger, in world points. Delivered in the next frame, as from a real screen.
    class Finger {
    public:
        Finger& down(float x, float y);
        Finger& move(float x, float y);
        Finger& up();

    private:
        friend class TestStage;
        explicit Finger(int id) : m_id(id) {}
        int m_id;
        Point m_at;
    };
    [[nodiscard]] Finger& touch(int id = 0);
    /// Down and up with a frame for each.
    void tap(float x, float y);
    /// Down, `steps` frames of moving, up.
    void drag(Point from, Point to, int steps = 5);
    /// Keys, too, are delivered in the next frame.
    void back();
    /// Into the open edit box.
    void type(const std::string& text);
    void returnKey();

private:
    struct State;
    std::unique_ptr<State> m_state;
};

}  // namespace engine
