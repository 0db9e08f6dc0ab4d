#pragma once

#include "Classes/camp/ui/items/MaterialFeed.h"
#include "Classes/camp/ui/items/WorkshopPiece.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

#include <array>

class EquipStrengthenItem;
class ItemStand;
class MultiProgress;
class MyScrollView;

/// The workshop's page that raises a piece's quality: first it is fed with materials until its experience is
/// full, then stones and coins lift it.
///
/// The list at the right shows the materials while the chosen piece needs some, and else the equipment.
class EquipStrengthenLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static EquipStrengthenLayer* create() { return engine::make<EquipStrengthenLayer>(); }
    bool init();

    /// Reads the bag, and begins with no piece chosen.
    void updata();
    /// What has been put into the grids stays there, unless the piece has been fed meanwhile.
    void refresh() override;

    /// At one that the lesson can feed or, in the lesson after it, lift.
    void pointAtWeapon();
    void pointAtFirstMaterial();
    [[nodiscard]] RectTextButton* getStrengthenBtn() const { return m_button; }

private:
    using EquipStrengthenList = ListOf<EquipStrengthenItem, WorkshopPiece>;
    using EquipMaterialItem = ItemStand;
    using EquipMaterialList = ListOf<EquipMaterialItem, stMaterial>;

    void addBench();
    void addLists();

    /// Reads the pieces anew; the one that was selected stays so.
    void updateEquipData();
    /// Puts a piece on the bench, or none, with empty grids.
    void resetEquip(const WorkshopPiece& piece);
    void showBench();
    void showPrice();
    void showAbilities();

    void onSelectEquip(const WorkshopPiece& piece);
    void onUnSelectedEquip();
    void onSelectMaterial(const stMaterial&);
    void onUnSelectedMaterial(std::size_t grid);

    void strengthenBtnCallback();
    void feed(const WorkshopPiece& piece);
    void eatNetCallback(NetResponse* reply);
    void strengthenCallback(int payKind, void*);
    void strengthenNetCallback(NetResponse* reply);

    WorkshopPiece m_piece;
    MaterialFeed m_feed;

    ItemStand* m_bench = nullptr;
    MyLabel* m_name = nullptr;
    std::array<ItemStand*, MaterialFeed::kGrids> m_grids{};
    MultiProgress* m_bar = nullptr;
    MyLabel* m_exp = nullptr;
    MyScrollView* m_abilities = nullptr;
    ItemStand* m_stones = nullptr;
    MyLabel* m_cost = nullptr;
    RectTextButton* m_button = nullptr;
    MyLabel* m_hint = nullptr;
    EquipStrengthenList* m_pieces = nullptr;
    EquipMaterialList* m_materials = nullptr;
};
