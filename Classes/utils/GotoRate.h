#pragma once

#include "engine/platform/AlertBox.h"

/// Asks the player to rate the game in its store. Whoever asks decides when, by `APPSetting::rate_go` and
/// `rate_count`.
class GotoRate : public engine::AlertBoxDelegate {
public:
    /// The first call makes the question, in the language that the player has then.
    [[nodiscard]] static GotoRate* getInstance();

    /// Returns at once; a "yes" opens the game's download page.
    void toRate() { m_box->open(); }
    void alertBoxCallback(engine::AlertBox* box, int button) override;

private:
    GotoRate();
    ~GotoRate() override;

    engine::Ref<engine::AlertBox> m_box;
};
