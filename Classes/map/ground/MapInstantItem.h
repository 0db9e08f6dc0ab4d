#pragma once

#include "Classes/map/units/MapEntity.h"
#include "Classes/map/units/MapFigure.h"
#include "Classes/utils/ObjectCounter.h"

/// A mark that comes, stays for a walk, and goes. It begins to fade in when it is made.
class MapInstantItem : public MapEntity, public ObjectCounter<MapInstantItem, 10000> {
public:
    enum Phase { kFadeIn = 0, kFadeOut = 1, kNormal = 2 };

    /// Fading in plays the animation, fading out plays it backwards.
    bool init(const ResourceData& skeleton, const char* animation, engine::Point place);
    void update(float seconds) override;

    /// Does nothing when it is fading out already.
    virtual void toFadeOut();
    [[nodiscard]] Phase getPhase() const { return m_phase; }

protected:
    virtual void toNormal() { m_phase = kNormal; }

    MapFigure m_figure;

private:
    void toFadeIn();

    const char* m_animation = nullptr;
    Phase m_phase = kFadeIn;
};
