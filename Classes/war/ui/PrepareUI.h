#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/war/ui/DragUICreator.h"
#include "Classes/war/ui/DragUIManager.h"

#include <optional>

class LayoutEditType;
class RenderArmy;
class RenderUnit;

/// What lies over the field while the player places his units: the deployment bar, the buttons around it, and
/// taps on whoever stands there. "Enter" posts `Msg_Start`.
///
/// Its layout also has empty widgets that some modes fill: the loot of a robbery, the guard's totem button
/// and fog.
class PrepareUI : public MyWidgetLayer {
public:
    /// Its bar is empty until the pool is filled and `createDragUIs` is called.
    bool init(WarController* controller);

    /// A button like its own.
    [[nodiscard]] static CCScaleButton* createBoardButton(const ImageData& icon, Handler handler);
    /// Gives a widget of its layout the same distance from the right edge on a wider screen.
    static void keepAtRightEdge(engine::Node* widget);

    [[nodiscard]] DragUIManager* getDragUIManager() { return &*m_manager; }
    [[nodiscard]] DragUICreator* getDragUICreator() { return &*m_bar; }
    [[nodiscard]] WarController* getWarController() const { return m_controller; }
    [[nodiscard]] CCScaleButton* getEnterButton() const { return m_enterButton; }
    [[nodiscard]] CCScaleButton* getBackButton() const { return m_backButton; }
    /// The panel of the line-ups, and the button that slides it. Hidden, it takes no touches.
    [[nodiscard]] WidgetLayout* getLayoutAlter() { return widget("layout_alter"); }
    [[nodiscard]] CCScaleButton* getSwitchLayoutButton() const { return m_switchButton; }
    [[nodiscard]] bool getIsSwitchLayoutOpen() const { return m_isPanelOut; }
    /// From "enter" on the formation stays as it is.
    [[nodiscard]] bool getLayoutLocked() const { return m_isLocked; }

    /// Shows or hides "enter" and "back".
    void activeConfirmButton(bool active);
    void showDragUILayout() { widget("dragui_layout")->setVisible(true); }
    void hideDragUILayout() { widget("dragui_layout")->setVisible(false); }
    /// As if the finger had been taken away.
    void cancelTouch();

    void refresh() override;
    void toNormal() override;
    /// Not scheduled: the controller calls it.
    void update(float dt) override { m_bar->update(dt); }
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    enum Owner { kNobody, kBar, kButtons, kUnit, kTotem };

    void addBar();
    void addLineupPanel();
    void addConfirmButtons();
    CCScaleButton* addBoardButton(const std::string& name, const ImageData& icon, Handler handler);

    void enter();
    void back();
    void askToClear();
    void onClearAnswered(int button, void* value);
    void slidePanel();
    void enableButton() { setPanelEnabled(true); }
    void disableButton() { setPanelEnabled(false); }
    void setPanelEnabled(bool enabled);
    void openlayoutEditer(const LayoutEditType* type);

    [[nodiscard]] Owner findOwner(engine::Touch* touch, engine::Event* event);
    void showUnitInfo(RenderUnit* view);
    void checkShowTotem(engine::Point point);

    WarController* m_controller = nullptr;
    std::optional<DragUIManager> m_manager;
    std::optional<DragUICreator> m_bar;
    CCScaleButton* m_enterButton = nullptr;
    CCScaleButton* m_backButton = nullptr;
    CCScaleButton* m_switchButton = nullptr;
    CCScaleButton* m_readButton = nullptr;
    CCScaleButton* m_saveButton = nullptr;
    engine::Ref<engine::Touch> m_finger;
    Owner m_owner = kNobody;
    bool m_isPanelOut = true;
    bool m_isLocked = false;
};
