#pragma once

#include "Classes/map/units/MapItemForHeroAction.h"

/// Something on a map that is open or closed, and shows which on the mini-map too.
class MapTrigger : public MapItemForHeroAction {
public:
    /// Open when `MapPvEData` says so. What the player changes is told there only when the server is asked
    /// again.
    bool init(const MapItemType& type, const engine::Rect& rect, int id);
    void followState() override;

    [[nodiscard]] bool getIsOpened() const { return m_isOpened; }
    /// Opens or closes it before the player's eyes.
    void setIsOpened(bool opened);

protected:
    /// Starts the animation that leads to how it is now.
    virtual void playEffect() = 0;

private:
    bool m_isOpened = false;
};
