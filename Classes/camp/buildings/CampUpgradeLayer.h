#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The badge over a building: its name, a countdown, and how much waits to be done there.
class CampUpgradeLayer : public MyWidgetLayer {
public:
    enum Model { kName = 0, kLevel = 1, kLevelAndUpgrade = 2, kNameAndTime = 3, kLevelAndTime = 4 };

    [[nodiscard]] static CampUpgradeLayer* create() { return engine::make<CampUpgradeLayer>(); }
    bool init();

    void setModel(Model model);
    /// Shows the text of this key as the name. Without one there is no name bar, and the time takes its
    /// place.
    void setNoUpg(const std::string& key);
    void updateTime(const std::string& text) { m_time->setString(text); }
    void setTimeIcon(const ImageData& image);
    /// Below 1 there is none.
    void setSubscriptCount(int count);

    [[nodiscard]] WidgetLayout* getBuildingNameWidget() { return widget("building_name"); }
    [[nodiscard]] WidgetLayout* getTimeWidget() { return widget("time"); }
    [[nodiscard]] WidgetLayout* getCampTimeWidget() { return widget("camp_time"); }
    [[nodiscard]] WidgetLayout* getUpgradeWidget() { return widget("upgradeBtn"); }

private:
    void addNameBar();
    void addTimeBar();

    MyLabel* m_name = nullptr;
    MyLabel* m_time = nullptr;
    engine::Sprite* m_timeIcon = nullptr;
    engine::Sprite* m_upgradeIcon = nullptr;
    Subscript* m_subscript = nullptr;
    Model m_model = kLevel;
};
