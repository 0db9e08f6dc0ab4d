#pragma once

#include "engine/actions/Action.h"
#include "engine/base/Geometry.h"

namespace engine {

// Actions that change where a node is, how large and how it is turned. Those named "By" count from what the
// node has when they begin.

class MoveTo : public Action {
public:
    bool init(float seconds, Point end);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};

class MoveBy : public Action {
public:
    bool init(float seconds, Point way);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_way;
};

/// Along a cubic curve from where the node is, drawn towards two points on the way.
class BezierTo : public Action {
public:
    bool init(float seconds, Point control1, Point control2, Point end);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_control1;
    Point m_control2;
    Point m_end;
};

/// Puts the node somewhere at once.
class Place : public Action {
public:
    bool init(Point position);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;

private:
    Point m_position;
};

class ScaleTo : public Action {
public:
    bool init(float seconds, float scale) { return init(seconds, scale, scale); }
    bool init(float seconds, float scaleX, float scaleY);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_end;
};

/// Multiplies the scale.
class ScaleBy : public Action {
public:
    bool init(float seconds, float factor) { return init(seconds, factor, factor); }
    bool init(float seconds, float factorX, float factorY);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    Point m_start;
    Point m_factor;
};

/// Straight to the number: from 350 to 10 degrees it turns back by 340.
class RotateTo : public Action {
public:
    bool init(float seconds, float degrees);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    float m_start = 0;
    float m_end = 0;
};

class RotateBy : public Action {
public:
    bool init(float seconds, float degrees);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;

private:
    float m_start = 0;
    float m_turn = 0;
};

}  // namespace engine
