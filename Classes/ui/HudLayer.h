#pragma once

#include "Classes/ui/controls/ScaleSuperscriptButton.h"
#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/utils/ScreenLayout.h"

class MainUI;

/// What the HUDs of the camp and the maps have in common: a `MainUI` with the buttons of the player's own
/// affairs, whose badges it keeps up to date, and the way to the world map.
///
/// Its screen calls `update` every frame.
class HudLayer : public MyWidgetLayer {
public:
    bool init();
    [[nodiscard]] MainUI* getMainUI() const { return m_main; }

    void refresh() override { updateSubscripts(); }
    void onEnter() override;
    void update(float seconds) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    struct Place {
        ScreenLayout::LayoutPosition corner;
        ScreenLayout::LayoutDirection direction;
    };
    static constexpr Place kLeftColumn{ScreenLayout::kLeftTop, ScreenLayout::kVertical};
    static constexpr Place kTopRight{ScreenLayout::kRightTop, ScreenLayout::kVertical};
    static constexpr Place kRightColumn{ScreenLayout::kRightBottom, ScreenLayout::kVertical};
    static constexpr Place kBottomRow{ScreenLayout::kRightBottom, ScreenLayout::kHorizontal};

    ScaleSuperscriptButton* addHudButton(Place place, const char* name, const ImageData& image,
                                         Handler handler);
    /// Daily tasks and achievements.
    void addLeftColumn();
    /// After `addLeftColumn`: tasks, activities when there are any, bag, friends and mail.
    void addGroup();

    /// Leads to the world map or, when it comes twice in a row, straight to the player's current map.
    void tomapBtnCallback();
    void toWorldMapImpl();

    /// Does nothing before `addGroup`, and while a friend is visited.
    virtual void updateSubscripts();
    /// What the badge of the tasks' button shows.
    [[nodiscard]] virtual int countTasks() const;
    void taskBtnCallback();

    // Null until they are added
    ScaleSuperscriptButton* m_tasks = nullptr;
    ScaleSuperscriptButton* m_activity = nullptr;
    ScaleSuperscriptButton* m_bag = nullptr;
    ScaleSuperscriptButton* m_friends = nullptr;
    ScaleSuperscriptButton* m_mail = nullptr;

private:
    void showRollingSubTitles();
    void hideBadgesUnderDialog();
    void dailyTaskBtnCallback();
    void updateDailyTasks();
    void enterMapCallback(NetResponse* reply);

    MainUI* m_main = nullptr;
    ScaleSuperscriptButton* m_daily = nullptr;
    ScaleSuperscriptButton* m_achievements = nullptr;
    MyLabel* m_dailyScore = nullptr;
};
