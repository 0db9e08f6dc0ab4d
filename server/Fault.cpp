/*
 * Parses the text form of a `Fault`, with colons between its parts.
 */
#include "server/Fault.h"

#include "Classes/utils/HString.h"

#include <algorithm>
#include <vector>

std::optional<Fault> Fault::parse(std::string_view text) {
    // In the order of `Kind`, because the position found is cast to it: "cut" at 2 becomes `Cut`.
    constexpr std::string_view kNames[] = {"delay", "drop", "cut", "damage", "flood", "error"};
    std::vector<HString> parts;
    HString(std::string(text)).to_tokens(parts, ":");
    if (parts.empty()) return std::nullopt;
    const auto name = std::ranges::find(kNames, std::string_view(parts[0]));
    if (name == std::end(kNames)) return std::nullopt;
    // A bare "drop" has one part; the reads below need four.
    parts.resize(4);
    return Fault{.kind = static_cast<Kind>(name - std::begin(kNames)),
                 .amount = parts[1].to<int>(),
                 .every = std::max(parts[2].to<int>(1), 1),
                 .command = parts[3].to<int>()};
}
