#pragma once

#include "Classes/ui/controls/ClipableLayer.h"

#include <string>

class MyLabel;

/// One line of text in a box of a given width. A wider text slides to its end and back, again and again.
/// No screen has one yet.
class MarqueeLabel : public ClipableLayer {
public:
    [[nodiscard]] static MarqueeLabel* create(const std::string& text, float width, float fontSize,
                                              bool bitmapFont = false);
    bool init(const std::string& text, float width, float fontSize, bool bitmapFont);

    /// Shows its beginning.
    void setString(const std::string& text);

private:
    void updateScrollEnabled();
    void toMoveFinish();
    void toScheduleMoveFinish(float /*seconds*/) { toMoveFinish(); }

    MyLabel* m_label = nullptr;
    bool m_scrolling = false;
};
