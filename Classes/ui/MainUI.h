#pragma once

#include "Classes/ui/controls/CCScaleButton.h"
#include "Classes/utils/ScreenLayout.h"

#include <vector>

class ResourcesUI;

/// What lies over the camp and the maps: the resource bar, a column of buttons below it, one at the top
/// right, and a group at the bottom right that folds into its "more" button.
///
///     m_hud = MainUI::create();
///     m_hud->addButton(bagButton, ScreenLayout::kRightBottom, ScreenLayout::kHorizontal);
///     m_hud->showMoreRB_NoAction();
///
/// It neither takes touches nor runs by itself: its screen hands them on, and calls `update` every frame.
class MainUI : public engine::Layer {
public:
    using Buttons = std::vector<engine::Ref<CCScaleButton>>;

    [[nodiscard]] static MainUI* create() { return engine::make<MainUI>(); }
    bool init();

    /// The direction counts at the bottom right only; the bottom left takes no buttons.
    void addButton(CCScaleButton* button, ScreenLayout::LayoutPosition position,
                   ScreenLayout::LayoutDirection direction);
    /// Frees a place of the column at the top right. The button stays until its owner removes it.
    void deleteRTBtn(int index);
    void addChatIcon();

    [[nodiscard]] ResourcesUI* getHeadUI() const { return m_headUI; }
    // In the order of adding.
    [[nodiscard]] const Buttons& getButtonsHorizontal() const { return m_horizontal; }
    [[nodiscard]] const Buttons& getButtonsVertical() const { return m_vertical; }
    [[nodiscard]] const Buttons& getLTButtonVertical() const { return m_leftTop; }
    [[nodiscard]] const Buttons& getRTButtonVertical() const { return m_rightTop; }
    /// The room between the buttons of the open group.
    [[nodiscard]] float getButtonPadding() const { return m_buttonPadding; }
    void setButtonPadding(float padding) { m_buttonPadding = padding; }

    void syncData();
    void update(float seconds) override;

    // --- The group, with which the left column folds. It is folded at first ---
    void showMoreRB() { open(true); }
    void showMoreRB_NoAction() { open(false); }
    void hideMoreRB();
    void showMore_Callback();
    [[nodiscard]] bool isExpanded() const { return m_expanded; }
    /// These fold the group and scale the bar and the "more" button, each in its corner; not the layer.
    void setScaleX(float scale) override;
    void setScaleY(float scale) override;

    /// The button that is seen at a point of the world, or null.
    [[nodiscard]] CCScaleButton* hitTest(engine::Point point) const;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    void addMoreButton();
    void setExpanded(bool expanded);
    void open(bool animated);
    /// Lets go of the pressed button and returns it; null when there is none.
    engine::Ref<CCScaleButton> releaseButton();

    ResourcesUI* m_headUI = nullptr;
    CCScaleButton* m_more = nullptr;  // null as long as the group is empty
    engine::Node* m_foldedSign = nullptr;
    engine::Node* m_openSign = nullptr;
    Buttons m_horizontal;
    Buttons m_vertical;
    Buttons m_leftTop;
    Buttons m_rightTop;
    float m_buttonPadding = 15;
    bool m_expanded = false;

    engine::Ref<engine::Touch> m_finger;
    engine::Ref<CCScaleButton> m_pressed;
    bool m_barHasFinger = false;
};
