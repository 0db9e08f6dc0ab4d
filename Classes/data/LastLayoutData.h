#pragma once

#include "Classes/data/LayoutData.h"
#include "Classes/data/PlayerFile.h"

/// The formation with which the player last went into each kind of fight, so that the next one starts from
/// it.
class LastLayoutData {
public:
    using Layout = LayoutData::Layout;
    static LastLayoutData _instance;

    [[nodiscard]] const Layout& getLastPveLayout() const { return m_layouts[kPve]; }
    [[nodiscard]] const Layout& getLastPvpLayout() const { return m_layouts[kPvp]; }
    [[nodiscard]] const Layout& getLastWBossLayout() const { return m_layouts[kWBoss]; }
    [[nodiscard]] const Layout& getLastMysteryLayout() const { return m_layouts[kMystery]; }
    // These also write the player's file.
    void setLastPveLayout(const Layout& rows) { keep(kPve, rows); }
    void setLastPvpLayout(const Layout& rows) { keep(kPvp, rows); }
    void setLastWBossLayout(const Layout& rows) { keep(kWBoss, rows); }
    void setLastMysteryLayout(const Layout& rows) { keep(kMystery, rows); }

    /// The player has logged in. False when he has no file yet.
    bool loadFromFile(unsigned uid);
    /// Forgets the player: the login board opens.
    void clear();

private:
    enum Mode { kPve, kPvp, kWBoss, kMystery, kModes };
    void keep(Mode mode, const Layout& rows);

    Layout m_layouts[kModes];
    PlayerFile m_file{"lastlayout.json"};
};
