/*
 * Brings a player to a named point of the game by playing the way there through the rules.
 * `prepare` parses the name, begins a game when the wanted checkpoint lies past the choice of a
 * hero, and walks the table of tutorial steps up to that checkpoint. A veteran then goes through a
 * second table. Each step builds on the state that the earlier ones left, so the order of both
 * tables matters. All of it happens inside one `Turn`, and its result is assigned to the caller's
 * player at the very end.
 */
#include "server/PreparedPlayers.h"

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassConfig.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EquipLooksConfig.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/configs/ItemConfigs.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/PropConfig.h"
#include "Classes/configs/TaskConfigs.h"
#include "Classes/configs/TechLevels.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "server/rules/Armies.h"
#include "server/rules/Camp.h"
#include "server/rules/Chat.h"
#include "server/rules/Expedition.h"
#include "server/rules/Mail.h"
#include "server/rules/MapPlan.h"
#include "server/rules/Maps.h"
#include "server/rules/Neighbours.h"
#include "server/rules/NewPlayer.h"
#include "server/rules/Pieces.h"
#include "server/rules/Progress.h"
#include "server/rules/Purse.h"
#include "server/rules/Raids.h"
#include "server/rules/TaskChain.h"
#include "server/rules/Timers.h"
#include "server/rules/Unions.h"
#include "server/Turn.h"

#include <algorithm>

namespace {

using Point = TutorialCheckPoint;

// --- The tutorial, as a player who does nothing else plays it ---

int classOf(const Player& player, std::size_t place) {
    return unitClasses(player.hero.type).at(place);
}

// Only pays and queues; the soldiers are still in training until `finish<Timer::Recruiting>` runs.
// The price is that of the row for level 0, times the count.
void recruit(Player& player, std::size_t place, int count) {
    pay(player, {.coin = found(recruitRow(classOf(player, place), 0)).recruitCoin * count});
    queueRecruits(player, classOf(player, place), count);
}

// A template, so that each timer gives a plain function whose address fits into a `Step`.
template <Timer timer>
void finish(Player& player) {
    speedUp(player, timer, SpeedUpWith::Zeus);
}

// No battle is fought: the victory is merely reported for the first open task, which therefore has
// to be the one that asks for the fight.
void winTaskFight(Player& player) {
    report(player, Deed::WinTaskFight, 1, player.tasks.open.at(0).id);
}

// Takes the task at the front, so the step before must have fulfilled exactly that one.
void claim(Player& player) {
    claimTask(player, player.tasks.open.at(0).id);
}

// Does by hand what forging consists of: the cost, the piece with quality 0, and the deed that
// tasks count.
void forge(Player& player) {
    const EquipLooksConfig& look = firstLook(player.hero.type, HeroItemUIType::el_cloth);
    pay(player, forgingCost(look));
    givePiece(player, look, 0);
    report(player, Deed::Forge);
}

void studyArms(Player& player) {
    const TechLevelData& row = found(techRow(player, TechType::arms, 1));
    pay(player, {.coin = row.cost});
    player.base.techs.studied = TechType::arms.name;
    // Starts the study without ending it; the next step on the road speeds it up.
    player.base.techs.end = player.now + row.time;
}

void upgradeUnit(Player& player) {
    const RecruitLevelConfig& row = found(recruitRow(classOf(player, 0), 1));
    pay(player, {.coin = row.openCoin, .ruby = row.openRuby});
    // As with the study, only the start. The price and the time come from the row for level 1,
    // where recruiting uses the one for level 0.
    player.army.upgrade = {classOf(player, 0), player.now + row.openTime};
}

int taskOfMap(int map) {
    return found(TaskConfigs::Instance()->getTaskByMap(map)).getID();
}

/// Takes and opens only what the way to the creeps and the map's task need. From the second map on, the chief
/// keeps a star to come back for.
void clearMap(Player& player, int id) {
    // For the first map this can be the second entry, as the lesson of `enter_map` has already
    // gone in.
    Expedition::enter(player, id, false);
    Expedition map(player);
    for (const auto& [number, object] : map.getPlan().getObjects()) {
        const MapItemType* type = object.type;
        if (type == &MapItemType::creep) {
            map.beat(number, Expedition::kMostStars - (id > 0 && number == map.getPlan().getChief() ? 1 : 0));
            report(player, Deed::WinFight);
        } else if (ClassType::isCollectionProp(type->id)) {
            give(player, {map.getPickup(number)});
            map.setState(number, 1);
        } else if (type->kind == MapItemType::obstacle || type == &MapItemType::organ ||
                   type == &MapItemType::pickup_key) {
            map.setState(number, 1);
        }
    }
    // Set directly, without a deed being reported; `claimTask` can follow at once.
    found(findTask(player, taskOfMap(id))).isDone = true;
}

/// Clears the maps in their order and claims their tasks, each of which is worth a level.
void exploreUntil(Player& player, int level) {
    while (player.base.level < level) {
        // Maps are numbered from 0, so the count of finished ones is the number of the next: after
        // maps 0 to 2 it is 3. Each round must therefore add its map to `done`, or the same one
        // would come again.
        const auto map = static_cast<int>(player.maps.normal.done.size());
        clearMap(player, map);
        claimTask(player, taskOfMap(map));
        openMaps(player);
        handOutTasks(player);
    }
}

void fillWeapon(Player& player) {
    PieceRecord& weapon = player.hero.worn.at("weapon");
    // Exactly the first threshold of this look, so the weapon is full when the next step raises
    // its quality.
    weapon.exp = found(BattleConfigs::sharedConfigs()->getEquipLookConfig(weapon.look)).strengthenExps.at(0);
}

void setTotem(Player& player) {
    // The totem is paid out of the bag, so one must have been gained on the way.
    pay(player, {.items = {{ClassType::at_totem1.id, 1}}});
    player.army.totems.at(0) = ClassType::at_totem1.id;
}

// One row of the road. Both parts are plain function pointers, so only functions and lambdas
// without captures fit. Null means that nothing happens there.
struct Step {
    const Point& checkpoint;
    /// What reaches the checkpoint.
    void (*lesson)(Player& player) = nullptr;
    /// The free play after it.
    void (*playOn)(Player& player) = nullptr;
};

// Must be sorted by ascending checkpoint id, because `prepare` stops at the first row beyond the
// wanted one. A new row also has to leave the open tasks, timers and bag as the rows after it
// expect them.
const Step kRoad[] = {
    {Point::war_final_talking},
    {Point::recruit_soldiers, [](Player& player) { recruit(player, 0, 2); }},
    {Point::recruit_boost, finish<Timer::Recruiting>},
    {Point::formation_tuto, winTaskFight},
    {Point::claim1To2, claim},
    {Point::forge_equip, forge},
    {Point::wear_equip, [](Player& player) { wearPiece(player, player.bag.pieces.at(0).id, "cloth"); }},
    {Point::claim2To3, claim},
    {Point::armament_research, studyArms},
    {Point::armament_research_boost, finish<Timer::CampStudy>},
    {Point::recruit_new_soldiers, [](Player& player) { recruit(player, 1, 6); }},
    {Point::recruit_new_soldiers_boost, finish<Timer::Recruiting>},
    {Point::war_new_soldiers, winTaskFight},
    {Point::claim3To4, claim,
     [](Player& player) {
         // Counts on the task just claimed having left the front of the list, where the next
         // fight's task now stands.
         winTaskFight(player);
         claim(player);
     }},
    {Point::buy_weapon,
     [](Player& player) { givePiece(player, firstLook(player.hero.type, HeroItemUIType::el_weapon), 0); }},
    {Point::wear_weapon, [](Player& player) { wearPiece(player, player.bag.pieces.back().id, "weapon"); }},
    {Point::enter_map, [](Player& player) { Expedition::enter(player, 0, false); },
     [](Player& player) { clearMap(player, 0); }},
    {Point::claim_map_task, [](Player& player) { claimTask(player, taskOfMap(0)); },
     [](Player& player) { exploreUntil(player, 6); }},
    {Point::upgrade_soldier, upgradeUnit},
    {Point::upgrade_soldier_boost, finish<Timer::UnitUpgrade>,
     [](Player& player) { exploreUntil(player, 7); }},
    {Point::infuse, fillWeapon},
    {Point::strengthen, [](Player& player) { setQuality(player.hero.worn.at("weapon"), 1); }},
    {Point::set_totem, setTotem, [](Player& player) { exploreUntil(player, 9); }},
    {Point::league, nullptr, [](Player& player) { exploreUntil(player, 12); }},
};

// --- The veteran: far on, and with something left to do on every screen ---

constexpr int kVeteranLevel = 25;

void buildUp(Player& player) {
    exploreUntil(player, kVeteranLevel);
    for (const TechType* tech : {&TechType::arms, &TechType::store, &TechType::mine, &TechType::popu,
                                 &TechType::wall, &TechType::eng_max, &TechType::recr}) {
        const int highest = TechsConfig::getMaxTechLevel(tech, kVeteranLevel, player.hero.type);
        // Arms goes to the highest level open to the veteran, the others stay one below: with a
        // highest of 5 they get 4. The maximum with 0 catches a tech whose highest level is 0.
        setTechLevel(player, *tech, std::max(tech == &TechType::arms ? highest : highest - 1, 0));
    }
    // The limits for energy and coins are asked only now, after the level and the techs have been
    // set.
    player.hero.energy = energyLimit(player);
    // Replaces the whole section, so whatever the road has earned or spent no longer counts.
    player.finance = {.coin = coinLimit(player) / 2, .zeus = 5000, .ruby = 500, .mined = 800};
    give(player, {{ClassType::medal.id, 10 * kVeteranLevel + 10}});
}

void raiseArmy(Player& player) {
    player.army.reserve.clear();
    // Raises only the units that already have an entry; it adds none.
    for (auto& [unit, level] : player.army.unitLevels)
        level = 8;
    placeGuard(player,
               lineUp({{heroClass(player.hero.type), 1}, {classOf(player, 0), 4}, {classOf(player, 2), 4}}));
    const std::vector<int> units = unitClasses(player.hero.type);
    // Adds one soldier at a time, going round the unit classes, until 85 percent of the limit is
    // reached: 170 of 200. The last one may overshoot the mark if he counts for more than one. At
    // least one class must be open, or the loop would not end.
    for (std::size_t i = 0; population(player) < populationLimit(player) * 85 / 100; ++i) {
        if (const int unit = units[i % units.size()]; isUnitOpen(player, unit)) ++player.army.reserve[unit];
    }
    player.layouts.slots.at(0) = {"Vanguard",
                                  lineUp({{heroClass(player.hero.type), 1}, {classOf(player, 1), 2}})};
}

void fillBag(Player& player) {
    for (const auto& prop : ItemConfigs::sharedConfigs()->getPropConfigs()) {
        if (!ClassType::isCollectionProp(prop->getID()))
            give(player, {{prop->getID(), std::min(prop->getBagMax() / 3, 40)}});
    }
    giveGiftPack(player,
                 {.id = 19001, .name = "Veteran's chest", .contents = {{101, 2000}, {10003, 5}}, .count = 2});
    // The piece has to be in the bag before it can be worn, since `wearPiece` takes its id.
    const auto wear = [&player](HeroItemUIType& slot, const char* name) {
        wearPiece(player, givePiece(player, firstLook(player.hero.type, slot), 1).id, name);
    };
    wear(HeroItemUIType::el_helmet, "helmet");
    wear(HeroItemUIType::el_pants, "pants");
    wear(HeroItemUIType::el_shoe, "shoe");
    int quality = 0;
    for (const EquipLooksConfig* look : BattleConfigs::sharedConfigs()->getHeroEquips(
             ClassType::getHeroClassType(player.hero.type)->toUnitType())) {
        // The limit of 12 includes the pieces that were in the bag before. `quality` advances only
        // when a piece is given, so the qualities run 0, 1, 2, 3, 0 without gaps however many
        // looks are skipped.
        if (look->level <= kVeteranLevel && player.bag.pieces.size() < 12)
            givePiece(player, *look, quality++ % 4);
    }
}

void learnSkills(Player& player) {
    auto& lists = BattleConfigs::sharedConfigs()->heroSpellIds;
    const std::vector<int>& own = lists.at(player.hero.type);
    // Two skills from the hero's own list and one from the list under -1. `at` has checked the
    // range by the time the slots below use plain indices.
    for (const int skill : {own.at(0), own.at(1), lists.at(-1).at(0)})
        player.hero.skills.levels[skill] = 2;
    // The third skill is learnt but lies in no slot.
    player.hero.skillSlots = {own[0], own[1], 0};
}

void meetNeighbours(Player& player) {
    player.social.friends.insert({kLeaderUid, kMemberUid});
    enterUnion(player, neighboursUnion());
    give(player, {{ClassType::rep.id, 150}});

    // Described once and used in both replays, so that the union's chat and the player's own
    // report show the same beaten rival.
    const UserRecord rival = describeUser(player, kWeakRivalUid);
    const Rows beaten = makeArmy({.level = 0, .heroType = rival.heroType});
    const Json::Value shared =
        makeReplay(describeUser(player, kMemberUid), neighbourArmy(player, *findNeighbour(kMemberUid)), rival,
                   beaten, 1);
    sayInUnion(player, kMemberUid, {.kind = ChatLine::kReplay, .content = toFrameText(shared)});
    sayInUnion(player, kLeaderUid, {.content = "Welcome aboard!"});
    // The replay shows the player's guard as his army, so `raiseArmy` must have placed it before.
    fileReport(player, Side::Attack,
               {.isWon = true, .rival = rival, .stars = 3, .loot = {{101, 400}, {102, 10}}},
               makeReplay(describeUser(player, player.base.uid), guardArmy(player), rival, beaten, 1));
    player.hero.arena = {.fights = 1, .wins = 1};
    // The fire of the first raid would keep one of the buildings shut.
    player.base.burning.clear();
}

// The level and techs come first, because the army's size and the open units are judged by the
// player as he then is.
constexpr void (*kVeteranSteps[])(Player&) = {buildUp, raiseArmy, fillBag, learnSkills, meetNeighbours};

// --- Names ---

struct Preparation {
    // The id of the checkpoint at which the player ends up.
    int checkpoint;
    int heroType;
    // Whether the free play after the wanted checkpoint itself takes place too.
    bool playsOn;
    bool isVeteran;
};

// Reads "stage", "stage+" or either with ":hero" behind it. So "buy_weapon+:magister" means the
// checkpoint `buy_weapon` with its free play, for hero type 5. Without a colon the hero is the
// soulblade, and `substr` with npos takes the whole text as the stage.
std::optional<Preparation> parse(const std::string& text) {
    static const std::map<std::string, int> kHeroes{{"soulblade", 3}, {"orcthunder", 4}, {"magister", 5}};
    const std::size_t colon = text.find(':');
    const auto hero = kHeroes.find(colon == std::string::npos ? "soulblade" : text.substr(colon + 1));
    std::string stage = text.substr(0, colon);
    const bool playsOn = stage.ends_with('+');
    // The plus has to go before the comparisons, or "veteran+" would not be recognised.
    if (playsOn) stage.pop_back();

    int id = 0;
    // The two fixed words are tried first, then a checkpoint's number, then its name.
    const Point* point = stage == "novice"                 ? &Point::war_final_talking
                         : stage == "veteran"              ? &Point::end
                         : json_fields::fromKey(stage, id) ? Point::Get(id)
                                                           : Point::Get(stage);
    if (!point || hero == kHeroes.end()) return std::nullopt;
    return Preparation{point->id, hero->second, playsOn, stage == "veteran"};
}

}  // namespace

bool isPreparation(const std::string& preparation) {
    return parse(preparation).has_value();
}

// The handler covers the whole body and turns a refusal by the rules into a std::runtime_error
// that names the preparation. The text must satisfy `isPreparation`: for any other, `value` throws
// std::bad_optional_access, which is not caught here.
void prepare(Player& player, const std::string& preparation) try {
    const Preparation wanted = parse(preparation).value();
    Turn turn(player, player.now);
    if (wanted.checkpoint > Point::hero_choose.id) {
        // The number has no leading zeros: uid 1001 gives "Wren1", and 2045 gives "Wren45".
        const std::string name =
            (wanted.isVeteran ? "Aldous" : "Wren") + std::to_string(player.base.uid % 1000);
        turn.apply([&](Player& each) { beginGame(each, wanted.heroType, name); });
    }
    for (const Step& step : kRoad) {
        if (step.checkpoint.id > wanted.checkpoint) break;
        turn.apply([&step](Player& each) {
            if (step.lesson) step.lesson(each);
            // Set after the lesson, which thus still sees the previous checkpoint.
            each.base.checkpoint = step.checkpoint.id;
        });
        // Steps before the wanted one always include their free play, since later lessons need
        // what it brings. At the wanted one it takes a plus: "claim3To4" leaves the next fight
        // open, "claim3To4+" wins it and claims its task.
        if (step.playOn && (step.checkpoint.id < wanted.checkpoint || wanted.playsOn))
            turn.apply(step.playOn);
    }
    // The wanted checkpoint need not have a row of its own on the road; then the loop has stopped
    // at an earlier one.
    turn.apply([&wanted](Player& each) { each.base.checkpoint = wanted.checkpoint; });
    for (const auto step : kVeteranSteps) {
        if (wanted.isVeteran) turn.apply(step);
    }
    player = turn.getPlayer();
} catch (const Refusal& refusal) {
    throw std::runtime_error("server: the tables do not allow the player \"" + preparation + "\": error " +
                             std::to_string(static_cast<int>(refusal.error)));
}
