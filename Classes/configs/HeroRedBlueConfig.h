#pragma once

/// A potion: red for life, blue for mana.
struct HeroRedBlueConfig {
    int type = 0;
    float value = 0;     ///< the share of the hero's full life or mana that it restores
    float coolDown = 0;  ///< seconds: until the next bottle, or how long a dropped potion lies
    float speed = 0;     ///< grid cells a second of a dropped potion that flies to the hero

    /// Types 0 to 3 restore life, all others mana.
    [[nodiscard]] bool isHpItem() const { return type >= 0 && type < 4; }
};
