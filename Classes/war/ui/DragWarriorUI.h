#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/DragStateController.h"

#include <optional>

class ButtonWithSkeleton;
class MyNumber;

/// One class on the deployment bar, with the number that is left of it. The bar gives it its touches and its
/// time. The node has the name of its class.
class DragWarriorUI : public MyWidgetLayer {
public:
    bool init(ClassType* type, DragUIManager* manager);

    [[nodiscard]] ClassType* getClassType() const { return m_drag->getClassType(); }
    [[nodiscard]] int getWarriorCount() const { return m_count; }
    void setWarriorCount(int count);

    void toNormal() override;
    void toFadeIn() override;
    void toFadeOut() override;
    [[nodiscard]] bool isFading() const;
    void update(float dt) override;

    // --- As in `DragStateController` ---
    void dragStart() { m_drag->dragStart(); }
    void beginDrag(int column, int row, RenderUnit* view) { m_drag->beginDrag(column, row, view); }
    void dragMove(engine::Point point);
    void dragEnd();
    /// Counts as a drop, unless the tutorial has refused the place.
    void cancelDrag();
    [[nodiscard]] bool isDraging() const { return m_frame->isVisible(); }

private:
    void showCount();

    std::optional<DragStateController> m_drag;
    ButtonWithSkeleton* m_button = nullptr;
    engine::Node* m_frame = nullptr;
    MyNumber* m_number = nullptr;
    int m_count = 0;
};
