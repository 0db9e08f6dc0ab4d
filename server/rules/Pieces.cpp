/*
 * Makes pieces of equipment out of the looks in the tables and moves them between the bag and the
 * worn slots. A piece gets its worth and abilities when it is made, and its id when givePiece puts
 * it into the bag; taking and wearing then find it by that id. The costs of forging and
 * strengthening are worked out here, but not charged.
 */
#include "server/rules/Pieces.h"

#include "Classes/configs/AbilityType.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/QualityType.h"
#include "server/Player.h"
#include "server/Refusal.h"
#include "server/rules/Purse.h"

#include <algorithm>
#include <cmath>

namespace {

/// The client knows equipment by ids from here on.
constexpr int kFirstPieceId = 20000;
/// With more, the player's data would soon not fit into one reply.
constexpr std::size_t kMostPieces = 120;

// The coins for identifying plus the value of the materials: 100 coins and 3 materials worth 20
// each make 160. A material without a prop config adds nothing.
int worthOf(const EquipLooksConfig& look) {
    int coins = look.identifyCoin;
    for (const auto& [material, count] : look.materials) {
        if (const auto prop = ItemConfigs::sharedConfigs()->getPropConfig(material))
            coins += prop->getValue() * count;
    }
    return coins;
}

}  // namespace

PieceRecord makePiece(const EquipLooksConfig& look, int quality) {
    PieceRecord piece{
        .look = look.id, .slot = look.slot ? look.slot->id : 0, .level = look.level, .coin = worthOf(look)};
    setQuality(piece, quality);
    return piece;
}

PieceRecord& givePiece(Player& player, const EquipLooksConfig& look, int quality) {
    require(player.bag.pieces.size() < kMostPieces, Error::BagFull);
    PieceRecord piece = makePiece(look, quality);
    // Takes the lowest id that is free in the bag and among the worn pieces: with 20000 and 20002
    // in use it is 20001. The id of a piece that is gone can therefore come back.
    for (piece.id = kFirstPieceId; findPiece(player, piece.id);)
        ++piece.id;
    return player.bag.pieces.emplace_back(std::move(piece));
}

// The old abilities go before the new ranges are looked up, so a quality for which the look has no
// ranges leaves the piece with none.
void setQuality(PieceRecord& piece, int quality) {
    const EquipLooksConfig& look = findLook(piece.look);
    piece.quality = quality;
    piece.exp = 0;
    piece.abilities.clear();
    const auto ranges = look.abilities.find(QualityType::Get(quality));
    if (ranges == look.abilities.end()) return;
    // Each ability gets the middle of its range, so equal pieces are equally strong: 1.25 to 1.5
    // gives 2.75 * 50 = 137.5, rounded to 138, kept as 1.38.
    for (const auto& [type, range] : ranges->second) {
        // Replays keep hundredths.
        if (type) piece.abilities[type->name] = std::round((range.v_min + range.v_max) * 50.0) / 100;
    }
}

PieceRecord* findPiece(Player& player, int id) {
    for (auto& [slot, piece] : player.hero.worn) {
        if (piece.id == id) return &piece;
    }
    const auto piece = std::ranges::find(player.bag.pieces, id, &PieceRecord::id);
    return piece == player.bag.pieces.end() ? nullptr : &*piece;
}

PieceRecord takePiece(Player& player, int id) {
    const auto place = std::ranges::find(player.bag.pieces, id, &PieceRecord::id);
    require(place != player.bag.pieces.end(), Error::NoItems);
    PieceRecord piece = std::move(*place);
    player.bag.pieces.erase(place);
    return piece;
}

// The piece leaves the bag before the old one enters it, so a swap never makes the bag larger. An
// id that is not in the bag is refused before anything has changed.
void wearPiece(Player& player, int id, const std::string& slot) {
    PieceRecord piece = takePiece(player, id);
    if (player.hero.worn.contains(slot)) player.bag.pieces.push_back(player.hero.worn[slot]);
    player.hero.worn[slot] = std::move(piece);
}

std::string slotOf(const EquipLooksConfig& look) {
    const std::string name = found(look.slot).name;
    // A name without an underscore comes back whole, as npos + 1 wraps round to 0.
    return name.substr(name.rfind('_') + 1);
}

const EquipLooksConfig& findLook(int id) {
    return found(BattleConfigs::sharedConfigs()->getEquipLookConfig(id));
}

Cost forgingCost(const EquipLooksConfig& look) {
    Cost cost{.coin = look.identifyCoin};
    for (const auto& [material, count] : look.materials)
        cost.items.emplace_back(material, count);
    return cost;
}

Cost strengtheningCost(const PieceRecord& piece) {
    const EquipLooksConfig& look = findLook(piece.look);
    // A quality without a row in the table costs no stones, but still the coins.
    const int* stones = rowAt(look.stoneCounts, piece.quality);
    return {.coin = look.getStrengthenCost(piece.quality),
            .items = {{ClassType::eng_stone.id, stones ? *stones : 0}}};
}

const EquipLooksConfig& firstLook(int heroType, HeroItemUIType& slot) {
    const auto looks = BattleConfigs::sharedConfigs()->getHeroEquipsByItemType(
        found(ClassType::getHeroClassType(heroType)).toUnitType(), &slot);
    require(!looks.empty(), Error::NotFound);
    return *looks.front();
}
