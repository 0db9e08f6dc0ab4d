#pragma once

#include "Classes/configs/FontNumType.h"
#include "engine/text/BitmapLabel.h"

/// A number in one of the coloured fonts. Its anchor is its middle; it is scaled to its font size.
class MyNumber : public engine::Node {
public:
    [[nodiscard]] static MyNumber* create(const std::string& text, float fontSize,
                                          const FontNumType* font = &FontNumType::blue0);
    [[nodiscard]] static MyNumber* create(int number, float fontSize,
                                          const FontNumType* font = &FontNumType::blue0);
    bool init(const std::string& text, float fontSize, const FontNumType* font);

    void setString(const std::string& text);
    void setNumber(int number) { setString(std::to_string(number)); }
    /// With six decimals.
    void setNumber(float number) { setString(std::to_string(number)); }
    [[nodiscard]] const std::string& getString() const { return m_label->getString(); }

    /// From now on a number that is wider is scaled down; 0 is no limit.
    void setMaxWidth(float width);

    /// As large as it is seen.
    [[nodiscard]] engine::Size getContentSize() const { return Node::getContentSize() * getScale(); }
    [[nodiscard]] engine::BitmapLabel* getLabel() const { return m_label; }

private:
    void fit();

    engine::BitmapLabel* m_label = nullptr;
    float m_fontScale = 1;
    float m_maxWidth = 0;
};
