#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class ClassType;
class MultiProgress;

/// Slides up while recruits are trained, with the class that is worked on and the time that the next one
/// needs.
class BarrackBoard : public MyWidgetLayer {
public:
    /// It adds itself to the widget, and waits below it.
    static BarrackBoard* create(WidgetLayout* place) { return engine::make<BarrackBoard>(place); }
    bool init(WidgetLayout* place);
    void update(float seconds) override;

private:
    void slideTo(float y);
    void showClass(const ClassType* type);

    MultiProgress* m_progress = nullptr;
    const ClassType* m_shownClass = nullptr;  // null while it is down
};
