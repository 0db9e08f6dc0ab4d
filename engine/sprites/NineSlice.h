#pragma once

#include "engine/sprites/SpriteFrame.h"
#include "engine/stage/Node.h"

namespace engine {

/// A picture for frames of any size: its corners keep their size, edges and middle are stretched. Made as
/// large as its picture; `setContentSize` stretches it. Its anchor is its middle.
class NineSlice : public Node {
public:
    NineSlice();
    /// `insets` is the stretched middle in pixels from the picture's top left; without a size it is the
    /// middle third. Null gives an object that draws nothing.
    bool init(SpriteFrame* frame, const Rect& insets = {});

    [[nodiscard]] static NineSlice* fromFrame(const std::string& name, const Rect& insets = {});
    /// `region` is the part of the file's picture in pixels from its top left; without a size all of it.
    [[nodiscard]] static NineSlice* fromFile(const std::string& path, const Rect& region = {},
                                             const Rect& insets = {});

    /// Null without a picture.
    [[nodiscard]] SpriteFrame* getFrame() const { return m_frame; }
    /// The picture's own size; (0, 0) without one.
    [[nodiscard]] Size getImageSize() const { return m_frame ? m_frame->getSize() : Size(); }

    void draw(Renderer& renderer) override;

private:
    Ref<SpriteFrame> m_frame;
    Rect m_insets;
};

}  // namespace engine
