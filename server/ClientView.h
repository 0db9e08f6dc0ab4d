#pragma once

#include <json/value.h>

struct Player;
struct PlayerUnion;

/// All sections of the player as the client reads them: "base", "hero", "finance" and so on. Until he has a
/// hero there is only "base".
[[nodiscard]] Json::Value describeSections(const Player& player);
/// A union as outsiders see it.
[[nodiscard]] Json::Value describeUnionBasics(const PlayerUnion& alliance);
/// His union, whole; null when he has none.
[[nodiscard]] Json::Value describeUnion(const Player& player);

/// What one client has been told of its player, and so what is news to it.
class ClientView {
public:
    /// The client may have missed replies.
    void forgetSections() { m_sections = {}; }
    /// The client gets these sections whole.
    void noteSections(const Json::Value& sections);
    /// The client has set this itself.
    void noteCheckpoint(int checkpoint) { m_sections["base"]["tutoria"] = checkpoint; }
    /// The client asks for its union by itself after a login.
    void noteUnion(const Player& player) { m_union = describeUnion(player); }

    /// Adds "userdata" and "allia_data" to a body, as far as there is news, and takes that as told.
    void addNews(const Player& player, Json::Value& body);

private:
    [[nodiscard]] Json::Value takeSectionNews(const Player& player);
    [[nodiscard]] Json::Value takeUnionNews(const Player& player);

    Json::Value m_sections;
    Json::Value m_union;
};
