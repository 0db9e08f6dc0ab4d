#pragma once

#include "engine/stage/Node.h"

class ImageData;

/// One tab of a `TabBar`: a text or an icon on a back that shows whether the tab is open. Its position is its
/// lower-left corner.
class TabButton : public engine::Node {
public:
    /// It is as large as the backs, even where they are not `shown`. The face is centred, `shift` to the
    /// right.
    bool init(const ImageData& closedBack, const ImageData& openBack, bool shown, engine::Node* face,
              float shift);

    void setActivated(bool activated);
    [[nodiscard]] bool isActivated() const { return m_activated; }
    [[nodiscard]] bool hitTest(engine::Point inWorld) const;

private:
    engine::Node* m_closedBack = nullptr;
    engine::Node* m_openBack = nullptr;
    bool m_activated = false;
};
