#pragma once

#include "Classes/ui/controls/CCScaleButton.h"

class Subscript;

/// A button with a number on its upper right corner.
class ScaleSuperscriptButton : public CCScaleButton {
public:
    [[nodiscard]] static ScaleSuperscriptButton* create(const ImageData& image, Handler handler = {});
    template <class Target, class Member>
    [[nodiscard]] static ScaleSuperscriptButton* create(const ImageData& image, Target* target,
                                                        Member member) {
        return create(image, Handler(target, member));
    }
    bool init(const ImageData& image, Handler handler = {});

    /// Below 1, as at first, there is no badge.
    void setCount(int count);
    /// Whether a count that there is can be seen.
    void showBadge(bool shown);

private:
    Subscript* m_badge = nullptr;
    int m_count = 0;
    bool m_showsBadge = true;
};
