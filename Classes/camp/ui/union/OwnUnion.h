#pragma once

#include "Classes/data/AlliaData.h"

#include <string>

// What the pages of the union's dialog ask about the player's union.

[[nodiscard]] AlliaData& ownUnion();
/// The "aid" of his requests.
[[nodiscard]] int ownUnionId();
[[nodiscard]] bool leadsOwnUnion();

/// The calls for help that can still be answered; the others are dropped.
[[nodiscard]] const AlliaHelpsData::Items& openHelps();
/// Whether he has not given this yet, and has enough of it.
[[nodiscard]] bool canDonate(const AlliaDonatData::DonatItem& entry);
/// What a member of this rank is called; empty for a rank that has no name.
[[nodiscard]] std::string rankTitle(int alliaLevel);
