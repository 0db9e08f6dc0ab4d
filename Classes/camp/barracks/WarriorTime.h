#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>

/// A countdown in hours, minutes and seconds on a dark back. It goes by the server's clock, so it is right
/// after any pause, and hides when it has run out.
class WarriorTime : public MyWidgetLayer {
public:
    [[nodiscard]] static WarriorTime* create() { return engine::make<WarriorTime>(); }
    bool init();

    /// Seconds from now.
    void setTotalTime(std::int64_t seconds);
    [[nodiscard]] std::int64_t getTotalTime() const;

    void update(float seconds) override;

private:
    MyNumber* addPart(const std::string& letter);

    std::int64_t m_end = 0;
    MyNumber* m_hours = nullptr;
    MyNumber* m_minutes = nullptr;
    MyNumber* m_seconds = nullptr;
};
