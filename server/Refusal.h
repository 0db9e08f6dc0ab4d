#pragma once

#include "net/Error.h"

/// Thrown from any depth of a handler; all that the handler has changed is forgotten.
struct Refusal {
    Error::Code error;
};

[[noreturn]] inline void refuse(Error::Code error) {
    throw Refusal{error};
}

inline void require(bool condition, Error::Code error = Error::BadRequest) {
    if (!condition) refuse(error);
}

/// What a look-up has found: `const auto& task = found(tasks.getTask(id));`
template <class T>
[[nodiscard]] T& found(T* thing, Error::Code error = Error::NotFound) {
    if (!thing) refuse(error);
    return *thing;
}
