/*
 * Joins the barracks' building and the training dummy into one object, so that a single init() and
 * update() serve both. The building is the base class, the dummy a member that it knows nothing
 * of.
 */
#pragma once

#include "Classes/camp/barracks/BarracksWall.h"
#include "Classes/camp/barracks/BarracksWood.h"

/// Where units are recruited: the building, and the dummy in front of it.
class CampBarracks : public BarracksWall {
public:
    bool init(CampForeground* foreground, WidgetLayout* widget) {
        m_wood = engine::Ref<BarracksWood>::adopt(new BarracksWood(foreground));
        return BarracksWall::init(foreground, widget);
    }
    void update(float seconds) override {
        BarracksWall::update(seconds);
        // The dummy is not driven by the building, so without this call it would freeze.
        m_wood->update(seconds);
    }

    [[nodiscard]] BarracksWall* getBarracksWall() { return this; }
    [[nodiscard]] BarracksWood* getBarracksWood() const { return m_wood; }

private:
    engine::Ref<BarracksWood> m_wood;
};
