/*
 * Finds out what is on the screen by drawing the running scene once more and listening to each
 * node as it is drawn. `look` turns the nodes into sights and then reverses them, so that what was
 * drawn last, and thus lies on top, comes first; the searches rely on that order. `find` and
 * `findAll` go through `match`, whose pointers lead into `m_sights` and so last no longer than the
 * view. A view does not follow the game: after further frames a new look is needed.
 */
#include "driver/View.h"

#include "assets/ImageData.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/StringUtil.h"
#include "engine/draw/Renderer.h"
#include "engine/sprites/NineSlice.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "engine/text/BitmapLabel.h"
#include "engine/text/Label.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstdio>
#include <map>
#include <tuple>

namespace {

using engine::Node;
using engine::Rect;

/// Middles that differ by less are in one row, for the reading order.
constexpr float kRowTolerance = 12;

// Set only while `watch` runs, because the lambda given to the nodes captures nothing and finds
// its watcher here. A watcher must not call `watch` or `look` itself, since the inner walk would
// clear this and the draw watcher on its way out.
const View::Watcher* g_watcher = nullptr;

/// Without its folder, which differs between the package and a downloaded copy.
std::string fileName(const std::string& path) {
    // Without a slash `rfind` gives npos, and npos + 1 wraps to 0, so a bare file name comes back
    // whole.
    return path.substr(path.rfind('/') + 1);
}

/// Sprites do not know what their picture is called, but the catalogue knows where each one lies.
std::string nameOfPicture(const engine::Texture* texture, const Rect& part) {
    using Place = std::tuple<std::string, int, int, bool>;  // file, corner, whether a part of an atlas
    // Built at the first call and then kept, so pictures that were added to the catalogue later
    // would not be found.
    static const std::map<Place, std::string> names = [] {
        std::map<Place, std::string> all;
        for (const ResourceData* entry : ResourceData::resources()) {
            const auto* image = dynamic_cast<const ImageData*>(entry);
            if (!image) continue;
            const std::string file = fileName(image->getTexturePath());
            // A picture with a parent is known by its corner in the file, any other by the file
            // alone. When two entries share a place, `emplace` keeps the first.
            all.emplace(image->parent ? Place(file, image->x, image->y, true) : Place(file, 0, 0, false),
                        image->name);
        }
        return all;
    }();
    if (!texture) return "";
    const std::string file = fileName(texture->getPath());
    auto found = names.find({file, static_cast<int>(part.minX()), static_cast<int>(part.minY()), true});
    // No part of an atlas begins at this corner, so the file may be one picture of which only a
    // piece is drawn.
    if (found == names.end()) found = names.find({file, 0, 0, false});
    return found == names.end() ? "" : found->second;
}

std::string pictureOf(const Node& node) {
    if (const auto* sprite = dynamic_cast<const engine::Sprite*>(&node))
        return nameOfPicture(sprite->getTexture(), sprite->getTextureRect());
    const auto* slices = dynamic_cast<const engine::NineSlice*>(&node);
    const engine::SpriteFrame* frame = slices ? slices->getFrame() : nullptr;
    return frame ? nameOfPicture(frame->getTexture(), frame->getRect()) : "";
}

std::string textOf(const Node& node) {
    if (const auto* label = dynamic_cast<const engine::Label*>(&node)) return label->getString();
    if (const auto* label = dynamic_cast<const engine::BitmapLabel*>(&node)) return label->getString();
    return "";
}

// Has to run during the drawing, as the renderer's transform and clip belong to this node only
// then.
void note(const Node& node, const engine::Renderer& renderer, std::vector<Sight>& seen) {
    // A widget may be no more than a place for touches, so it counts also when nothing of it shows.
    const bool shows = node.getDisplayedOpacity() > 0;
    Sight sight{shows ? textOf(node) : "", shows ? pictureOf(node) : "", node.getNodeName(), {}, &node};
    if (sight.text.empty() && sight.picture.empty() && sight.widget.empty()) return;

    const Rect whole = renderer.getTransform().apply(Rect({}, node.getContentSize()));
    const bool isPoint = node.getContentSize() == engine::Size();
    sight.rect = isPoint ? whole : renderer.getClip().intersection(whole);
    // A node without a size has no area that could be left over, so its position decides. Any
    // other needs some area inside the clip: 100x20 cut down to 100x0 is dropped.
    if (isPoint ? renderer.getClip().contains(whole.origin)
                : sight.rect.size.width * sight.rect.size.height > 0)
        seen.push_back(std::move(sight));
}

/// The scene's own child that the node lies in.
const Node* layerOf(const Node* node) {
    // Stops one step below the root, which is the node without a parent. The root itself comes
    // back unchanged.
    while (node->getParent() && node->getParent()->getParent())
        node = node->getParent();
    return node;
}

// A row is measured from its highest sight, not from neighbour to neighbour. Middles at 100, 90
// and 85 give a row of 100 and 90, since its limit is 88, and 85 begins the next row.
void sortForReading(std::vector<const Sight*>& sights) {
    std::ranges::stable_sort(sights, std::greater(), [](const Sight* each) { return each->rect.midY(); });
    for (auto row = sights.begin(); row != sights.end();) {
        const float lowest = (*row)->rect.midY() - kRowTolerance;
        const auto end =
            std::find_if(row, sights.end(), [=](const Sight* each) { return each->rect.midY() < lowest; });
        // Both sorts are stable, so sights with the same middle stay topmost first.
        std::ranges::stable_sort(row, end, {}, [](const Sight* each) { return each->rect.midX(); });
        row = end;
    }
}

/// What a label may hold for a target: itself, or the text of a key. In Traditional Chinese the titles have
/// the Simplified one, see `MyLabel`.
std::vector<std::string> textsOf(const std::string& target) {
    const CCLocalizedString& strings = *CCLocalizedString::Instance();
    if (!strings.hasLocalString(target)) return {target};
    if (strings.getLanguage() != "tw") return {strings.getLocalString(target)};
    return {strings.getLocalString(target), strings.getLocalString("cn", target)};
}

/// Takes "#2" from the end of a target; 0 when there is no such thing.
std::size_t takeNumber(std::string& target) {
    const std::size_t mark = target.rfind('#');
    if (mark == std::string::npos || mark == 0) return 0;
    std::size_t number = 0;
    const char* end = target.data() + target.size();
    // The digits must reach the end of the target. "OK#" and a number too large for the type both
    // leave `number` at 0, and the target then keeps its mark.
    if (std::from_chars(target.data() + mark + 1, end, number).ptr != end || number == 0) return 0;
    target.erase(mark);
    return number;
}

}  // namespace

void View::watch(const Watcher& watcher) {
    const engine::Director& director = engine::Director::shared();
    engine::Renderer& renderer = *director.getRenderer();
    g_watcher = &watcher;
    Node::setDrawWatcher([](const Node& node, const engine::Renderer& drawing) {
        if (drawing.isOnScreen()) (*g_watcher)(node, drawing);
    });
    renderer.beginFrame(director.getWindowSize(), director.getFrameSize());
    if (engine::Scene* scene = director.getRunningScene()) scene->visit(renderer);
    renderer.endFrame();
    // Has to be gone before the game draws its next frame, or the lambda would reach through a
    // null `g_watcher`.
    Node::setDrawWatcher(nullptr);
    g_watcher = nullptr;
}

View View::look() {
    View view;
    watch(
        [&view](const Node& node, const engine::Renderer& renderer) { note(node, renderer, view.m_sights); });
    std::ranges::reverse(view.m_sights);
    return view;
}

std::vector<const Sight*> View::match(const std::string& target) const {
    const std::vector<std::string> texts = textsOf(target);
    const auto isIn = [](const std::string& whole) {
        return [&whole](const std::string& text) { return whole.find(text) != std::string::npos; };
    };
    std::vector<const Sight*> whole;
    std::vector<const Sight*> partly;
    // An empty text is a part of every other, so it would match all labels.
    if (target.empty()) return whole;
    for (const Sight& sight : m_sights) {
        if (std::ranges::find(texts, sight.text) != texts.end() || sight.picture == target ||
            sight.widget == target) {
            whole.push_back(&sight);
        } else if (std::ranges::any_of(texts, isIn(sight.text))) {
            partly.push_back(&sight);
        }
    }
    // Thus "OK" does not also bring a label "OK, later" as long as something is called just "OK".
    return whole.empty() ? partly : whole;
}

std::vector<Sight> View::findAll(const std::string& target) const {
    std::vector<Sight> all;
    for (const Sight* sight : match(target))
        all.push_back(*sight);
    return all;
}

// The target is tried as it stands first, so a label that really reads "Cave #2" is found by its
// own text. If nothing matches "OK#2", "OK" is searched instead, and the second in reading order
// is returned, or null when the layer has only one.
const Sight* View::find(const std::string& target) const {
    std::vector<const Sight*> found = match(target);
    if (!found.empty()) return found.front();

    std::string name = target;
    const std::size_t number = takeNumber(name);
    if (number > 0) found = match(name);
    // Without a number nothing was searched again, so this also returns for 0 and keeps `number -
    // 1` below from wrapping around.
    if (found.empty()) return nullptr;
    const Node* layer = layerOf(found.front()->node);
    std::erase_if(found, [layer](const Sight* each) { return layerOf(each->node) != layer; });
    sortForReading(found);
    return number <= found.size() ? found[number - 1] : nullptr;
}

// The middle of the label counts and not its whole box, so a text that is wider than the rectangle
// still belongs to it.
std::string View::textIn(const engine::Rect& rect) const {
    const auto found = std::ranges::find_if(
        m_sights, [&](const Sight& each) { return !each.text.empty() && rect.contains(each.middle()); });
    return found == m_sights.end() ? "" : found->text;
}

std::string View::describe() const {
    std::string lines;
    for (const Sight& sight : m_sights) {
        char place[64];
        std::snprintf(place, sizeof place, "%4.0f,%-4.0f %4.0fx%-4.0f", sight.rect.minX(), sight.rect.minY(),
                      sight.rect.size.width, sight.rect.size.height);
        std::string line = place;
        if (!sight.text.empty()) line += " \"" + sight.text + "\"";
        if (!sight.picture.empty()) line += " picture " + sight.picture;
        if (!sight.widget.empty()) line += " widget " + sight.widget;
        // A text of several lines would otherwise break the rule of one line for each sight.
        StringUtil::Replace(line, "\n", "\\n");
        lines += line + "\n";
    }
    return lines;
}
