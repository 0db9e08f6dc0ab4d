#pragma once

#include "engine/base/Callback.h"
#include "engine/stage/Layer.h"

namespace engine {

/// Something in a menu that can be chosen; shows whatever is added to it.
class MenuItem : public Node {
public:
    using Chosen = Callback<void(MenuItem*)>;

    bool init(Size size, const Chosen& chosen);

    void setEnabled(bool enabled) { m_enabled = enabled; }
    [[nodiscard]] bool isEnabled() const { return m_enabled; }
    void choose() { m_chosen(this); }

private:
    Chosen m_chosen;
    bool m_enabled = true;
};

/// A layer whose items call back when a finger that has landed on them is lifted on them. It may have other
/// children too.
class Menu : public Layer {
public:
    bool init();

    /// True when an enabled item was hit.
    bool ccTouchBegan(Touch* touch, Event* event) override;
    void ccTouchEnded(Touch* touch, Event* event) override;
    void ccTouchCancelled(Touch* touch, Event* event) override;

private:
    /// The topmost enabled item here, or null.
    [[nodiscard]] MenuItem* itemAt(const Touch* touch) const;

    Ref<MenuItem> m_touched;
};

}  // namespace engine
