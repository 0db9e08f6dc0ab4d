#pragma once

#include "Classes/war/ThrownBezier.h"

/// A claw of the ram: hurts all around the place where it comes down.
class ThrownRamsNone : public ThrownBezier {
protected:
    void hitTarget() override;
};
