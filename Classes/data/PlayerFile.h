#pragma once

#include <json/forwards.h>
#include <string>

/// A JSON document that this device keeps for each player: "data/<uid>/<name>".
class PlayerFile {
public:
    explicit PlayerFile(std::string name) : m_name(std::move(name)) {}

    /// Takes up the file of a player and reads it; null when he has none yet, or a broken one.
    [[nodiscard]] Json::Value load(unsigned uid);
    /// Lets go of the player.
    void reset() { m_path.clear(); }
    [[nodiscard]] bool hasPlayer() const { return !m_path.empty(); }

    /// False without a player, and when the disk does not take it: the file then keeps its earlier state.
    bool save(const Json::Value& document) const;
    /// The same with the document's text, for what the server can send again; see `FileUtil::writeCacheFile`.
    bool saveCache(const std::string& text) const;

private:
    std::string m_name;
    std::string m_path;
};
