#pragma once

#include "engine/stage/Node.h"

class ImageData;
class MyNumber;

namespace engine {
class Sprite;
}

/// A bar that fills its parent and shows a value: the front picture reaches to `cur - margin`, the back
/// picture to `cur`. The pictures are cut to length; one that is shorter than the bar is stretched first.
class MultiProgress : public engine::Node {
public:
    enum LabelFormat { kNumber = 0, kTime = 1 };

    static MultiProgress* addToParent(engine::Node* parent, const ImageData& front, const ImageData& back,
                                      float max, bool labelValueVisible = false, bool clipAndFlip = false);
    /// Without a back picture.
    static MultiProgress* addToParent(engine::Node* parent, const ImageData& front, float max,
                                      bool labelValueVisible = false, bool clipAndFlip = false);
    bool init(engine::Size size, const ImageData& front, const ImageData* back, float max,
              bool labelValueVisible, bool clipAndFlip);

    void setValue(float cur, float margin = 0);
    void setCur(float cur) { setValue(cur, m_margin); }
    [[nodiscard]] float getCur() const { return m_cur; }
    void setMargin(float margin) { setValue(m_cur, margin); }
    [[nodiscard]] float getMargin() const { return m_margin; }
    /// With 0 the bar is empty.
    void setMax(float max) { change(m_max, max); }
    [[nodiscard]] float getMax() const { return m_max; }

    /// Grows from the right.
    void setIsReverse(bool reverse) { change(m_reverse, reverse); }
    [[nodiscard]] bool getIsReverse() const { return m_reverse; }
    /// Only kept for the owner.
    void setClipAndFlip(bool on) { m_clipAndFlip = on; }
    [[nodiscard]] bool getClipAndFlip() const { return m_clipAndFlip; }

    // --- The numbers on the bar ---
    void setLabelValueVisible(bool visible) { change(m_labelValueVisible, visible); }
    [[nodiscard]] bool getLabelValueVisible() const { return m_labelValueVisible; }
    void setLabelMarginVisible(bool visible) { change(m_labelMarginVisible, visible); }
    [[nodiscard]] bool getLabelMarginVisible() const { return m_labelMarginVisible; }
    /// The value stands on the bar's lower edge.
    void setLabelContentToPos(bool on) { change(m_labelContentToPos, on); }
    [[nodiscard]] bool getLabelContentToPos() const { return m_labelContentToPos; }
    /// `kTime` reads the numbers as seconds.
    void setLabelFormat(LabelFormat format) { change(m_labelFormat, format); }
    [[nodiscard]] LabelFormat getLabelFormat() const { return m_labelFormat; }

protected:
    /// Draws the bar anew.
    virtual void adjustChilds();
    /// With the pictures reaching to these values.
    void show(float front, float back);

private:
    struct Strip {
        engine::Sprite* sprite = nullptr;
        MyNumber* label = nullptr;
    };

    template <class T>
    void change(T& field, T value) {
        if (std::exchange(field, value) != value) adjustChilds();
    }
    Strip addStrip(const ImageData& image, int z);
    [[nodiscard]] float lengthOf(float value) const;
    void setSpriteLen(engine::Sprite* sprite, float length) const;
    void setLabelInt(MyNumber* label, int number) const;
    void placeLabels();

    Strip m_front;
    Strip m_back;  // empty without a back picture
    float m_max = 100;
    float m_cur = 0;
    float m_margin = 0;
    LabelFormat m_labelFormat = kNumber;
    bool m_reverse = false;
    bool m_clipAndFlip = false;
    bool m_labelValueVisible = true;
    bool m_labelMarginVisible = true;
    bool m_labelContentToPos = false;
};
