#pragma once

#include <string>

/// What the next top-up brings besides diamonds, with "{ui_item_107}" for the ruby's picture. Empty when
/// there is nothing to tell.
[[nodiscard]] std::string describeNextTopUp(bool hasPaid, int diamondsBought);

/// A line of the table of rubies. Its number is padded, so that the lines' pictures stand in one column.
[[nodiscard]] std::string describeRubyStep(int diamonds, int rubies);
