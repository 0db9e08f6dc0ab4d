#pragma once

#include "engine/actions/ActionList.h"
#include "engine/base/Callback.h"
#include "engine/base/Geometry.h"
#include "engine/base/MainObject.h"

#include <string>
#include <vector>

namespace engine {

class Program;
class Renderer;

/// A place in the scene tree: something drawn, or a group of such things.
///
/// Lengths are design units with y up, angles degrees clockwise. A parent holds its children and draws
/// those with z below 0, itself, then the others. "On stage" means: below the running scene, or below one
/// that a transition has entered. Actions, `update` and the node's timers run only then; a hidden node
/// goes on with them.
class Node : public MainObject {
public:
    Node();
    ~Node() override;
    bool init() { return true; }

    // --- Place and shape ---
    virtual void setPosition(Point position);
    [[nodiscard]] virtual Point getPosition() const { return m_position; }
    void setPositionX(float x) { setPosition({x, getPosition().y}); }
    void setPositionY(float y) { setPosition({getPosition().x, y}); }
    [[nodiscard]] float getPositionX() const { return getPosition().x; }
    [[nodiscard]] float getPositionY() const { return getPosition().y; }

    /// Both axes, by way of `setScaleX` and `setScaleY`.
    virtual void setScale(float scale);
    virtual void setScaleX(float scale);
    virtual void setScaleY(float scale);
    [[nodiscard]] float getScale() const { return getScaleX(); }
    [[nodiscard]] virtual float getScaleX() const { return m_scaleX; }
    [[nodiscard]] virtual float getScaleY() const { return m_scaleY; }

    void setRotation(float degrees);
    [[nodiscard]] float getRotation() const { return m_rotation; }

    virtual void setContentSize(Size size);
    [[nodiscard]] Size getContentSize() const { return m_contentSize; }

    /// The point, as a share of the size, that lies at the position and is the centre of scaling and
    /// rotation.
    void setAnchorPoint(Point anchor);
    [[nodiscard]] Point getAnchorPoint() const { return m_anchor; }
    /// When off, the position is the lower-left corner, whatever the anchor. Off only for layers and scenes.
    void setAnchorCounted(bool counted);
    [[nodiscard]] bool isAnchorCounted() const { return m_anchorCounted; }

    /// The content rectangle in the parent's space, upright around the turned node.
    [[nodiscard]] Rect getBoundingBox() const;
    [[nodiscard]] Affine nodeToParent() const;
    [[nodiscard]] Affine nodeToWorld() const;
    [[nodiscard]] Point convertToWorldSpace(Point inNode) const { return nodeToWorld().apply(inNode); }
    [[nodiscard]] Point convertToNodeSpace(Point inWorld) const {
        return nodeToWorld().inverted().apply(inWorld);
    }

    // --- Looks ---
    virtual void setVisible(bool visible);
    /// Its own flag only: a hidden parent does not show here.
    [[nodiscard]] bool isVisible() const { return m_visible; }

    virtual void setColor(Color3B color);
    [[nodiscard]] Color3B getColor() const { return m_color; }
    virtual void setOpacity(int opacity);
    [[nodiscard]] int getOpacity() const { return m_opacity; }
    /// Children then show with the parent's opacity or colour multiplied in. Off by default.
    void setCascadeOpacity(bool cascades);
    void setCascadeColor(bool cascades);
    [[nodiscard]] bool isCascadeOpacity() const { return m_cascadeOpacity; }
    [[nodiscard]] bool isCascadeColor() const { return m_cascadeColor; }
    /// What is seen: the own value times the parent's shown one, when that cascades.
    [[nodiscard]] int getDisplayedOpacity() const { return m_displayedOpacity; }
    [[nodiscard]] Color3B getDisplayedColor() const { return m_displayedColor; }
    /// Tells the node what its parent shows. Called by the parent, never by the node's own `setOpacity`.
    virtual void updateDisplayedOpacity(int parentOpacity);
    virtual void updateDisplayedColor(Color3B parentColor);

    /// Null for the layer's own program.
    void setProgram(Program* program);
    [[nodiscard]] Program* getProgram() const { return m_program; }

    // --- Family ---
    /// Adds a child, which must have no parent yet. Without z and tag it keeps its own.
    virtual void addChild(Node* child);
    virtual void addChild(Node* child, int z);
    virtual void addChild(Node* child, int z, int tag);
    /// Without `cleanup` the subtree's actions and timers rest and go on when it enters again.
    void removeChild(Node* child, bool cleanup = true);
    void removeChildByTag(int tag, bool cleanup = true);
    void removeAllChildren(bool cleanup = true);
    void removeFromParent(bool cleanup = true);
    [[nodiscard]] Node* getParent() const { return m_parent; }
    /// In order of adding, whatever the z; held for as long as the copy lives.
    [[nodiscard]] std::vector<Ref<Node>> getChildren() const;
    [[nodiscard]] std::size_t getChildrenCount() const { return m_children.size(); }
    /// The first with this tag, or null.
    [[nodiscard]] Node* getChildByTag(int tag) const;

    /// Nodes with a higher z are drawn later; among equals those added later.
    void setZOrder(int z);
    [[nodiscard]] int getZOrder() const { return m_z; }
    void setTag(int tag) { m_tag = tag; }
    [[nodiscard]] int getTag() const { return m_tag; }
    /// What tools and tests find the node by, such as its name in a layout. Empty at first; need not be
    /// unique.
    void setNodeName(std::string name) { m_nodeName = std::move(name); }
    [[nodiscard]] const std::string& getNodeName() const { return m_nodeName; }
    /// True from an addition or a change of z until the next `visit`.
    [[nodiscard]] bool needsSorting() const { return m_needsSorting; }
    /// Whether this node is drawn later than the other one, which is in the same tree.
    [[nodiscard]] bool isDrawnAfter(const Node& other) const;

    // --- On stage ---
    /// Enters this node, then its children. Overriders call the base.
    virtual void onEnter();
    virtual void onExit();
    [[nodiscard]] bool isRunning() const { return m_running; }

    // --- Time ---
    /// `update(seconds)` every frame while on stage.
    void scheduleUpdate();
    void unscheduleUpdate();
    /// Timers as of `Scheduler::schedule`, but only while on stage.
    template <std::derived_from<Object> Target>
    void schedule(void (Target::*member)(float), float interval = 0) {
        scheduleTimer({static_cast<Target*>(this), member}, interval, 0, 0);
    }
    template <std::derived_from<Object> Target>
    void scheduleOnce(void (Target::*member)(float), float delay) {
        scheduleTimer({static_cast<Target*>(this), member}, 0, 1, delay);
    }
    template <std::derived_from<Object> Target>
    void unschedule(void (Target::*member)(float)) {
        unscheduleTimer({static_cast<Target*>(this), member});
    }
    /// Ends `update` and all timers of this node.
    void unscheduleAll();

    /// Starts the action, which the node then holds, and returns it. Time passes for it from the next action
    /// step on.
    Action* runAction(Action* action);
    void stopAction(Action* action) { m_actions.stop(action); }
    void stopActionByTag(int tag) { m_actions.stop(m_actions.find(tag)); }
    void stopAllActions() { m_actions.stopAll(); }
    /// The first with this tag, or null.
    [[nodiscard]] Action* getActionByTag(int tag) const { return m_actions.find(tag); }
    /// True while there is any unfinished action.
    [[nodiscard]] bool isRunningActions() const { return !m_actions.isEmpty(); }
    /// Ends the actions and timers of the whole subtree.
    void cleanup();

    // --- Drawing ---
    /// Draws the subtree: sets the transform, sorts the children, calls `draw` in its place.
    virtual void visit(Renderer& renderer);
    /// Draws this node alone; the renderer's matrix is the node's.
    virtual void draw(Renderer& /*renderer*/) {}
    /// For nodes that compute their picture apart from drawing it: do so now. The layer never calls this.
    virtual void updateTransform() {}
    /// Hears of every node just before it is drawn, with the renderer at its place and clip; null for nobody.
    static void setDrawWatcher(void (*watcher)(const Node& node, const Renderer& renderer));

private:
    friend class Scheduler;
    friend class StageList;

    /// The child has no parent any more and shows as it is.
    void letGo(Node& child);
    void sortChildren();
    void scheduleTimer(const Callback<void(float)>& timer, float interval, int repeat, float delay);
    void unscheduleTimer(const Callback<void(float)>& timer);

    Node* m_parent = nullptr;
    std::vector<Ref<Node>> m_children;  // in order of adding
    std::vector<Node*> m_drawOrder;     // null where a child has left since the last visit
    ActionList m_actions;
    Ref<Program> m_program;
    std::string m_nodeName;
    Point m_position;
    Point m_anchor;
    Size m_contentSize;
    float m_scaleX = 1;
    float m_scaleY = 1;
    float m_rotation = 0;
    int m_z = 0;
    int m_tag = -1;
    unsigned m_arrival = 0;   // this child's number among its siblings
    unsigned m_arrivals = 0;  // children ever added
    int m_updateSlot = -1;    // in the scheduler's lists, -1 when in none
    int m_actionSlot = -1;
    int m_opacity = 255;
    int m_displayedOpacity = 255;
    Color3B m_color;
    Color3B m_displayedColor;
    bool m_anchorCounted = true;
    bool m_visible = true;
    bool m_cascadeOpacity = false;
    bool m_cascadeColor = false;
    bool m_running = false;
    bool m_paused = false;
    bool m_needsSorting = false;
    bool m_hasGaps = false;
};

}  // namespace engine
