#pragma once

/// What both ways into the game have to do: the login of a known player, and the hero choice of a new one.
class PlayerStart {
public:
    /// Takes up all files that this device keeps for the player: user data, chat, map, drops, activities,
    /// last formations and mystery land. None of them is written before this. Call it before asking for user
    /// data.
    static void loadFiles(unsigned uid);

    /// Once the user data have come: asks for activities, gifts and the world boss, whose countdown starts.
    static void requestExtras();
};
