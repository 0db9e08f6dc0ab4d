#pragma once

#include "engine/base/Object.h"

namespace engine {

/// Base of what may be held on any thread but must end on the main one: a last release elsewhere leaves the
/// deletion to the next frame.
class MainObject : public Object {
protected:
    void destroy() override;
};

}  // namespace engine
