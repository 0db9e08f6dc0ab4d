#include "Classes/war/ArmyInfo.h"
#include "net/Requests.h"
#include "server/Command.h"
#include "server/Player.h"
#include "server/rules/Camp.h"
#include "server/rules/Progress.h"

namespace {

constexpr int kGridRows = 6;

/// Rows [class, column, row] of the player's hero and classes that can stand on a battlefield.
Rows readFormation(const Request& request, const char* key) {
    const Player& player = request.player;
    Rows rows = request.body.get<Rows>(key);
    Rows army;
    for (const std::vector<int>& row : rows) {
        require(row.size() == 3 && row[2] < kGridRows);
        require(row[0] == heroClass(player.hero.type) || player.army.unitLevels.contains(row[0]));
        army.push_back({row[0], 0, row[1], row[2]});
    }
    require(ArmyInfo::check(army).empty());
    return rows;
}

/// Who guards the camp. The old guard goes back to the reserve, and the new one comes out of it.
Reply setGuard(Request& request) {
    Player& player = request.player;
    ArmySection& army = player.army;
    const Rows guard = readFormation(request, "form");
    for (const std::vector<int>& row : army.guard) {
        if (army.unitLevels.contains(row.at(0))) ++army.reserve[row[0]];
    }
    for (const std::vector<int>& row : guard) {
        if (army.unitLevels.contains(row[0])) require(--army.reserve[row[0]] >= 0, Error::NoItems);
    }
    placeGuard(player, guard);
    if (!guard.empty()) report(player, Deed::SetGuard);
    return {};
}

/// A formation is kept for later; its soldiers need not be there.
Reply saveFormation(Request& request) {
    std::vector<SavedFormation>& slots = request.player.layouts.slots;
    const int slot = request.body.number("idx", 0, static_cast<int>(slots.size()) - 1);
    slots[static_cast<std::size_t>(slot)] = {request.body.text("name"), readFormation(request, "v")};
    return {};
}

constexpr Command kCommands[] = {
    {Requests::kSetGuard, setGuard},
    {Requests::kSaveFormation, saveFormation},
};

}  // namespace

std::span<const Command> formationCommands() {
    return kCommands;
}
