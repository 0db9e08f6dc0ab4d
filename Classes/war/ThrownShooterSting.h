#pragma once

#include "Classes/war/ThrownGravity.h"

/// A bullet that goes on through whoever stands right behind its target.
class ThrownShooterSting : public ThrownGravity {
public:
    ThrownShooterSting() : ThrownGravity(false) {}

    /// How many more it hits, with which share of the damage, and the seconds between them.
    void setChain(int length, float factor, float delay);

protected:
    void hitTarget() override;

private:
    int m_chainLength = 0;
    float m_chainFactor = 0;
    float m_chainDelay = 0;
};
