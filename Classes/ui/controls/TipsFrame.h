#pragma once

#include "engine/stage/Node.h"

#include <string>

class MyLabel;

/// What a figure says: a frame that fits its text, hidden until `show`. Its position is its lower-left
/// corner.
class TipsFrame : public engine::Node {
public:
    /// `fromRight`: the speaker stands on the right.
    [[nodiscard]] static TipsFrame* create(const std::string& text, bool fromRight);
    bool init(const std::string& text, bool fromRight);

    void setString(const std::string& text);
    /// Fades in, stays for a while and fades out; begins anew when it is being shown.
    void show();

protected:
    /// It has faded out.
    virtual void endCallback() {}

private:
    MyLabel* m_label = nullptr;
    engine::Node* m_frame = nullptr;
};
