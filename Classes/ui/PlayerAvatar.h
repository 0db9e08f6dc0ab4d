#pragma once

#include "engine/stage/Node.h"

class GlobalType;

/// The head of a player's hero in the big frame. Its anchor is its middle. No screen
/// shows it yet.
class PlayerAvatar : public engine::Node {
public:
    [[nodiscard]] static PlayerAvatar* create() { return engine::make<PlayerAvatar>(); }
    bool init();

    /// The frame stays empty when there is no such head.
    void setPlayerType(const GlobalType* heroType, int face, bool isAdmin = false);

private:
    engine::Node* m_head = nullptr;
};
