#pragma once

#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class ClassType;
class UnitlabUpgradeCell;
class WarriorTime;
struct ClassLevelConfig;

/// The laboratory's page on which a class of soldiers rises a level. One upgrade runs at a time.
class UnitlabUpgradeLayer : public MyWidgetLayer {
public:
    bool init();
    void refresh() override;

    /// The class that is shown; null for a hero who has none.
    [[nodiscard]] ClassType* getType() const;

    /// Shows what the rest of the running upgrade costs in zeus, until the page is shown anew.
    void changeCostType();

    // --- For the tutorial ---
    void pointAtFirstClass();
    [[nodiscard]] RectTextButton* getInfoBtn() const { return m_upgrade; }
    [[nodiscard]] RectTextButton* getSpeedUpBtn() const { return m_speedUp; }

private:
    using UnitlabUpgradeList = ListOf<UnitlabUpgradeCell, ClassType*>;

    void addDetails();
    void addActions();
    void addGrid();

    void selectMostUrgent();
    void updateWarriorInfo(ClassType* const& type);
    void showAttribute(const std::string& column, ClassType* type, int level);
    void showActions(ClassType* type);

    void upgradeBtnCallback();
    void askForUpgrade();
    void upgradeBtnNetRequest(int payKind, void* count);
    void upgradeBtnNetCallback(NetResponse* reply);
    void speedUpBtnCallback();
    void speedUpBtnNetRequest(int payKind, void* count);
    void speedUpBtnNetCallback(NetResponse* reply);

    UnitlabUpgradeList* m_grid = nullptr;
    ClassType* m_asked = nullptr;  ///< the one that the question names, whatever the page has turned to
    MyLabel* m_name = nullptr;
    MyNumber* m_coin = nullptr;
    MyNumber* m_ruby = nullptr;
    MyNumber* m_zeus = nullptr;
    WarriorTime* m_time = nullptr;
    RectTextButton* m_upgrade = nullptr;
    RectTextButton* m_speedUp = nullptr;
    MyLabel* m_hint = nullptr;
};
