#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <string>
#include <vector>

namespace engine {
class Node;
class Renderer;
}  // namespace engine

/// A text, a picture or a widget on the screen.
struct Sight {
    /// Each is empty when the node has none.
    std::string text;
    std::string picture;
    std::string widget;
    /// The part of it that is not clipped away, in the world.
    engine::Rect rect;
    /// Good until the next frame.
    const engine::Node* node = nullptr;

    [[nodiscard]] engine::Point middle() const { return {rect.midX(), rect.midY()}; }
};

/// What a player sees at one moment: all that is drawn, unless it is clipped away or has faded out. What lies
/// behind a dialog counts as seen.
class View {
public:
    /// Draws the running scene once more, without any time passing.
    [[nodiscard]] static View look();
    /// The same for whoever looks for other things: tells of each node that is drawn on the screen, with the
    /// renderer at its place and clip.
    using Watcher = std::function<void(const engine::Node&, const engine::Renderer&)>;
    static void watch(const Watcher& watcher);

    /// What `target` names, topmost first: a label's text (or its key, "str_..."), a picture's name or a
    /// widget's. Only when nothing is called so, the labels that have it as a part of their text.
    [[nodiscard]] std::vector<Sight> findAll(const std::string& target) const;
    /// The topmost of them, or null. "TARGET#2" is the second in reading order, of those that lie in the same
    /// dialog or layer of the scene as the topmost.
    [[nodiscard]] const Sight* find(const std::string& target) const;
    /// That of the topmost label whose middle lies in the rectangle; empty without one.
    [[nodiscard]] std::string textIn(const engine::Rect& rect) const;

    /// One line for each, topmost first, with its lower left corner and its size.
    [[nodiscard]] std::string describe() const;

private:
    [[nodiscard]] std::vector<const Sight*> match(const std::string& target) const;

    std::vector<Sight> m_sights;
};
