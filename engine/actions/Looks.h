#pragma once

#include "engine/actions/Action.h"
#include "engine/base/Geometry.h"

namespace engine {

// Actions that change how a node looks. A hidden one is not shown by a fade.

class TintTo : public Action {
public:
    bool init(float seconds, Color3B end);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Color3B m_start;
    Color3B m_end;
};

class FadeTo : public Action {
public:
    bool init(float seconds, int opacity);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    int m_start = 0;
    int m_end = 0;
};

/// From 0 to 255, whatever the opacity was.
class FadeIn : public Action {
public:
    bool init(float seconds);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
};

/// From 255 to 0, whatever the opacity was.
class FadeOut : public Action {
public:
    bool init(float seconds);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
};

/// Goes away and comes back a number of times. Ends as it began, also when it is stopped.
class Blink : public Action {
public:
    bool init(float seconds, int times);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;
    void stop() override;

private:
    int m_times = 1;
    bool m_wasVisible = true;
};

class Show : public Action {
public:
    bool init() { return true; }
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
};

class Hide : public Action {
public:
    bool init() { return true; }
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
};

}  // namespace engine
