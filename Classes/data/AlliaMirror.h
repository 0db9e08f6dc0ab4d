#pragma once

#include <json/forwards.h>
#include <vector>

/// How the saved copy of the player's union keeps up with what the server sends. Each section passes its own
/// part of the copy, or null when nothing is to be kept.
class AlliaMirror {
public:
    AlliaMirror() = delete;

    /// Takes over the members that have come.
    static void copyMembers(const Json::Value& json, Json::Value* mirror);
    /// The list "l" gets the entries with these ids, in this order: as they have come now, or else as they
    /// were. The server sends only those that are new.
    static void updateList(const Json::Value& json, Json::Value* mirror, const char* idKey,
                           const std::vector<int>& ids);
};
