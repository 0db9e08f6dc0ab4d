#pragma once

#include "skeleton/AnimItem.h"

class CampForeground;

/// The dummy that the guard trains on. It shakes when it is hit.
class BarracksWood : public AnimItem {
public:
    static constexpr char kStand[] = "stand";
    static constexpr char kHurt[] = "hurt";

    explicit BarracksWood(CampForeground* foreground);

private:
    void showStand() { changePlayer(kStand, false, true); }
    void showHurt();
};
