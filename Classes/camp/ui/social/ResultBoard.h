#pragma once

#include "engine/stage/Node.h"

/// The sign of a victory or a defeat in a report.
class ResultBoard : public engine::Node {
public:
    [[nodiscard]] static ResultBoard* create(bool win) { return engine::make<ResultBoard>(win); }
    bool init(bool win);
    void setResult(bool win);
};
