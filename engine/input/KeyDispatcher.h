#pragma once

namespace engine {

/// Told of the device's back key, and of Escape.
class KeyDelegate {
public:
    virtual ~KeyDelegate() = default;
    virtual void keyBackClicked() = 0;
};

}  // namespace engine
