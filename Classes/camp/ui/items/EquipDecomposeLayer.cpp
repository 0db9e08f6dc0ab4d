/*
 * Lets the player choose a piece from the bag, shows what breaking it yields, and sends the
 * request once it is confirmed. A tap in the list goes through `onSelectEquip` to `reset`, which
 * changes bench, yield and button together. `m_piece` is what lies on the bench, `m_sentPiece`
 * what the confirmation named; the two may differ by the time the reply comes. A reply makes
 * `open` reread the bag and fill the bench again.
 */
#include "Classes/camp/ui/items/EquipDecomposeLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/ItemStand.h"
#include "Classes/camp/ui/items/WorkshopText.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/Reward.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/MyMessageBox.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

// Shorter lists are padded with empty entries: five pieces in the bag still make twelve cells,
// seven of them empty.
constexpr std::size_t kLeastCells = 12;
constexpr std::size_t kLeastYieldCells = 4;
constexpr float kDownwards = 90;

// The test keeps an empty piece from having its look and quality dereferenced.
std::vector<Reward> yieldOf(const WorkshopPiece& piece) {
    return piece ? Prices::yieldOfBreaking(*piece.look, piece.quality->id) : std::vector<Reward>();
}

}  // namespace

bool EquipDecomposeLayer::init() {
    MyWidgetLayer::init("equip_decompose_layer");
    setBackground("opr_board", image_ui_savelineup_board, {24, 23, 1, 1});
    // Clearing the bench this way leaves the list's selection alone, so a later `open` can put the
    // same piece back.
    m_bench = ItemStand::addTo(widget("waiting_equip"), ItemStand::kLarge, [this] { reset({}); });
    addPicture("arrow", image_decompose_arrow)->setRotation(kDownwards);
    m_yield = EquipDecomposeMaterialList::addTo(widget("target_material"),
                                                {.layout = ItemStand::kSmall, .pitch = 1.1f, .columns = 2},
                                                ItemStand::kSmall);
    m_yield->setOnTap({this, &EquipDecomposeLayer::nameMaterial});
    m_button = addTextButton("sureBtn", "str_decompose_equip", {this, &EquipDecomposeLayer::sureBtnCallback},
                             RectTextButton::kLarge);

    setBackground("equip_library", image_ui_savelineup_board, {43, 45, 1, 1});
    addLabel("hint", LOC_STR("str_choose_equipment"), 22);
    m_pieces = EquipDecomposeList::addTo(
        widget("list"), {.layout = ItemStand::kLarge, .pitch = 1.1f, .columns = 4, .reused = true});
    m_pieces->setOnTap({this, &EquipDecomposeLayer::onSelectEquip});
    return true;
}

void EquipDecomposeLayer::refresh() {
    updateEquipData();
    if (!m_piece) return;  // the player has cleared the bench
    onSelectEquip(m_pieces->getSelected() ? *m_pieces->getSelected() : WorkshopPiece());
}

void EquipDecomposeLayer::open() {
    updateEquipData();
    m_pieces->getSelected() ? onSelectEquip(*m_pieces->getSelected()) : chooseFirst();
}

void EquipDecomposeLayer::updateEquipData() {
    m_pieces->updateData(paddedTo(kLeastCells, piecesInBag()));
}

void EquipDecomposeLayer::chooseFirst() {
    m_pieces->selectFirst();
    // The padding gives even an empty bag a first cell, and so a selection to dereference. Its
    // empty piece then clears the bench.
    onSelectEquip(*m_pieces->getSelected());
}

void EquipDecomposeLayer::onSelectEquip(const WorkshopPiece& piece) {
    reset(piece);
    // Padding cells can be tapped too; such a cell must not stay marked.
    if (!piece) m_pieces->setSelectedIndex(-1);
}

void EquipDecomposeLayer::reset(const WorkshopPiece& piece) {
    m_piece = piece;
    m_bench->setData(piece);
    std::vector<stMaterial> yield;
    for (const Reward& reward : yieldOf(piece))
        yield.push_back({reward.getType(), reward.getCount()});
    m_yield->setData(paddedTo(kLeastYieldCells, std::move(yield)));
    m_button->setVisible(static_cast<bool>(piece));
}

void EquipDecomposeLayer::nameMaterial(const stMaterial& material) {
    // A material is not chosen, only named, so the mark is taken off at once.
    m_yield->setSelectedIndex(-1);
    if (material.count > 0) ToastBox::show(UIHelper::getItemName(material.id));
}

void EquipDecomposeLayer::sureBtnCallback() {
    if (!m_piece || m_request.isOpen()) return;
    // The copy is made before the box opens, so that the answer applies to the piece that the box
    // names, whatever lies on the bench by then.
    m_sentPiece = m_piece;
    MyMessageBox::showConfirm(LOC_STR("str_confirm_the_decomposition"),
                              WorkshopText::sentence({WorkshopText::qualityName(m_piece.quality),
                                                      UIHelper::getItemName(m_piece.look->id)}),
                              {this, &EquipDecomposeLayer::decomposeConfirmCallback});
}

void EquipDecomposeLayer::decomposeConfirmCallback(int button, void*) {
    if (button != BoxAnswer::kOk) return;
    Json::Value body;
    body["id"] = m_sentPiece.id;
    m_request = request(Requests::kTakeApart, body, &EquipDecomposeLayer::sureNetCallback, false);
}

void EquipDecomposeLayer::sureNetCallback(NetResponse*) {
    open();
    // By now `open` has changed the bench, so the yield has to come from the piece that was sent.
    TipsRising::showSilentRow(yieldOf(m_sentPiece));
    ToastBox::show(LOC_STR("str_decompose_success"));
    EventUtil::postEvent(MyProtocal::kUpdateEquipForge);
}
