#pragma once

#include "engine/stage/Node.h"

#include <memory>
#include <vector>

class AnimationPlayer;
class ClassType;
class DragSpellEffect;
class Skeleton;
class WarController;

/// What guides a dragging finger: on the player's grid while he places his units, and from `Msg_Start` on
/// only the circle of a spell. Points are those of the screen.
class DragEffect : public engine::Node {
public:
    [[nodiscard]] static DragEffect* create(WarController* controller);
    DragEffect();
    ~DragEffect() override;
    bool init(WarController* controller);
    [[nodiscard]] WarController* getWarController() const { return m_controller; }
    /// Not scheduled: the battle's layer calls it.
    void update(float dt) override;

    // --- Placing units ---
    /// The checkerboard of the free cells.
    void showBackGrids(bool shown);
    /// Lights up footprints of this size around these points, and no others.
    void showGridTip(const std::vector<engine::Point>& points, int width, int height);
    void showGridTip(engine::Point point, int width, int height);
    void hideGridTip() { showGridTip(std::vector<engine::Point>(), 0, 0); }
    /// The figure in the player's hand; its animation may be null.
    void showDragUnit(Skeleton* skeleton, AnimationPlayer* animation);
    void hideDragUnit() { showDragUnit(nullptr, nullptr); }
    /// Arrows that tell a beginner where to drop a whole column.
    void showMultDragTips();
    void clearMultDragTips() { m_arrows->removeAllChildren(); }
    /// Marks the enemies that this class is strong or weak against.
    void showUnitRestriction(ClassType* type);
    void clearUnitRestriction() { m_marks->removeAllChildren(); }

    // --- Aiming a spell; nothing before the start ---
    void showDragSpell(engine::Point point, float range);
    void hideDragSpell();
    /// `gone`: it is cast; else it was taken back.
    void fadeOutDragSpell(bool gone);

private:
    engine::Node* addLayer(int z);
    void initBackGridsSprite();
    void onWarStart(engine::Object*);
    void clearWarPrepare();

    WarController* m_controller = nullptr;
    // Each holds the sprites of one kind.
    engine::Node* m_backGrids = nullptr;
    engine::Node* m_gridTips = nullptr;
    engine::Node* m_arrows = nullptr;
    engine::Node* m_marks = nullptr;
    Skeleton* m_dragUnit = nullptr;
    AnimationPlayer* m_dragAnimation = nullptr;
    std::unique_ptr<DragSpellEffect> m_spell;
};
