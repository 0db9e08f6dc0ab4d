/*
 * Runs the page where a piece of equipment is fed with materials and then lifted to the next
 * quality. The bench holds a copy of the chosen piece in m_piece and the materials picked for it
 * in m_feed; the two lists beside it share one place. Taps change this state, and showBench() then
 * redraws from it. A change of piece goes through resetEquip(), which also starts a new feed. One
 * button serves both steps: it feeds until the piece has enough experience, then asks for payment
 * and lifts it. After each reply the pieces are read again before anything is shown.
 */
#include "Classes/camp/ui/items/EquipStrengthenLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/items/ItemStand.h"
#include "Classes/camp/ui/items/WorkshopText.h"
#include "Classes/configs/AbilityType.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/controls/MultiProgress.h"
#include "Classes/ui/controls/MyScrollView.h"
#include "Classes/ui/DialogUtils.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/slots/EquipItemUIEx.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "guidance/Tutorial.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <json/value.h>

namespace {

// Fills three rows of three, so a short list still shows empty cells.
constexpr std::size_t kLeastCells = 9;
constexpr ListShape kListShape{.layout = ItemStand::kLarge, .pitch = 1.1f, .columns = 3, .reused = true};
/// One of it is enough for the weapon of the lesson.
constexpr int kLessonMaterial = 11012;

constexpr float kLineGap = 5;
constexpr engine::Color3B kPlainColor{255, 255, 255};
constexpr engine::Color3B kLackingColor{220, 62, 22};
constexpr engine::Color3B kGainColor{0, 255, 114};

int heldStones() {
    return DataManager::SharedManager().getPropCount(ClassType::eng_stone.id);
}

/// What is now, and what will be at the next quality.
struct Change {
    std::string now;
    std::string next;
    // The defaults suit the ability lines; the line of the qualities brings its own two colours.
    engine::Color3B nowColor = kPlainColor;
    engine::Color3B nextColor = kGainColor;
};

std::vector<Change> changesOf(const WorkshopPiece& piece) {
    // Must come before the quality is read. An empty bench and a piece that can rise no further
    // both end here, with no lines at all.
    if (!piece.canRise()) return {};
    // Qualities are numbered in steps of one, so the next id is the next better quality.
    QualityType* better = QualityType::Get(piece.quality->id + 1);
    std::vector<Change> changes{{WorkshopText::qualityName(piece.quality), WorkshopText::qualityName(better),
                                 EquipItemUIEx::getQuailityColor(piece.quality),
                                 EquipItemUIEx::getQuailityColor(better)}};
    const auto& abilities = piece.look->abilities;
    // Without abilities listed for both qualities there is nothing to compare, and the line of the
    // qualities stands alone.
    if (!abilities.contains(piece.quality) || !abilities.contains(better)) return changes;
    const auto& present = abilities.at(piece.quality);
    // Goes by what the better quality has. An ability that is new there has no present value and
    // passes a null pointer; one that only the present quality has is not shown.
    for (const auto& [type, next] : abilities.at(better)) {
        Change& change = changes.emplace_back();
        HeroItemConfig::getAbilityInfobyQualityType(present.contains(type) ? &present.at(type) : nullptr,
                                                    next, change.now, change.next);
    }
    return changes;
}

engine::Node* createLine(const Change& change, float maxWidth) {
    auto* line = engine::make<engine::Node>();
    line->setCascadeOpacity(true);
    // Sets each label at the line's current right edge and then widens the line. Labels of 120 and
    // 80 land at 0 and 120, and the line ends up 200 wide.
    const auto append = [line](const std::string& text, engine::Color3B color) {
        MyLabel* label = MyLabel::create(text, 20);
        label->setColor(color);
        label->setAnchorPoint({});
        label->setPosition({line->getContentSize().width, 0});
        line->addChild(label);
        line->setContentSize(
            {label->getPositionX() + label->getRealSize().width, label->getRealSize().height});
    };
    append(change.now + " >> ", change.nowColor);
    append(change.next, change.nextColor);
    // The line's own height is given as the limit, so only the width can make it shrink.
    UIHelper::shrinkToFit(line, {maxWidth, line->getContentSize().height});
    return line;
}

std::vector<stMaterial> stacksToFeed() {
    // During the feeding lesson its material is asked for first, because pointAtFirstMaterial()
    // points at cell 0. Otherwise 0 names no preference.
    const int first = Tutorial::isAt({&TutorialCheckPoint::infuse}) ? kLessonMaterial : 0;
    return paddedTo(kLeastCells, MaterialFeed::stacksInBag(first));
}

}  // namespace

/// A piece that tells whether it is worn, and whether it is ready to rise.
class EquipStrengthenItem : public ItemStand {
public:
    void setData(const WorkshopPiece& piece) {
        // The marks are added after the piece is set, the same order that showBench() keeps for
        // the bench.
        ItemStand::setData(piece);
        if (piece.isWorn) addMark(image_ui_weared_equipment, Align::LeftBottom);
        if (piece.isFed()) addMark(image_upgrade_btn, Align::RightBottom);
    }
};

bool EquipStrengthenLayer::init() {
    MyWidgetLayer::init("equip_strengthen_layer");
    addBench();
    addLists();
    return true;
}

void EquipStrengthenLayer::addBench() {
    setBackground("leftback", image_ui_savelineup_board, {24, 23, 1, 1});
    m_bench = ItemStand::addTo(widget("equip"), ItemStand::kLarge,
                               {this, &EquipStrengthenLayer::onUnSelectedEquip});
    setBackground("nameboard", image_ui_forge_showbaord);
    m_name = addText("name", "", 22, Align::Left);
    for (std::size_t i = 0; i < m_grids.size(); ++i) {
        // The index is captured by value, so each grid keeps its own number after the loop has
        // moved on.
        m_grids[i] = ItemStand::addTo(widget("material_board" + std::to_string(i)), ItemStand::kSmall,
                                      [this, i] { onUnSelectedMaterial(i); });
    }

    addPicture("exp", image_ui_strengthen_proborad);
    // The maximum of 0 is a placeholder until showBench() sets the real one.
    m_bar = MultiProgress::addToParent(widget("exp"), image_ui_strengthen_probar, 0);
    addPicture("exp_frame", image_ui_strengthen_proframe);
    m_exp = addLabel("exp_frame", "", 20);
    setBackground("attrshow", image_ui_forge_typeboard);
    m_abilities = MyScrollView::addTo(widget("attr"));
    addText("explanation", LOC_STR("str_strengthen_hint"), 20, Align::Center);

    m_stones = ItemStand::addTo(widget("strengthen_stone"), ItemStand::kSmall,
                                [] { openMaterialOrigin(ClassType::eng_stone.id); });
    addPicture("cost_icon", image_ui_item_101);
    m_cost = addLabel("cost", "", 20, Align::Left);
    // The text changes with the state of the piece; see showBench().
    m_button =
        addTextButton("strengthen", "str_devour", {this, &EquipStrengthenLayer::strengthenBtnCallback});
}

void EquipStrengthenLayer::addLists() {
    setBackground("rightback", image_ui_savelineup_board, {24, 23, 1, 1});
    m_hint = addLabel("hint", "", 22);
    m_pieces = EquipStrengthenList::addTo(widget("list"), kListShape);
    m_pieces->setOnTap({this, &EquipStrengthenLayer::onSelectEquip});
    // Lies in the same widget as the list of pieces. showBench() makes exactly one of the two
    // visible.
    m_materials = EquipMaterialList::addTo(widget("list"), kListShape);
    m_materials->setOnTap({this, &EquipStrengthenLayer::onSelectMaterial});
}

// --- Showing ---

void EquipStrengthenLayer::updata() {
    updateEquipData();
    // The padding guarantees a front cell even for an empty bag. The second test then keeps an
    // empty cell from being selected.
    if (!m_pieces->getSelected() && m_pieces->getItems().front()) m_pieces->selectFirst();
    // The page opens with an empty bench, even if a piece is marked in the list.
    resetEquip({});
}

void EquipStrengthenLayer::refresh() {
    updateEquipData();
    const int index = indexOfPiece(m_pieces->getItems(), m_piece.id);
    // A piece that has left the list becomes an empty one, which then clears the bench below.
    const WorkshopPiece piece =
        index < 0 ? WorkshopPiece() : m_pieces->getItems()[static_cast<std::size_t>(index)];
    // A piece that has changed or gone makes the picked materials pointless, so everything starts
    // anew.
    if (piece != m_piece) return resetEquip(piece);
    // The piece is the same, so the feed stays and only learns the new stacks.
    m_feed.setStacks(stacksToFeed());
    m_materials->updateData(m_feed.getStacks());
    showBench();
}

void EquipStrengthenLayer::updateEquipData() {
    const WorkshopPiece* marked = m_pieces->getSelected();
    // The piece on the bench decides; only an empty bench lets the marked cell count. With 7 on
    // the bench and 9 marked, 7 is selected again. The id is read before updateData() replaces the
    // items, and the index is looked up afterwards because positions may have shifted.
    const int selected = m_piece || !marked ? m_piece.id : marked->id;
    m_pieces->updateData(paddedTo(kLeastCells, piecesToStrengthen()));
    m_pieces->setSelectedIndex(indexOfPiece(m_pieces->getItems(), selected));
}

void EquipStrengthenLayer::resetEquip(const WorkshopPiece& piece) {
    // Stored first, since the feed and both show methods below work from m_piece.
    m_piece = piece;
    // The feed is told how much is still lacking: a piece with 30 of 100 gives 70.
    m_feed = {stacksToFeed(), piece.expToRise() - piece.exp};
    m_materials->setData(m_feed.getStacks());
    showAbilities();
    showBench();
}

// Redraws everything that depends on m_piece and m_feed, apart from the abilities and the items of
// the lists. Whoever changes either of the two must call it afterwards.
void EquipStrengthenLayer::showBench() {
    const bool isFed = m_piece.isFed();
    m_bench->setData(m_piece);
    if (isFed) m_bench->addMark(image_upgrade_btn, Align::RightBottom);
    m_name->setString(m_piece ? UIHelper::getItemName(m_piece.look->id) : LOC_STR("str_choose_equipment"));
    widget("explanation")->setVisible(!m_piece);

    // Padded to the number of grids, so the loop finds an entry for each and unused grids are set
    // to an empty one.
    const std::vector<stMaterial> chosen = paddedTo(m_grids.size(), m_feed.getGrids());
    for (std::size_t i = 0; i < m_grids.size(); ++i) {
        m_grids[i]->setData(chosen[i]);
        // A fed piece takes no more materials, and the lock says so.
        if (isFed) m_grids[i]->addMark(image_ui_lock, Align::Center);
    }
    const int full = m_piece.expToRise();
    // Shows what the piece would have after this meal, but no more than it needs: 30 held and 80
    // picked out of 100 give 100. The inner max keeps the upper bound from falling below 0, since
    // std::clamp requires ordered bounds.
    const int exp = std::clamp(m_piece.exp + m_feed.getExp(), 0, std::max(full, 0));
    m_bar->setMax(static_cast<float>(full));
    m_bar->setValue(static_cast<float>(exp));
    m_exp->setString(HString::format("%d/%d", exp, full));
    showPrice();
    m_button->setTextByKey(isFed ? "str_strengthen" : "str_devour");

    // Materials are offered only to a piece that still lacks experience. With an empty bench or a
    // fed piece the list of pieces is shown instead.
    const bool isHungry = m_piece && !isFed;
    m_hint->setStringByKey(isHungry ? "str_choose_materials" : "str_choose_equipment");
    m_pieces->setVisible(!isHungry);
    m_materials->setVisible(isHungry);
}

void EquipStrengthenLayer::showPrice() {
    const int stones = m_piece.stonesToRise();
    // Holding 3 of 5 stones gives a red "3/5", an exact "5/5" a white one.
    m_stones->show(ClassType::eng_stone.id, HString::format("%d/%d", heldStones(), stones))
        ->setColor(heldStones() < stones ? kLackingColor : kPlainColor);
    // Feeding asks for no payment here, so the price appears only when the piece is ready to rise.
    widget("price")->setVisible(m_piece.isFed());
    // Look and quality are read only when there is a piece on the bench.
    if (m_piece) m_cost->setString(std::to_string(m_piece.look->getStrengthenCost(m_piece.quality->id)));
}

void EquipStrengthenLayer::showAbilities() {
    const std::vector<Change> changes = changesOf(m_piece);
    const float width = widget("attr")->getWidth();
    auto* lines = engine::make<engine::Layer>();
    lines->setCascadeOpacity(true);
    float height = 0;
    // Lines are stacked from the bottom, so the changes are taken backwards and the qualities end
    // up on top. Three lines of 24 stand at 0, 29 and 58, and the total height is 82.
    for (auto change = changes.rbegin(); change != changes.rend(); ++change) {
        engine::Node* line = createLine(*change, width);
        line->setPosition({0, height > 0 ? height + kLineGap : 0});
        lines->addChild(line);
        height = line->getPositionY() + line->getContentSize().height;
    }
    lines->setContentSize({width, height});
    m_abilities->setContainer(lines);
    // Brings the line of the qualities into view when the list is longer than its window.
    m_abilities->scrollToTop();
}

// --- Choosing ---

void EquipStrengthenLayer::onSelectEquip(const WorkshopPiece& piece) {
    if (piece.canRise()) return resetEquip(piece);
    // A piece that cannot rise only gets a message, and the bench keeps what it had. A padding
    // cell just loses its mark.
    if (piece) {
        ToastBox::show(LOC_STR("str_no_longer_reinforced"));
    } else {
        m_pieces->setSelectedIndex(-1);
    }
}

void EquipStrengthenLayer::onUnSelectedEquip() {
    updateEquipData();
    // updateEquipData() has just marked the piece that is still on the bench, so the mark is
    // removed after it and not before.
    m_pieces->setSelectedIndex(-1);
    resetEquip({});
}

void EquipStrengthenLayer::onSelectMaterial(const stMaterial&) {
    // The feed goes by position, which works because the list shows the feed's own stacks in their
    // order. Only an added material changes anything, so only that case redraws.
    switch (m_feed.add(static_cast<std::size_t>(m_materials->getSelectedIndex()))) {
        case MaterialFeed::Outcome::NoneLeft:
            return m_materials->setSelectedIndex(-1);
        case MaterialFeed::Outcome::TooManyKinds:
            return ToastBox::show(LOC_STR("str_no_more_materialkind"));
        case MaterialFeed::Outcome::Full:
            return ToastBox::show(LOC_STR("str_no_more_materialcount"));
        case MaterialFeed::Outcome::Added:
            m_materials->updateData(m_feed.getStacks());
            return showBench();
    }
}

void EquipStrengthenLayer::onUnSelectedMaterial(std::size_t grid) {
    // The feed changes first; the list and the bench are then drawn from it.
    m_feed.takeBack(grid);
    m_materials->updateData(m_feed.getStacks());
    showBench();
}

// --- Feeding and lifting ---

void EquipStrengthenLayer::strengthenBtnCallback() {
    const WorkshopPiece& piece = m_piece;
    // The checks run from the general to the particular: a piece at all, one that can rise, one
    // that is fed, and then enough stones. Each relies on those before it.
    if (!piece) return ToastBox::show(LOC_STR("str_choose_equipment"));
    if (!piece.canRise()) return;
    if (!piece.isFed()) return feed(piece);
    // The lesson of feeding repeats its step for a lost reply, but the piece has been fed.
    if (Tutorial::isAt({&TutorialCheckPoint::infuse})) return Tutorial::replied(true);
    if (heldStones() < piece.stonesToRise()) return ToastBox::show(LOC_STR("str_strengthen_stone_no_enough"));
    // The price belongs to the quality that the piece has now, as in showPrice().
    DialogUtils::confirmToPurchase(piece.look->getStrengthenCost(piece.quality->id), DialogUtils::kStrengthen,
                                   {this, &EquipStrengthenLayer::strengthenCallback});
}

void EquipStrengthenLayer::feed(const WorkshopPiece& piece) {
    // Without this check an empty meal would be sent, with no "v" in it.
    if (m_feed.getGrids().empty()) return ToastBox::show(LOC_STR("str_put_material"));
    Json::Value body;
    body["id"] = piece.id;
    for (const stMaterial& material : m_feed.getGrids()) {
        // Ids and counts alternate in one flat array: three of item 7 and two of item 9 become 7,
        // 3, 9, 2.
        body["v"].append(material.id);
        body["v"].append(material.count);
    }
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(request(Requests::kInfuse, body, &EquipStrengthenLayer::eatNetCallback));
}

void EquipStrengthenLayer::eatNetCallback(NetResponse*) {
    // Must come first, since the messages below read m_piece, which this replaces with the updated
    // piece.
    refresh();
    if (m_piece.isFed()) {
        ToastBox::show(WorkshopText::sentence(
            {UIHelper::getItemName(m_piece.look->id), LOC_STR("str_ready_to_strengthen")}));
    } else if (m_piece) {
        // Tells how much experience is still lacking after this meal.
        ToastBox::show(UIHelper::getString(LOC_STR("str_devour_success"),
                                           std::to_string(m_piece.expToRise() - m_piece.exp)));
    }
    // Reports only in the feeding lesson, so a meal outside it does not move the tutorial on.
    if (Tutorial::isAt({&TutorialCheckPoint::infuse})) Tutorial::replied(true);
}

// Runs once the player has agreed to the price; payKind tells how he pays.
void EquipStrengthenLayer::strengthenCallback(int payKind, void*) {
    Json::Value body;
    body["id"] = m_piece.id;
    body["t"] = UIHelper::getCurTypeStr(payKind);
    Tutorial::addCheckPoint(body);
    Tutorial::repeatOnFailure(
        request(Requests::kStrengthen, body, &EquipStrengthenLayer::strengthenNetCallback));
}

void EquipStrengthenLayer::strengthenNetCallback(NetResponse*) {
    // m_piece still holds the id of the lifted piece, so the list selects it again, now with its
    // new quality. The message needs that selection, which is why the bench is cleared only after
    // it.
    updateEquipData();
    if (const WorkshopPiece* piece = m_pieces->getSelected()) {
        ToastBox::show(HString::format(LOC_STR("str_strengthen_suc"), UIHelper::getItemName(piece->look->id),
                                       WorkshopText::qualityName(piece->quality)));
    }
    m_pieces->setSelectedIndex(-1);
    resetEquip({});
    if (Tutorial::isAt({&TutorialCheckPoint::strengthen})) Tutorial::replied(true);
}

// --- The tutorial ---

void EquipStrengthenLayer::pointAtWeapon() {
    const bool isToBeFed = Tutorial::isAt({&TutorialCheckPoint::infuse});
    const std::vector<WorkshopPiece>& pieces = m_pieces->getItems();
    const auto weapon = std::ranges::find_if(pieces, [isToBeFed](const WorkshopPiece& piece) {
        // The padding cells are in this list too. They cannot rise, and that test comes first so
        // that their look is not read.
        if (!piece.canRise() || piece.look->slot != &HeroItemUIType::el_weapon) return false;
        // A better one would take more than the lesson has.
        const int lacking = piece.expToRise() - piece.exp;
        // If one lesson material gives 50, a weapon lacking 40 will do for feeding and one lacking
        // 60 will not. The strengthening lesson wants one that lacks nothing.
        return isToBeFed ? lacking > 0 && lacking <= Prices::expOfMaterial(kLessonMaterial) : lacking <= 0;
    });
    // With no suitable weapon the tutorial is given nothing to point at.
    if (weapon == pieces.end()) return;
    const auto index = static_cast<int>(weapon - pieces.begin());
    // Scrolls there before the cell is asked for, so that the one pointed at is in view.
    m_pieces->goToIndex(index);
    Tutorial::pointAt(m_pieces->viewAt(static_cast<unsigned>(index)), m_pieces);
}

void EquipStrengthenLayer::pointAtFirstMaterial() {
    // Cell 0 is where stacksToFeed() asks for the lesson's material.
    Tutorial::pointAt(m_materials->viewAt(0), m_materials);
}
