#pragma once

#include "Classes/ui/Handler.h"
#include "engine/stage/Layer.h"

class ImageData;

namespace engine {
class SpriteFrame;
}

/// A picture that clicks and grows when a finger comes, and calls its handler when that is lifted there. Its
/// anchor is its middle.
///
/// It gets touches from a `MyMenuItemGroup`, or takes its own after `setTouchEnabled(true)`.
class CCScaleButton : public engine::Layer {
public:
    CCScaleButton();

    [[nodiscard]] static CCScaleButton* create(const ImageData& image, Handler handler = {});
    template <class Target, class Member>
    [[nodiscard]] static CCScaleButton* create(const ImageData& image, Target* target, Member member) {
        return create(image, Handler(target, member));
    }
    /// With `nineSlice` the picture is stretched to the size.
    [[nodiscard]] static CCScaleButton* create(const ImageData& image, bool nineSlice, engine::Size size,
                                               const engine::Rect& capInsets);
    bool init(const ImageData& image, Handler handler = {});
    bool init(const ImageData& image, bool nineSlice, engine::Size size, const engine::Rect& capInsets);
    bool initWithNormalSprite(engine::Node* sprite, Handler handler = {});

    void setTarget(Handler handler) { m_handler = std::move(handler); }
    template <class Target, class Member>
    void setTarget(Target* target, Member member) {
        setTarget(Handler(target, member));
    }

    /// A finger has come, has gone, and has chosen it.
    virtual void selected();
    virtual void unselected();
    virtual void activate();

    [[nodiscard]] bool isEnabled() const { return m_enabled; }
    virtual void setEnabled(bool enabled) { m_enabled = enabled; }

    /// The scale at rest.
    void setScale(float scale) override;
    [[nodiscard]] float getScale() const { return m_restingScale; }
    /// By how much it grows.
    [[nodiscard]] float getScaleParam() const { return m_scaleParam; }
    void setScaleParam(float factor) { m_scaleParam = factor; }

    /// The button takes the picture's size, and shows it behind all else that it holds.
    void setNormalImage(engine::Node* image);
    void setNormalImage(const ImageData& image);
    void setNormalSpriteFrame(engine::SpriteFrame* frame);
    [[nodiscard]] engine::Node* getNormalImage() const { return m_image; }

    /// Where it lies in its parent, unscaled.
    [[nodiscard]] engine::Rect rect() const;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Ref<engine::Node> m_image;
    Handler m_handler;
    /// A second finger must not choose it a second time.
    engine::Ref<engine::Touch> m_finger;
    float m_restingScale = 1;
    float m_scaleParam = 1.15f;
    bool m_enabled = true;
};
