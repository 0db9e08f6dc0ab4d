/*
 * Builds a reward from a type object, keeping its id and no pointer.
 */
#include "Classes/configs/Reward.h"

#include "Classes/configs/GlobalType.h"

// The type is read at once and must not be null.
Reward::Reward(const GlobalType* type, int count) : TypeCountData{type->id, count} {}
