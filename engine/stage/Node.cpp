/*
 * Keeps the scene tree: where nodes lie, how their looks mix with the parent's, who is on stage
 * and in which order they are drawn. Colour and opacity are pushed down when they change, while
 * transforms are computed anew on each call. A child is in two lists: `m_children`, by arrival,
 * holds it, and `m_drawOrder`, by z, is put in order at the next `visit`. Entering, exiting and
 * removing run overridable methods that may change the tree, so the loops there walk a copy and
 * look at parent and running state again.
 */
#include "engine/stage/Node.h"

#include "engine/actions/Action.h"
#include "engine/base/Log.h"
#include "engine/draw/Program.h"
#include "engine/draw/Renderer.h"
#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scheduler.h"

#include <algorithm>
#include <cmath>
#include <numbers>

namespace engine {
namespace {

int g_visits = 0;  // how deep we are in drawing

// 255 is neutral and the division rounds down: 128 under 128 gives 16384 / 255 = 64.
Color3B multiplied(Color3B own, Color3B parent) {
    const auto channel = [](int a, int b) { return static_cast<std::uint8_t>(a * b / 255); };
    return {channel(own.r, parent.r), channel(own.g, parent.g), channel(own.b, parent.b)};
}

Scheduler& scheduler() {
    return Director::shared().getScheduler();
}

void (*g_drawWatcher)(const Node&, const Renderer&) = nullptr;

void drawWatched(Node& node, Renderer& renderer) {
    if (g_drawWatcher) g_drawWatcher(node, renderer);
    node.draw(renderer);
}

}  // namespace

Node::Node() = default;

// The scheduler has to forget the node before its memory goes; a slot of -1 in both lists means
// there is nothing to forget. Children still running are exited here, as no `removeChild` will do
// it for them.
Node::~Node() {
    m_actions.stopAll();
    if (m_updateSlot >= 0 || m_actionSlot >= 0) scheduler().forget(this);
    for (const Ref<Node>& child : m_children) {
        if (child->m_running) child->onExit();
        letGo(*child);
        // Those that others hold live on, but at rest.
        if (child->getReferenceCount() > 1) child->cleanup();
    }
}

// 255 and white stand for a parent that changes nothing, so the child falls back to its own
// values. If the parent was showing fully, the child's shown values are right already and the walk
// through its subtree is saved.
void Node::letGo(Node& child) {
    child.m_parent = nullptr;
    if (m_cascadeOpacity && m_displayedOpacity != 255) child.updateDisplayedOpacity(255);
    if (m_cascadeColor && m_displayedColor != Color3B()) child.updateDisplayedColor(Color3B());
}

// --- Place and shape ---

void Node::setPosition(Point position) {
    m_position = position;
}

void Node::setScale(float scale) {
    setScaleX(scale);
    setScaleY(scale);
}

void Node::setScaleX(float scale) {
    m_scaleX = scale;
}

void Node::setScaleY(float scale) {
    m_scaleY = scale;
}

void Node::setRotation(float degrees) {
    m_rotation = degrees;
}

void Node::setContentSize(Size size) {
    m_contentSize = size;
}

void Node::setAnchorPoint(Point anchor) {
    m_anchor = anchor;
}

void Node::setAnchorCounted(bool counted) {
    m_anchorCounted = counted;
}

// Maps x to a * x + c * y + tx, and y to b * x + d * y + ty. At 90 degrees and scale 1, b is -1
// and c is 1, so (1, 0) lands on (0, -1): clockwise with y up.
Affine Node::nodeToParent() const {
    Affine result{m_scaleX, 0, 0, m_scaleY, m_position.x, m_position.y};
    if (m_rotation != 0) {
        const float angle = m_rotation * (std::numbers::pi_v<float> / 180);
        const float cosine = std::cos(angle);
        const float sine = std::sin(angle);
        result.a = cosine * m_scaleX;
        result.b = -sine * m_scaleX;
        result.c = sine * m_scaleY;
        result.d = cosine * m_scaleY;
    }
    // Shifts the origin so that the anchor lands on the position. With size 100 x 50, anchor (0.5,
    // 0.5), scale 2 and position (200, 100), the origin goes to (200 - 2 * 50, 100 - 2 * 25) =
    // (100, 50). When the anchor is not counted, its unscaled offset (50, 25) is added back,
    // giving (150, 75): the node still grows around its middle, and at scale 1 its corner is the
    // position.
    const Point anchor{m_anchor.x * m_contentSize.width, m_anchor.y * m_contentSize.height};
    result.tx -= result.a * anchor.x + result.c * anchor.y;
    result.ty -= result.b * anchor.x + result.d * anchor.y;
    if (!m_anchorCounted) {
        result.tx += anchor.x;
        result.ty += anchor.y;
    }
    return result;
}

Affine Node::nodeToWorld() const {
    Affine result = nodeToParent();
    // Goes from the inside out, so each parent's transform is applied after those below it.
    for (const Node* node = m_parent; node; node = node->m_parent)
        result = Affine::concat(result, node->nodeToParent());
    return result;
}

Rect Node::getBoundingBox() const {
    return nodeToParent().apply(Rect({}, m_contentSize));
}

// --- Looks ---

void Node::setVisible(bool visible) {
    m_visible = visible;
}

void Node::setColor(Color3B color) {
    m_color = color;
    const bool tinted = m_parent && m_parent->m_cascadeColor;
    m_displayedColor = tinted ? multiplied(m_color, m_parent->m_displayedColor) : m_color;
    if (!m_cascadeColor) return;
    // Goes by index and reads the size each time: the call is virtual, and an override that adds a
    // child could move the vector's storage under an iterator.
    for (std::size_t i = 0; i < m_children.size(); ++i)
        m_children[i]->updateDisplayedColor(m_displayedColor);
}

void Node::updateDisplayedColor(Color3B parentColor) {
    m_displayedColor = multiplied(m_color, parentColor);
    if (!m_cascadeColor) return;
    for (std::size_t i = 0; i < m_children.size(); ++i)
        m_children[i]->updateDisplayedColor(m_displayedColor);
}

void Node::setOpacity(int opacity) {
    m_opacity = std::clamp(opacity, 0, 255);
    const bool faded = m_parent && m_parent->m_cascadeOpacity;
    // Takes the parent's shown opacity, which has all cascading ancestors in it already. Own 200
    // under a shown 128 gives 25600 / 255 = 100.
    m_displayedOpacity = faded ? m_opacity * m_parent->m_displayedOpacity / 255 : m_opacity;
    if (!m_cascadeOpacity) return;
    for (std::size_t i = 0; i < m_children.size(); ++i)
        m_children[i]->updateDisplayedOpacity(m_displayedOpacity);
}

// Leaves `m_opacity` alone, so the node's own value comes back when the parent shows fully again.
void Node::updateDisplayedOpacity(int parentOpacity) {
    m_displayedOpacity = m_opacity * parentOpacity / 255;
    if (!m_cascadeOpacity) return;
    for (std::size_t i = 0; i < m_children.size(); ++i)
        m_children[i]->updateDisplayedOpacity(m_displayedOpacity);
}

void Node::setCascadeOpacity(bool cascades) {
    if (m_cascadeOpacity == cascades) return;
    m_cascadeOpacity = cascades;
    // At 255 the children look the same with and without the cascade, so none has to be told.
    if (m_displayedOpacity == 255) return;
    for (const Ref<Node>& child : getChildren())
        child->updateDisplayedOpacity(cascades ? m_displayedOpacity : 255);
}

void Node::setCascadeColor(bool cascades) {
    if (m_cascadeColor == cascades) return;
    m_cascadeColor = cascades;
    if (m_displayedColor == Color3B()) return;
    for (const Ref<Node>& child : getChildren())
        child->updateDisplayedColor(cascades ? m_displayedColor : Color3B());
}

void Node::setProgram(Program* program) {
    m_program = program;
}

// --- Family ---

void Node::addChild(Node* child) {
    // A null child is passed on with default values, so that the last overload is the one place
    // that reports it.
    addChild(child, child ? child->m_z : 0);
}

void Node::addChild(Node* child, int z) {
    addChild(child, z, child ? child->m_tag : -1);
}

void Node::addChild(Node* child, int z, int tag) {
    if (!child || child->m_parent) {
        Log::assertion(child ? "the child has a parent already" : "no child to add", __FILE__, __func__,
                       __LINE__);
        return;
    }
    child->m_parent = this;
    child->m_z = z;
    child->m_tag = tag;
    child->m_arrival = m_arrivals++;
    m_children.emplace_back(child);
    m_drawOrder.push_back(child);
    m_needsSorting = true;
    // Only a parent that shows less than fully has something to tell.
    if (m_cascadeOpacity && m_displayedOpacity != 255) child->updateDisplayedOpacity(m_displayedOpacity);
    if (m_cascadeColor && m_displayedColor != Color3B()) child->updateDisplayedColor(m_displayedColor);
    // Comes last, because `onEnter` may run any code: by then the child is in both lists and has
    // its parent, z, tag and shown looks.
    if (m_running && !child->m_running) child->onEnter();
}

void Node::removeChild(Node* child, bool cleanup) {
    if (!child || child->m_parent != this) return;
    const auto isChild = [child](const Ref<Node>& each) { return each.get() == child; };
    // Erasing from `m_children` may drop the last other reference, and the child is still used
    // after that.
    const Ref<Node> held(child);
    // Whoever hears of it may let go of this node; one that is dying already cannot be held.
    const Ref<Node> self(getReferenceCount() > 0 ? this : nullptr);
    if (child->m_running) {
        // Fingers are cancelled while the child is still running and in the tree. Both this and
        // `onExit` may lead to a nested removal of the same child, hence the parent check after
        // each.
        Director::shared().getTouchDispatcher().cancelUnder(*child);
        if (child->m_parent != this) return;  // whoever was told has removed it already
        child->onExit();
        if (child->m_parent != this) return;
    }
    if (cleanup) child->cleanup();
    // Searched only now, since the calls above may have changed the list and made an earlier
    // iterator invalid.
    const auto found = std::find_if(m_children.begin(), m_children.end(), isChild);
    if (found == m_children.end()) return;
    m_children.erase(found);
    letGo(*child);
    const auto drawn = std::find(m_drawOrder.begin(), m_drawOrder.end(), child);
    if (g_visits == 0) {
        m_drawOrder.erase(drawn);
    } else {
        // This list may be being walked, and the child be in the middle of its own drawing.
        *drawn = nullptr;
        m_hasGaps = true;
        // Puts off the release beyond this call, so that a child removed from within its own
        // `draw` can finish it.
        child->retain();
        child->autorelease();
    }
}

void Node::removeChildByTag(int tag, bool cleanup) {
    removeChild(getChildByTag(tag), cleanup);
}

void Node::removeAllChildren(bool cleanup) {
    // `removeChild` erases from `m_children`, so the loop needs the copy. A child added by a
    // callback meanwhile is not in it and stays.
    for (const Ref<Node>& child : getChildren())
        removeChild(child, cleanup);
}

void Node::removeFromParent(bool cleanup) {
    if (m_parent) m_parent->removeChild(this, cleanup);
}

std::vector<Ref<Node>> Node::getChildren() const {
    return m_children;
}

Node* Node::getChildByTag(int tag) const {
    const auto hasTag = [tag](const Ref<Node>& child) { return child->m_tag == tag; };
    const auto found = std::find_if(m_children.begin(), m_children.end(), hasTag);
    return found == m_children.end() ? nullptr : found->get();
}

void Node::setZOrder(int z) {
    if (m_z == z) return;
    m_z = z;
    if (m_parent) m_parent->m_needsSorting = true;
}

// Climbs from both nodes to their common ancestor and compares the two branches just below it, by
// z and then by arrival as `sortChildren` does. The node itself is not drawn after itself: both
// branches stay null and the answer is false.
bool Node::isDrawnAfter(const Node& other) const {
    const auto depth = [](const Node* node) {
        int levels = 0;
        while ((node = node->m_parent))
            ++levels;
        return levels;
    };
    const Node* left = this;
    const Node* right = &other;
    int leftDepth = depth(left);
    int rightDepth = depth(right);
    const Node* leftBelow = nullptr;  // the last node on the way up to the common ancestor
    const Node* rightBelow = nullptr;
    while (left != right) {
        // The deeper side climbs alone until the depths match, then both go up together. With
        // depths 3 and 1 the differences are 2, 1 and then 0.
        const int difference = leftDepth - rightDepth;
        if (difference >= 0) {
            leftBelow = std::exchange(left, left->m_parent);
            --leftDepth;
        }
        if (difference <= 0) {
            rightBelow = std::exchange(right, right->m_parent);
            --rightDepth;
        }
    }
    // A node draws itself between its children below 0 and the others.
    if (!leftBelow) return rightBelow && rightBelow->m_z < 0;
    if (!rightBelow) return leftBelow->m_z >= 0;
    if (leftBelow->m_z != rightBelow->m_z) return leftBelow->m_z > rightBelow->m_z;
    return leftBelow->m_arrival > rightBelow->m_arrival;
}

// --- On stage ---

void Node::onEnter() {
    // Set before the children are told, so that a child added by one of their `onEnter` calls is
    // entered by `addChild` at once.
    m_running = true;
    m_actions.setOnStage(true);
    if (m_children.empty()) return;
    for (const Ref<Node>& child : getChildren()) {
        // One of those before may have taken this node off the stage again.
        if (m_running && child->m_parent == this && !child->m_running) child->onEnter();
    }
}

void Node::onExit() {
    // Cleared first, so that a child added while the others exit is not entered any more.
    m_running = false;
    m_actions.setOnStage(false);
    if (m_children.empty()) return;
    for (const Ref<Node>& child : getChildren()) {
        if (child->m_parent == this && child->m_running) child->onExit();
    }
}

// --- Time ---

void Node::scheduleUpdate() {
    scheduler().addUpdate(this);
}

void Node::unscheduleUpdate() {
    scheduler().removeUpdate(this);
}

void Node::unscheduleAll() {
    scheduler().unscheduleAll(this);
}

void Node::scheduleTimer(const Callback<void(float)>& timer, float interval, int repeat, float delay) {
    scheduler().scheduleOnStage(timer, interval, repeat, delay);
}

void Node::unscheduleTimer(const Callback<void(float)>& timer) {
    scheduler().unschedule(timer);
}

Action* Node::runAction(Action* action) {
    // Checked before the scheduler hears of the node, so a null action leaves nothing registered.
    if (!action) {
        Log::assertion("no action to run", __FILE__, __func__, __LINE__);
        return nullptr;
    }
    scheduler().addActor(this);
    m_actions.run(action, this, scheduler().getActionPass());
    return action;
}

// Ends what runs but changes neither parent nor running state, so a cleaned node can be given new
// actions and timers. The copy holds each child until the walk is over.
void Node::cleanup() {
    stopAllActions();
    unscheduleAll();
    if (m_children.empty()) return;
    for (const Ref<Node>& child : getChildren())
        child->cleanup();
}

// --- Drawing ---

void Node::sortChildren() {
    // Gaps go first, because the comparison below reads through every pointer.
    if (m_hasGaps) {
        std::erase(m_drawOrder, nullptr);
        m_hasGaps = false;
    }
    if (m_needsSorting) {
        // Not a stable sort, which would allocate.
        std::sort(m_drawOrder.begin(), m_drawOrder.end(), [](const Node* left, const Node* right) {
            // Arrival numbers differ among siblings, so equal z still gives one fixed order: (z 0,
            // arrival 3), (z -1, arrival 5), (z 0, arrival 1) become arrivals 5, 1, 3.
            return left->m_z != right->m_z ? left->m_z < right->m_z : left->m_arrival < right->m_arrival;
        });
        m_needsSorting = false;
    }
}

void Node::setDrawWatcher(void (*watcher)(const Node&, const Renderer&)) {
    g_drawWatcher = watcher;
}

void Node::visit(Renderer& renderer) {
    // Skips the whole subtree, whose sorting then waits until it is visible again.
    if (!m_visible) return;
    const Affine outer = renderer.getTransform();
    renderer.setTransform(Affine::concat(nodeToParent(), outer));
    sortChildren();
    if (m_children.empty()) {
        drawWatched(*this, renderer);
    } else {
        // While this is above 0, `removeChild` writes null into a draw list instead of erasing, so
        // the index `i` keeps its meaning in the loops below.
        ++g_visits;
        std::size_t i = 0;
        // Gaps are passed over without ending the loop, and `i` carries on into the second one.
        // With z -2, -1, 0 and 3, two children are drawn, then the node, then the rest from index
        // 2. The size is read each time: a child added meanwhile is reached at the list's end and
        // gets its sorted place at the next visit.
        for (; i < m_drawOrder.size() && (!m_drawOrder[i] || m_drawOrder[i]->m_z < 0); ++i) {
            if (m_drawOrder[i]) m_drawOrder[i]->visit(renderer);
        }
        drawWatched(*this, renderer);
        for (; i < m_drawOrder.size(); ++i) {
            if (m_drawOrder[i]) m_drawOrder[i]->visit(renderer);
        }
        --g_visits;
    }
    // The next sibling reads the renderer's transform as its parent's, so it has to be put back.
    renderer.setTransform(outer);
}

}  // namespace engine
