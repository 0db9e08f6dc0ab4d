#pragma once

#include "skeleton/AnimItem.h"

/// An effect: plays once, tells its delegate, and is finished.
class AnimEffectItem : public AnimItem {
public:
    using AnimItem::AnimItem;
    void update(float seconds) override {
        if (!getIsFinished()) AnimItem::update(seconds);
    }

protected:
    void onPlayerOver() override {
        finish();
        reportOver();
    }
};
