#pragma once

#include "engine/base/Geometry.h"

/// A point of the field, in cells.
using SpellPoint = engine::Point;
