#pragma once

#include "Classes/ui/Handler.h"
#include "engine/stage/Layer.h"
#include "skeleton/AnimItem.h"

class ImageData;

/// Announces a new button: the screen darkens, a chest drops into its middle with the button's icon, and
/// flies to the button's place. Then the effect removes itself.
class IconOpenEffect : public engine::Layer {
public:
    [[nodiscard]] static IconOpenEffect* create(const ImageData& icon, engine::Point destination,
                                                Handler onEnd) {
        return engine::make<IconOpenEffect>(icon, destination, std::move(onEnd));
    }
    bool init(const ImageData& icon, engine::Point destination, Handler onEnd);
    void update(float seconds) override { m_chest->update(seconds); }

private:
    void effectCallback();

    engine::Ref<AnimItem> m_chest;
    Handler m_onEnd;
};
