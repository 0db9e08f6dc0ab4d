#pragma once

#include "Classes/ui/Notice.h"

#include <string>
#include <vector>

class Reward;

namespace engine {
class Scene;
}

/// Answers what the player has just done with a short text. News that he has not asked for goes through the
/// `Herald`.
class ToastBox : public Notice {
public:
    /// Seconds that the next toast of a plain text lasts. Goes back to 4 after it.
    static inline float _lifeTime = 4;

    /// Without a scene they go to the one on the screen.
    static void show(const std::string& text, engine::Scene* scene = nullptr);
    /// With its middle at a point.
    static void show(const std::string& text, engine::Point at, engine::Scene* scene = nullptr);
    /// With a line for each reward.
    static void show(const std::string& text, const std::vector<Reward>& rewards,
                     engine::Scene* scene = nullptr);
    static void show(engine::Node* content, engine::Scene* scene = nullptr);

    bool init(const std::string& text);
    bool init(const std::string& text, const std::vector<Reward>& rewards);
    bool init(engine::Node* content);

private:
    void addBack(engine::Size inside);
    void fadeAway(float seconds);
    /// With its lower edge at this height, or lower when it would not fit there.
    void presentAbove(float y, engine::Scene* scene);
};
