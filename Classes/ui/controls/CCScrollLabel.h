#pragma once

#include "engine/controls/ScrollView.h"
#include "engine/text/TextLayout.h"

#include <string>

class MyLabel;

/// A wrapped text in a box, which scrolls when the text is taller. A shorter one stands at the top.
class CCScrollLabel : public engine::ScrollView {
public:
    /// With `fitHeight` the box shrinks to a text that needs less than `size`.
    [[nodiscard]] static CCScrollLabel* create(const std::string& text, float fontSize, engine::Size size,
                                               engine::TextAlign alignment = engine::TextAlign::Left,
                                               bool fitHeight = false);
    bool init(const std::string& text, float fontSize, engine::Size size, engine::TextAlign alignment,
              bool fitHeight);

    /// Shows its beginning.
    void setString(const std::string& text);
    /// Of the text.
    void setColor(engine::Color3B color) override;
    [[nodiscard]] engine::Size getSize() const { return getViewSize(); }

private:
    void adjustLayout();

    MyLabel* m_label = nullptr;
    engine::Size m_fullSize;
    bool m_fitHeight = false;
};
