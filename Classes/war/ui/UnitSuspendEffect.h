#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "engine/base/Geometry.h"

#include <algorithm>

/// The entry of a table by width, from 1 cell on, for this unit; the last one for any that is wider.
template <class T, std::size_t Count>
[[nodiscard]] T byWidth(const T (&table)[Count], int width) {
    return table[std::clamp<int>(width, 1, Count) - 1];
}

/// What is seen of a unit that cannot act, for as long as it cannot.
class UnitSuspendEffect : public WarEffect {
public:
    virtual void start(RenderUnit& view);
    void finish() override;
    /// The unit is hit. Told only to an effect that has taken its place.
    virtual void toInteract() {}

protected:
    using WarEffect::start;
    using WarEffect::WarEffect;

    /// Whether the unit is still held in this way: one of `UnitSuspend::Kind`.
    [[nodiscard]] bool isHeld(int kind) const;
    /// Where something stands that takes its place: on its lowest row, though its own figure may begin below.
    [[nodiscard]] engine::Point getPlace() const;
    /// From now on the effect answers for the unit's figure.
    void takeUnitsPlace();
    /// Unless another effect has taken it since.
    void leaveUnitsPlace();
};
