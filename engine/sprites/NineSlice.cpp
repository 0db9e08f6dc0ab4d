/*
 * Draws a picture as a grid of three by three quads whose outer cuts keep their size. `init` fixes
 * the insets in picture pixels; each `draw` turns them into cuts for the current content size, so
 * resizing needs no further call.
 */
#include "engine/sprites/NineSlice.h"

#include "engine/draw/TextureCache.h"
#include "engine/sprites/SpriteFrameCache.h"

#include <algorithm>
#include <array>

namespace engine {
namespace {

/// Where one side is cut: as shares of the picture, and in units of the size that it is stretched to.
struct Cuts {
    std::array<float, 4> picture;
    std::array<float, 4> shown;
};

/// `first` and `last` are the lengths that are not stretched.
Cuts cut(float picture, float size, float first, float last) {
    // With ends of 10 and 10 in a picture of 30, a size of 100 is cut at 0, 10, 90, 100. A size of
    // 10 halves the ends to 0, 5, 5, 10, and the middle vanishes. The lower bound of 1 avoids
    // dividing by zero when there are no ends.
    const float shrink = std::min(1.0f, size / std::max(first + last, 1.0f));
    return {{0, first / picture, 1 - last / picture, 1}, {0, first * shrink, size - last * shrink, size}};
}

}  // namespace

NineSlice::NineSlice() {
    setAnchorPoint({0.5f, 0.5f});
}

bool NineSlice::init(SpriteFrame* frame, const Rect& insets) {
    m_frame = frame;
    const Size size = getImageSize();
    const bool given = insets.size.width > 0 && insets.size.height > 0;
    // Insets are cut to the picture, so that the ends passed to `cut` don't become negative.
    m_insets = given ? insets.intersection({{}, size})
                     : Rect(size.width / 3, size.height / 3, size.width / 3, size.height / 3);
    setContentSize(size);
    return true;
}

NineSlice* NineSlice::fromFrame(const std::string& name, const Rect& insets) {
    return make<NineSlice>(SpriteFrameCache::shared().require(name), insets);
}

NineSlice* NineSlice::fromFile(const std::string& path, const Rect& region, const Rect& insets) {
    const Ref<Texture> texture = TextureCache::shared().load(path);
    if (!texture) return make<NineSlice>(nullptr);
    const bool whole = region.size == Size();
    return make<NineSlice>(make<SpriteFrame>(texture, whole ? Rect({}, texture->getPixelSize()) : region),
                           insets);
}

void NineSlice::draw(Renderer& renderer) {
    const Size picture = getImageSize();
    // Also covers a missing frame, whose size is (0, 0), before `m_frame` is used and `cut`
    // divides by the picture's size.
    if (picture.width <= 0 || picture.height <= 0) return;
    Quad whole;
    SpriteFrame::setTextureCoordinates(whole, *m_frame->getTexture(), m_frame->getRect(),
                                       m_frame->isTurned());
    whole.setColor(premultiplied(getDisplayedColor(), getDisplayedOpacity()));

    const Size size = getContentSize();
    const Cuts x = cut(picture.width, size.width, m_insets.minX(), picture.width - m_insets.maxX());
    // Insets count from the top but rows from the bottom, so the strip below the insets comes
    // first.
    const Cuts y = cut(picture.height, size.height, picture.height - m_insets.maxY(), m_insets.minY());
    const auto corner = [&](int column, int row) {
        Vertex vertex = whole.at(x.picture[column], y.picture[row]);
        vertex.x = x.shown[column];
        vertex.y = y.shown[row];
        return vertex;
    };
    std::array<Quad, 9> slices;
    for (int row = 0; row < 3; ++row) {
        for (int column = 0; column < 3; ++column) {
            slices[3 * row + column] = {corner(column, row + 1), corner(column, row),
                                        corner(column + 1, row + 1), corner(column + 1, row)};
        }
    }
    renderer.drawQuads(slices, m_frame->getTexture(), {}, getProgram());
}

}  // namespace engine
