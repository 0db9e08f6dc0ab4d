#pragma once

#include "Classes/war/ui/WarEffect.h"
#include "Classes/war/ui/WarFigure.h"

#include <deque>

/// A skeleton's animation, played once at a point: a flash, a burst, a rock from the sky. A new one is an id
/// and a look, listed in `kLooks`.
class SpineEffect : public WarEffect {
public:
    struct Look;
    struct Cue {
        engine::Point at;
        bool flip = false;
        float delay = 0;
    };

    SpineEffect(WarEffectManager& manager, Id kind);

    void start(const Cue& cue);
    void update(float dt) override;
    void finish() override;

    /// Of this run: for who wants to choose its pictures, turn it or scale it.
    [[nodiscard]] WarFigure& getFigure() const { return *m_figure; }
    /// For skeletons that come in several colours; a bone that lacks just that one shows its first.
    void setAttachmentIndex(int index);

private:
    using WarEffect::start;

    const Look& m_look;
    std::deque<WarFigure> m_figures;  ///< each run takes one by chance
    WarFigure* m_figure = nullptr;
    float m_delay = 0;
    float m_untilImpact = 0;  ///< 0: there is none to come
};
