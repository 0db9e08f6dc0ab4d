#pragma once

#include "Classes/utils/JsonUtil.h"

#include <json/value.h>
#include <string>
#include <string_view>
#include <vector>

/// Something that reads itself from JSON: settings, tables and every section of the player's data.
class JsonSerializable {
public:
    virtual ~JsonSerializable() = default;

    /// Reads what is there and leaves the rest as it is. `mirror` may be null; else the sections of the
    /// player's data copy what they have read into it (see `copyToMirror`).
    virtual void fromJson(const Json::Value& json, Json::Value* mirror) = 0;
    [[nodiscard]] virtual Json::Value toJson() const { return {}; }
    [[nodiscard]] virtual std::string toJsonForServer() const { return JsonUtil::toStyledText(toJson()); }

    /// Reads a document; a missing or broken file leaves `out` as it is. False only without a path.
    static bool fromJsonFile(const std::string& path, Json::Value& out);
    static bool toJsonFile(const std::string& path, const Json::Value& value);

    /// Deletes what the vector owns and empties it.
    static void removeAll(std::vector<JsonSerializable*>& owned) { JsonUtil::deleteVector(owned); }

protected:
    /// Copies every top-level member of `json` into the mirror's section of that name. Members that the
    /// server left out keep their earlier copy. Does nothing without a mirror.
    static void copyToMirror(const Json::Value& json, Json::Value* mirror, std::string_view section);
};
