#pragma once

#include <json/value.h>
#include <string>

/// One player, as the server keeps him.
struct Player {
    unsigned uid = 0;
    /// The name that he logs in with.
    std::string account;
    /// The MD5 digest of his password in hexadecimal; empty when his device or platform logs him in.
    std::string passwordHex;
    /// His game, in the sections that the client reads: "base", "hero", "finance", "army" and so on.
    Json::Value data{Json::objectValue};
};
