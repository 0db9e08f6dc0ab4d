#pragma once

#include "engine/stage/Node.h"

class ImageData;
class MyLabel;
class SwitchProgress;

/// A framed bar with "45/100" on it.
class ScoreBar : public engine::Node {
public:
    /// One that fills the parent, which should be 40 high.
    static ScoreBar* addTo(engine::Node* parent, const ImageData& bar);
    bool init(engine::Size size, const ImageData& bar);

    void setValue(int current, int most);

private:
    SwitchProgress* m_bar = nullptr;
    MyLabel* m_label = nullptr;
};
