#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <array>
#include <optional>

class SpellConfig;

/// What the player's level has brought: a stronger hero, higher buildings, new equipment and spells. It is
/// as high as that needs.
class HeroUpgradeLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static HeroUpgradeLayer* create() { return engine::make<HeroUpgradeLayer>(); }
    bool init();

    /// Fills it anew.
    void onShow();
    /// The id of the item whose icon lies at a point of the world.
    [[nodiscard]] std::optional<int> itemAt(engine::Point point) const;

private:
    struct Icon {
        engine::Node* frame;
        int itemId;
    };

    void addHeading(const std::string& name, const std::string& key);
    void heroInfo(int level);
    void buildingInfo(int level);
    void arrangeBuildingBox(int newLevel, int currentLevel, const std::string& nameKey);
    /// Null when all are filled.
    [[nodiscard]] WidgetLayout* getEmptyBuildBox();
    void arrangeIcon(int level);
    void arrangeEquipIcon(const std::vector<int>& looks);
    void arrangeSpellIcon(const std::vector<const SpellConfig*>& spells, int level);
    engine::Node* addIcon(int itemId, float margin);
    /// Puts the parts that are shown one below the other.
    void stackParts();

    std::array<MyLabel*, 4> m_gains{};
    std::vector<Icon> m_icons;
};
