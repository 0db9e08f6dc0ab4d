#pragma once

class TypeCountData;

/// Lets what the player has won rise over the screen, above the dialogs.
void showRisingReward(const TypeCountData& reward);
