#pragma once

#include "server/Player.h"

#include <filesystem>
#include <map>
#include <string>

/// All players, each in a file of his own.
class PlayerStore {
public:
    /// Reads the folder, which is made when it is missing.
    explicit PlayerStore(std::filesystem::path folder);

    /// Null when there is none. Players stay where they are.
    [[nodiscard]] Player* find(unsigned uid);
    [[nodiscard]] Player* findByAccount(const std::string& account);
    /// A new player without a hero.
    Player& create(const std::string& account, const std::string& passwordHex);

    /// Writes the player's file if anything has changed. The old one stays until the new one is complete.
    void save(const Player& player);

private:
    struct Record {
        Player player;
        /// What his file holds.
        std::string saved;
    };

    std::filesystem::path m_folder;
    std::map<unsigned, Record> m_players;
};
