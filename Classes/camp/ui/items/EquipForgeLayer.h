#pragma once

#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class EquipForgeBoard;
class EquipForgeShow;
struct EquipLooksConfig;

/// The workshop's page of recipes, for one slot of the hero at a time. It begins with the first slot for
/// which something can be forged.
class EquipForgeLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static EquipForgeLayer* create() { return engine::make<EquipForgeLayer>(); }
    bool init();

    /// Shows anew what can be forged.
    void refresh() override;
    void closeRecipe();

    void pointAtFirstRecipe();
    /// Null unless a recipe is open.
    [[nodiscard]] engine::Node* getForgeBtn() const;

private:
    using Recipe = const EquipLooksConfig*;
    using EquipForgeList = ListOf<EquipForgeBoard, Recipe>;
    struct SlotButton {
        CCScaleButton* button;
        engine::Node* hammer;
    };

    void addSlotButtons();
    /// Marks the slots for which something can be forged; returns the first of them, or else the first of
    /// all.
    std::size_t findCanForge();
    void choice(std::size_t slot);
    void openRecipe(const Recipe& recipe);

    std::vector<SlotButton> m_slots;
    EquipForgeList* m_list = nullptr;
    Recipe m_selected = nullptr;  // also while another slot is shown
    engine::WeakRef<EquipForgeShow> m_detail;
};
