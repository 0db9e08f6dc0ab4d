#pragma once

#include <string>

namespace engine {

// What a native function gets when the Java shell calls it. On a desktop the shell is C++ too: it has neither
// an environment nor a class to pass, and its texts are plain UTF-8.

struct JavaEnvironment;
struct JavaClass;
/// Good for the time of the call; may be null.
using JavaString = const char*;

[[nodiscard]] inline std::string toText(JavaEnvironment* /*environment*/, JavaString text) {
    return text ? text : "";
}

}  // namespace engine
