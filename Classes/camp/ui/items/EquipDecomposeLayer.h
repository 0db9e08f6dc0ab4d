#pragma once

#include "Classes/camp/ui/items/MaterialFeed.h"
#include "Classes/camp/ui/items/WorkshopPiece.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class ItemStand;

/// The workshop's page that takes a piece of the bag apart, and shows beforehand what that yields.
class EquipDecomposeLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static EquipDecomposeLayer* create() { return engine::make<EquipDecomposeLayer>(); }
    bool init();

    /// When the piece on the bench has gone by itself, the bench stays empty: its reply may have been lost,
    /// and a second try must not hit another piece.
    void refresh() override;
    /// Puts the selected piece on the bench, or else the first: when the tab opens, and after each success.
    void open();

private:
    using EquipDecomposeItem = ItemStand;
    using EquipDecomposeMaterialItem = ItemStand;
    using EquipDecomposeList = ListOf<EquipDecomposeItem, WorkshopPiece>;
    using EquipDecomposeMaterialList = ListOf<EquipDecomposeMaterialItem, stMaterial>;

    void updateEquipData();
    void chooseFirst();
    void onSelectEquip(const WorkshopPiece& piece);
    /// Puts a piece on the bench, or none.
    void reset(const WorkshopPiece& piece);
    void nameMaterial(const stMaterial& material);

    void sureBtnCallback();
    void decomposeConfirmCallback(int button, void*);
    void sureNetCallback(NetResponse*);

    WorkshopPiece m_piece;
    /// The player does not wait for the server, and may choose another piece meanwhile.
    WorkshopPiece m_sentPiece;
    NetRequest m_request;

    ItemStand* m_bench = nullptr;
    EquipDecomposeMaterialList* m_yield = nullptr;
    RectTextButton* m_button = nullptr;
    EquipDecomposeList* m_pieces = nullptr;
};
