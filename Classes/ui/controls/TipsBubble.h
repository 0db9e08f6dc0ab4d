#pragma once

#include "engine/stage/Node.h"

#include <string>

class MyLabel;

/// A bubble with a word or two over a building, hidden until `show`. Its position is its lower-left corner.
/// No building has one yet.
class TipsBubble : public engine::Node {
public:
    [[nodiscard]] static TipsBubble* create(const std::string& text = "");
    bool init(const std::string& text);

    void setString(const std::string& text);
    void setStringByKey(const std::string& key);
    /// Of the bubble; the text stays clear.
    void setOpacity(int opacity) override { m_bubble->setOpacity(opacity); }

    void show() { setVisible(true); }
    void hide() { setVisible(false); }

private:
    engine::Node* m_bubble = nullptr;
    MyLabel* m_label = nullptr;
};
