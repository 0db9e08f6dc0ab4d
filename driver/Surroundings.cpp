/*
 * Describes what is on the screen as named spots. The drawn nodes are collected in drawing order,
 * with the part of their rectangles that is not clipped away. A first pass over them finds the
 * dialogs and the topmost one or message box, which covers what lies below; a second pass sorts
 * what is still in reach into controls and other widgets. Names are built from the class and the
 * nearest named nodes, and equal names of controls are numbered at the end.
 */
#include "driver/Surroundings.h"

#include "Classes/camp/CampForeground.h"
#include "Classes/map/minimap/MiniMap.h"
#include "Classes/map/units/MapItemForHeroAction.h"
#include "Classes/ui/ConfirmBox.h"
#include "Classes/ui/controls/CCScaleButton.h"
#include "Classes/ui/controls/TabButton.h"
#include "Classes/ui/HeroAvatarUI.h"
#include "Classes/ui/slots/MyItemUI.h"
#include "Classes/war/ui/DragWarriorUI.h"
#include "Classes/worldmap/FlagWithStars.h"
#include "driver/View.h"
#include "engine/controls/EditBox.h"
#include "engine/controls/Menu.h"
#include "engine/controls/Slider.h"
#include "engine/controls/TableView.h"
#include "engine/draw/Renderer.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"
#include "login/LoginSheet.h"
#include "mystery/MysteryMapJoint.h"

#include <algorithm>
#include <cstdlib>
#include <cxxabi.h>
#include <map>
#include <memory>
#include <typeinfo>
#include <unordered_map>

namespace {

using engine::Node;
using engine::Rect;

/// Half the side of what has no size of its own.
constexpr float kPointReach = 12;
/// Of the rows of a list, the later ones are taken for the same thing.
constexpr int kMostAlike = 5;

// Controls are listed apart from other widgets, dialogs and message boxes cover what was drawn
// before them, and the camp adds its buildings. The rest is reported only if the node has a name.
enum class Role { Other, Control, Dialog, MessageBox, Camp };

struct Kind {
    std::string name;
    Role role;
};

template <class... Classes>
bool isOneOf(const Node& node) {
    return (dynamic_cast<const Classes*>(&node) || ...);
}

// The first match decides for a node that would fit several roles.
Role roleOf(const Node& node) {
    if (isOneOf<ConfirmBox>(node)) return Role::MessageBox;
    if (isOneOf<CloseButtonDialog, LoginSheet>(node)) return Role::Dialog;
    if (isOneOf<CampForeground>(node)) return Role::Camp;
    const bool isControl =
        isOneOf<CCScaleButton, TabButton, MyItemUI, HeroAvatarUI, DragWarriorUI, FlagWithStars,
                MysteryMapJoint, MiniMap, MapItemForHeroAction, engine::MenuItem, engine::EditBox,
                engine::Slider, engine::TableCell>(node);
    return isControl ? Role::Control : Role::Other;
}

std::string classNameOf(const Node& node) {
    // The demangled name is allocated with malloc, so it must be released with free. A failure
    // gives null and the name "?".
    const std::unique_ptr<char, decltype(&std::free)> name(
        abi::__cxa_demangle(typeid(node).name(), nullptr, nullptr, nullptr), &std::free);
    const std::string whole = name ? name.get() : "?";
    // "engine::MenuItem" becomes "MenuItem". Without a colon, npos + 1 is 0 and the name stays
    // whole.
    return whole.substr(whole.find_last_of(':') + 1);
}

/// Worked out once for each class: a screen has a thousand nodes.
const Kind& kindOf(const Node& node) {
    // The role is kept per class, so roleOf must go by the class alone and not by a node's state.
    // References to the entries stay valid when the map grows.
    static std::unordered_map<const std::type_info*, Kind> kinds;
    const auto [found, isNew] = kinds.try_emplace(&typeid(node));
    if (isNew) found->second = {classNameOf(node), roleOf(node)};
    return found->second;
}

/// "CommonButton in ok in bottom".
std::string nameOf(const Node& node) {
    std::string name = kindOf(node).name;
    int widgets = 0;
    // Starts with the node itself and climbs until two names are found or the root is passed.
    for (const Node* each = &node; each && widgets < 2; each = each->getParent()) {
        if (each->getNodeName().empty()) continue;
        name += " in " + std::string(each->getNodeName());
        ++widgets;
    }
    return name;
}

bool isUnder(const Node* node, const Node* root) {
    // A node counts as being under itself; running out of parents gives null and so false.
    while (node && node != root)
        node = node->getParent();
    return node;
}

struct Drawn {
    const Node* node;
    Rect rect;
};

/// In the order of drawing.
std::vector<Drawn> findDrawn() {
    std::vector<Drawn> all;
    View::watch([&all](const Node& node, const engine::Renderer& renderer) {
        if (kindOf(node).role == Role::Other && node.getNodeName().empty()) return;
        Rect own({}, node.getContentSize());
        // A node without a size gets a square of 24 by 24 around its origin, before its transform
        // is applied.
        if (own.size == engine::Size()) own = {-kPointReach, -kPointReach, 2 * kPointReach, 2 * kPointReach};
        // What is clipped away entirely stays in the list with an empty area: a dialog must be
        // recognised all the same, and look() drops the spot later.
        all.push_back({&node, renderer.getClip().intersection(renderer.getTransform().apply(own))});
    });
    return all;
}

void numberAlike(std::vector<Spot>& spots) {
    std::map<std::string, int> counts;
    for (Spot& spot : spots) {
        // The first keeps its plain name, the next are "#2" to "#5", and from the sixth on they
        // are "#5" again.
        if (const int rank = ++counts[spot.name]; rank > 1)
            spot.name += " #" + std::to_string(std::min(rank, kMostAlike));
    }
}

void addBuildings(const CampForeground& camp, std::vector<Spot>& spots) {
    for (const CampBuilding* building : camp.getTouchOrder()) {
        const std::string name = building->getWidgetLayout()->getName();
        // Buildings get no rectangle, just the name of their layout, which is also passed as the
        // spot's third value.
        spots.push_back({name, {}, name});
    }
}

}  // namespace

Surroundings Surroundings::look() {
    Surroundings around;
    const engine::Scene* scene = engine::Director::shared().getRunningScene();
    if (!scene) return around;
    around.scene = kindOf(*scene).name;
    around.screens = {around.scene};

    const std::vector<Drawn> drawn = findDrawn();
    // Later nodes are drawn on top, so overwriting leaves the topmost cover here, and the topmost
    // dialog in around.dialog. Message boxes are not added to the screens.
    const Node* cover = nullptr;
    for (const auto& [node, rect] : drawn) {
        const Kind& kind = kindOf(*node);
        if (kind.role == Role::Dialog) around.dialog = around.screens.emplace_back(kind.name);
        if (kind.role == Role::Dialog || kind.role == Role::MessageBox) cover = node;
    }
    around.hasMessageBox = cover && kindOf(*cover).role == Role::MessageBox;

    bool isInReach = !cover;
    for (const auto& [node, rect] : drawn) {
        // Once the cover or something inside it is met, this stays true, so what is drawn after
        // the cover is in reach as well.
        isInReach = isInReach || isUnder(node, cover);
        if (!isInReach) continue;
        const Role role = kindOf(*node).role;
        // Comes before the test of the area, since the buildings count whatever the size of the
        // camp's own node. The role has been found by a dynamic_cast, which makes the static one
        // valid.
        if (role == Role::Camp) addBuildings(static_cast<const CampForeground&>(*node), around.controls);
        if (rect.size.width * rect.size.height <= 0) continue;
        (role == Role::Control ? around.controls : around.widgets).push_back({nameOf(*node), rect});
    }
    numberAlike(around.controls);
    return around;
}
