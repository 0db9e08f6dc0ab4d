#pragma once

#include "engine/stage/Node.h"
#include "engine/text/TextLayout.h"

#include <string>

/// A text in the font of the player's language. Its anchor is its middle, its size that of its text.
class MyLabel : public engine::Node {
public:
    static constexpr float kNoWrap = -1;

    /// `bitmapFont` takes the decorated font of titles, which only Chinese has; it is wrong for what players
    /// have typed. With a `width` the text is wrapped. Never null.
    [[nodiscard]] static MyLabel* create(const std::string& text, float fontSize, bool bitmapFont = false,
                                         float width = kNoWrap,
                                         engine::TextAlign align = engine::TextAlign::Left);
    /// By the key of the text.
    [[nodiscard]] static MyLabel* createByKey(const std::string& key, float fontSize, bool bitmapFont = false,
                                              float width = kNoWrap,
                                              engine::TextAlign align = engine::TextAlign::Left);
    bool init(const std::string& text, float fontSize, bool bitmapFont, float width, engine::TextAlign align);
    bool initByKey(const std::string& key, float fontSize, bool bitmapFont, float width,
                   engine::TextAlign align);

    void setString(const std::string& text);
    void setStringByKey(const std::string& key);
    [[nodiscard]] const std::string& getString() const { return m_text; }
    /// The bitmap font keeps its colours.
    void setColor(engine::Color3B color) override;

    /// From now on a text that is wider is scaled down; 0 is no limit.
    void setMaxWidth(float width);
    /// From now on a wrapped text that is higher is set in smaller letters, and at last scaled down; 0 is
    /// no limit.
    void setMaxHeight(float height);

    /// As large as it is seen: with the bitmap font the node is scaled.
    [[nodiscard]] engine::Size getRealSize() const;
    /// The engine's label in it, until the text changes.
    [[nodiscard]] engine::Node* getLabel() const { return m_label; }

protected:
    /// Whether the player's language has one.
    [[nodiscard]] static bool hasBitmapFont();
    /// Size and width are those of the engine's label.
    void setUp(const std::string& text, float fontSize, float width, engine::TextAlign align);

    bool m_isBitmap = false;

private:
    [[nodiscard]] engine::Node* makeLabel(float fontSize) const;
    void layOut();

    engine::Node* m_label = nullptr;
    std::string m_text;
    float m_fontSize = 0;
    float m_wrapWidth = kNoWrap;
    float m_maxWidth = 0;
    float m_maxHeight = 0;
    engine::TextAlign m_align = engine::TextAlign::Left;
};
