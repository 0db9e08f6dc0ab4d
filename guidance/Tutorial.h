#pragma once

#include "engine/base/Callback.h"
#include "engine/base/Geometry.h"

#include <initializer_list>
#include <json/forwards.h>

namespace engine {
class Layer;
class Node;
}  // namespace engine

class NetRequest;
class TutorialCheckPoint;
struct NetResponse;

/// All that a screen has to do for the tutorial; the README beside this file has examples.
///
/// Everything here may be called at any time. Without a stage, a step, an overlay or a target it does
/// nothing, and it holds nothing of the screen.
class Tutorial {
public:
    using CheckPoints = std::initializer_list<const TutorialCheckPoint*>;

    Tutorial() = delete;

    // --- Scenes ---
    /// Lays the overlay over the scene of this layer, when that is the running one, has none yet, and the
    /// next lesson belongs there. True when it has done so now: resume then. Cheap enough for every frame.
    static bool host(engine::Layer* layer);

    // --- Answering the event of a step ---
    /// Has the player tap this node. `touchLayer` gets the touch; without one, the node itself when it is a
    /// layer, else the nearest layer above it that takes touches.
    static void pointAt(engine::Node* target, engine::Layer* touchLayer = nullptr);
    /// The same for an area of the world. Without a layer, the hosting one gets the touch.
    static void pointAt(const engine::Rect& area, engine::Layer* touchLayer = nullptr);
    /// Has him tap OK in `MyMessageBoxIcon`, which comes back when the request fails.
    static void pointAtConfirmation();
    /// Has him drag this node to `dropPoint`. A finger that is lifted outside `dropArea` is cancelled.
    static void dragTo(engine::Node* source, const engine::Rect& dropArea, engine::Point dropPoint,
                       engine::Layer* touchLayer);
    /// There is nothing to touch this time: the step ends as if the player had done it.
    static void passStep();
    /// Calls back when the player has done the step, in place of what the script does then.
    static void onStepEnd(const engine::Callback<void(engine::Object*)>& callback);

    // --- Waiting ---
    /// Hides the overlay. From a hook: the target is not there yet; point at it later, then resume.
    static void pause();
    /// What the tutorial was waiting for has happened. Does nothing while a step is shown.
    static void resume();
    /// The same, only in the stages that lead to these checkpoints.
    static void resumeAt(CheckPoints checkPoints);
    /// Has the next resume do nothing: for a screen that waits for two things, each of which resumes.
    static void skipNextResume();
    /// The lesson was in vain, as by a lost fight: it begins anew when this scene has been left.
    static void repeatStage();

    // --- Requests ---
    /// For every request that a guided touch can set off.
    static void addCheckPoint(Json::Value& body);
    /// For the request that ends a stage whose steps have none to confirm: the fights of tasks.
    static void forceCheckPoint(Json::Value& body);
    /// The answer to such a request: the tutorial goes on, or repeats its step.
    static void replied(bool succeeded);
    /// The reply to a failed one: the player is told why, unless he has been, and the tutorial repeats its
    /// step.
    static void failed(const NetResponse* reply);
    /// The same when this request fails, for one whose screen hears of no failure.
    static void repeatOnFailure(const NetRequest& request);
    /// A success after which the scene changes: the tutorial goes on in the next one.
    static void succeededAndLeaving();

    // --- Questions ---
    /// Whether the current stage leads to one of these. A stage stays current until the next one begins.
    [[nodiscard]] static bool isAt(CheckPoints checkPoints);
    /// Whether a stage has begun and is not done. Its requests are repeated until they succeed.
    [[nodiscard]] static bool isInLesson();
    /// Whether a step is on the screen.
    [[nodiscard]] static bool isShown();
    /// Whether that step asks for a touch. Not once he has declined what the touch led to.
    [[nodiscard]] static bool awaitsTouch();
    /// Whether that step asks for a drag.
    [[nodiscard]] static bool isDragShown();
};
