#pragma once

#include <string>

/// Told what happens to an `AnimItem`; `state` is the animation's name.
class AnimDelegate {
public:
    /// Once, at the end of a play.
    virtual void onOver(const std::string& /*state*/) {}
    /// After it, and in every frame in which the item then still rests.
    virtual void onOverRepeat(const std::string& /*state*/) {}
    /// Once in a play, when the key-point time has passed.
    virtual void onKeyPoint(const std::string& /*state*/) {}

protected:
    ~AnimDelegate() = default;
};
