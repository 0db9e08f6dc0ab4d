#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <cstdint>

/// What the player has for a limited time.
enum class PlayerState { Vip = 1, Shield = 2 };

/// One such state with its countdown. From its last second on it posts `MyProtocal::KStateTimeOut` every
/// frame.
class palyerStateBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "vipBoard";

    bool init();
    void setData(PlayerState state);

    void update(float seconds) override;

private:
    void setTimes(std::int64_t secondsLeft);

    PlayerState m_kind = PlayerState::Vip;
    const ImageData* m_icon = nullptr;
    MyLabel* m_caption = nullptr;
    MyLabel* m_time = nullptr;
};
