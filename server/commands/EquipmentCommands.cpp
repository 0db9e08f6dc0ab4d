#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ConfigRow.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/MaterConfig.h"
#include "Classes/configs/Prices.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Dice.h"
#include "server/Player.h"
#include "server/rules/Pieces.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Tutorial.h"

#include <algorithm>

namespace {

/// The chance of each quality above the first, once the one before it is reached.
constexpr int kPercentsOfBetter[] = {20, 25, 20};

GlobalType* heroOf(const Player& player) {
    return found(ClassType::getHeroClassType(player.hero.type)).toUnitType();
}

/// What the forge and the store offer.
BattleConfigs::Looks offeredLooks(const Player& player) {
    return BattleConfigs::sharedConfigs()->getHeroEquips(heroOf(player));
}

const EquipLooksConfig& readOfferedLook(const Request& request) {
    const EquipLooksConfig& look = findLook(request.body.id());
    require(std::ranges::count(offeredLooks(request.player), &look) > 0, Error::NotFound);
    return look;
}

/// The experience that completes the piece's quality; refuses for the best.
int expToFill(const PieceRecord& piece) {
    require(piece.quality < QualityType::qt_brilliant.id, Error::AtHighest);
    return found(rowAt(findLook(piece.look).strengthenExps, piece.quality), Error::AtHighest);
}

/// A new piece, of a quality that chance decides.
Reply forge(Request& request) {
    Player& player = request.player;
    const EquipLooksConfig& look = readOfferedLook(request);
    pay(player, forgingCost(look), readPayIn(request.body));
    int quality = 0;
    while (quality < std::ssize(kPercentsOfBetter) && request.dice.chance(kPercentsOfBetter[quality]))
        ++quality;
    givePiece(player, look, quality);
    report(player, Deed::Forge);
    return {{"qual", quality}};
}

/// Takes a piece of the bag apart.
Reply takeApart(Request& request) {
    const PieceRecord piece = takePiece(request.player, request.body.id());
    give(request.player, Prices::yieldOfBreaking(findLook(piece.look), piece.quality));
    return {};
}

/// Feeds materials to a piece. What is more than its quality takes is lost.
Reply feed(Request& request) {
    Player& player = request.player;
    PieceRecord& piece = found(findPiece(player, request.body.id()), Error::NoItems);
    const auto materials = request.body.get<Rewards>("v");
    const int full = expToFill(piece);
    require(!materials.empty());
    require(piece.exp < full, Error::NotNow);

    for (const Reward& material : materials) {
        require(material.getCount() > 0 &&
                MaterConfig::sharedConfigs()->getMaterConf(ClassType::getItemIDByPiece(material.getType())));
        const std::int64_t exp =
            std::int64_t{Prices::expOfMaterial(material.getType())} * material.getCount();
        piece.exp = static_cast<int>(std::min<std::int64_t>(piece.exp + exp, full));
    }
    pay(player, {.items = materials});
    return {};
}

/// Lifts a piece that is fed to the next quality.
Reply strengthen(Request& request) {
    Player& player = request.player;
    PieceRecord& piece = found(findPiece(player, request.body.id()), Error::NoItems);
    require(piece.exp >= expToFill(piece), Error::NotNow);
    pay(player, strengtheningCost(piece), readPayIn(request.body));
    setQuality(piece, piece.quality + 1);
    return {};
}

/// Puts a piece on. An ornament for which no slot is named takes the free one, or else the first.
Reply putOn(Request& request) {
    Player& player = request.player;
    const int id = request.body.id();
    const EquipLooksConfig& look = findLook(found(findPiece(player, id), Error::NoItems).look);
    require(!look.heroType || look.heroType == heroOf(player) || look.heroType == &GlobalType::hero_none);
    require(player.base.level >= look.level, Error::LevelTooLow);

    const std::string kind = slotOf(look);
    std::string slot = request.body.text("loc");
    if (look.slot == &HeroItemUIType::el_decorate) {
        const auto& worn = player.hero.worn;
        if (slot == kind) slot += worn.contains(kind + '1') && !worn.contains(kind + '2') ? '2' : '1';
        require(slot == kind + '1' || slot == kind + '2');
    } else {
        require(slot == kind);
    }
    wearPiece(player, id, slot);
    return {};
}

/// Takes a piece off.
Reply takeOff(Request& request) {
    auto worn = request.player.hero.worn.extract(request.body.text("loc"));
    require(!worn.empty(), Error::NoItems);
    request.player.bag.pieces.push_back(std::move(worn.mapped()));
    return {};
}

/// The store's equipment, of all levels: the client asks once for each login.
Reply listStore(Request& request) {
    BattleConfigs::Looks looks = offeredLooks(request.player);
    std::ranges::sort(looks, {},
                      [](const EquipLooksConfig* look) { return std::pair(look->level, look->id); });
    // The tutorial buys the first entry.
    const auto weapon = std::ranges::find(looks, &HeroItemUIType::el_weapon, &EquipLooksConfig::slot);
    if (weapon != looks.end()) std::rotate(looks.begin(), weapon, weapon + 1);

    Json::Value pieces(Json::arrayValue);
    for (const EquipLooksConfig* look : looks)
        pieces.append(toJson(makePiece(*look, 0))).removeMember("propid");
    return {{"l", pieces}};
}

/// A piece from the store. The tutorial's weapon is free.
Reply buyPiece(Request& request) {
    Player& player = request.player;
    const EquipLooksConfig& look = readOfferedLook(request);
    require(player.base.level >= look.level, Error::LevelTooLow);
    const int lesson = TutorialCheckPoint::buy_weapon.id;
    const bool isFree = awaitsLesson(player, lesson) && request.body.has("new_tut") &&
                        request.body.get<int>("new_tut") == lesson;
    const int worth = givePiece(player, look, 0).coin;
    pay(player, {.zeus = isFree ? 0 : Prices::ofStoreEquipment(worth)});
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kForge, forge},
    {Requests::kTakeApart, takeApart},
    {Requests::kInfuse, feed},
    {Requests::kStrengthen, strengthen},
    {Requests::kPutOn, putOn},
    {Requests::kTakeOff, takeOff},
    {Requests::kListEquipment, listStore},
    {Requests::kBuyEquipment, buyPiece},
};

}  // namespace

std::span<const Command> equipmentCommands() {
    return kCommands;
}
