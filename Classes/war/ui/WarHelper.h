#pragma once

/// Where the battle lies on the screen.
class WarHelper {
public:
    /// Takes over the screen's size. Once, when the design size is set.
    static void initiate();

    static int kScreenWidth;
    static int kScreenHeight;
};
