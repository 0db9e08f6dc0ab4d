#pragma once

#include "Classes/utils/CompactArray.h"
#include "engine/base/Geometry.h"

class TouchAble;

/// Hands taps to all who asked for them, in the order of asking. They are not owned, and may come and go
/// while a tap is handed out.
class TouchAbleManager {
public:
    /// When it is full, the newcomer is left out.
    void addTouchItem(TouchAble* item);
    void removeTouchItem(TouchAble* item);
    void clearTouchItems();
    /// How many it can take. Forgets all that it has.
    void setTouchItemCount(int capacity);

    void touchDown(const engine::Point& point);

private:
    /// Closes the gaps, unless a tap is being handed out: that will do it.
    void compact();

    CompactArray<TouchAble> m_items{128};
    bool m_isHandingOut = false;
};
