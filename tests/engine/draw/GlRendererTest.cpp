/*
 * Draws flat quads and small textures onto a test screen, then reads single pixels back to check
 * clipping, stencils, render textures, the merging of draw calls and shader programs. A screen
 * hands out its renderer from begin(), and pixels or the number of draw calls are read after
 * end(). Clips are pushed and popped in pairs, and a stencil goes through beginStencil, the shape,
 * useStencil, the content and endStencil. Expected colours are worked out by hand from the
 * rectangles, so moving one means moving the sample points too.
 */
#include "engine/base/Log.h"
#include "engine/draw/GlRenderer.h"
#include "engine/draw/Program.h"
#include "engine/draw/RenderTexture.h"
#include "tests/engine/Screen.h"

using namespace engine;

namespace {

constexpr Color3B kRed{255, 0, 0};
constexpr Color3B kGreen{0, 255, 0};
constexpr Color3B kBlue{0, 0, 255};
// Expected wherever nothing was drawn or a clip or stencil kept the drawing out.
constexpr Color3B kBlack{0, 0, 0};

// Draws one untextured quad. The colour goes in premultiplied, so opacity 100 of 255 gives an
// alpha of about 0.39 and 200 about 0.78, which the threshold test depends on.
void fill(Renderer& renderer, const Rect& rect, Color3B color, int opacity = 255) {
    const Quad drawn = Quad::covering(rect, premultiplied(color, opacity));
    renderer.drawQuads({&drawn, 1}, nullptr);
}

}  // namespace

TEST(GlRenderer, ClipsToTheMeetingOfNestedRectanglesAndStencils) {
    Screen screen(64, 64, 2);
    Renderer& renderer = screen.begin();
    renderer.pushClip({0, 0, 32, 64});
    // The two rectangles share x 16 to 32 and y 16 to 48. Had the second replaced the first, the
    // sample at x 34 would be painted.
    renderer.pushClip({16, 16, 48, 32});
    // Opaque fills still count as part of the shape at a threshold of 1, or the red sample would
    // stay black.
    renderer.beginStencil(1);
    fill(renderer, {0, 0, 64, 32}, kGreen);
    renderer.useStencil();
    renderer.beginStencil(1);
    // Together with the outer stencil, which ends at y 32, this leaves x 16 to 24 and y 16 to 32
    // for the red.
    fill(renderer, {0, 0, 24, 64}, kGreen);
    renderer.useStencil();
    fill(renderer, {0, 0, 64, 64}, kRed);
    renderer.endStencil();
    // The inner stencil is gone but the outer one must hold again. Starting at x 28 leaves a gap
    // from 24 to 28, where the sample at 26 shows that the red stopped at the inner stencil.
    fill(renderer, {28, 0, 64, 64}, kBlue);
    renderer.endStencil();
    renderer.popClip();
    renderer.popClip();
    screen.end();

    expectColor(screen.at(20, 20), kRed);       // within all four
    expectColor(screen.at(15.2f, 20), kBlack);  // left of the inner rectangle
    expectColor(screen.at(20, 40), kBlack);     // above the outer stencil
    expectColor(screen.at(26, 20), kBlack);     // right of the inner stencil
    expectColor(screen.at(30, 20), kBlue);      // the outer stencil alone
    expectColor(screen.at(34, 20), kBlack);     // right of the outer rectangle
}

TEST(GlRenderer, LeavesOutStencilPixelsUpToTheAlphaThreshold) {
    Screen screen;
    Renderer& renderer = screen.begin();
    // Half of full alpha lies between the two fills: the left one at 0.39 is left out of the
    // stencil, the right one at 0.78 is let in.
    renderer.beginStencil(0.5f);
    fill(renderer, {0, 0, 32, 64}, kGreen, 100);
    fill(renderer, {32, 0, 32, 64}, kGreen, 200);
    renderer.useStencil();
    fill(renderer, {0, 0, 64, 64}, kRed);
    renderer.endStencil();
    fill(renderer, {0, 0, 64, 8}, kBlue);
    screen.end();
    expectColor(screen.at(16, 32), kBlack);
    expectColor(screen.at(48, 32), kRed);
    expectColor(screen.at(16, 4), kBlue);  // no stencil any more
}

TEST(GlRenderer, DrawsIntoTexturesThatKeepTheirLowestRowFirst) {
    Screen screen(64, 64, 2);
    // Fractions are cut off, not rounded, so 32.9 gives 32 pixels.
    const Ref<RenderTexture> shot = make<RenderTexture>(32.9f, 32.9f);
    ASSERT_TRUE(shot);
    EXPECT_EQ(shot->getTexture()->getPixelSize(), (Size{32, 32}));

    Renderer& renderer = screen.begin();
    // This clip and the transform below are there to be in the way: carried into the texture, the
    // clip would hide everything within its 32 pixels and the transform would shift the red away
    // from its corner.
    renderer.pushClip({32, 0, 32, 64});
    renderer.setTransform({1, 0, 0, 1, 10, 10});
    Renderer& inside = shot->begin({0, 0, 0, 0});
    fill(inside, {0, 0, 32, 16}, kRed);
    inside.pushClip({0, 0, 16, 32});  // in the pixels of the texture, not of the screen
    fill(inside, {0, 16, 32, 16}, kGreen);
    inside.popClip();
    shot->end();
    // Ending the texture gives the screen its own transform and clip back, although both were
    // different inside.
    EXPECT_EQ(renderer.getTransform(), (Affine{1, 0, 0, 1, 10, 10}));
    EXPECT_EQ(renderer.getClip(), Rect(32, 0, 32, 64));
    renderer.popClip();

    renderer.setTransform({});
    Quad upright = Quad::covering({0, 0, 64, 64});
    // The texture has its lowest row first, so without the flip red and green would change places.
    upright.flipY();
    renderer.drawQuads({&upright, 1}, shot->getTexture());
    screen.end();
    // The texture is drawn at twice its size, so (16, 16) shows texel (8, 8) in the red strip and
    // (48, 48) shows (24, 24), which the clip inside the texture kept empty.
    expectColor(screen.at(16, 16), kRed);
    expectColor(screen.at(48, 16), kRed);
    expectColor(screen.at(16, 48), kGreen);
    expectColor(screen.at(48, 48), kBlack);
}

TEST(GlRenderer, MergesOnlyNeighboursThatLookAlike) {
    Screen screen;
    const Ref<Texture> texture = make<Texture>(Image{1, 1, {255, 255, 255, 255}}, "white");
    Renderer& renderer = screen.begin();
    const Quad any = Quad::covering({0, 0, 8, 8});
    renderer.drawQuads({&any, 1}, texture);
    // Spelling out the standard program is the same as leaving it out, so this joins the call
    // before.
    renderer.drawQuads({&any, 1}, texture, {}, Program::standard());  // 1
    renderer.drawQuads({&any, 1}, texture, {1, 1});                   // 2: another blend
    renderer.drawQuads({&any, 1}, nullptr);                           // 3: another texture
    renderer.pushClip({0, 0, 9, 9});
    renderer.drawQuads({&any, 1}, nullptr);  // 4: another clip
    renderer.popClip();
    renderer.pushClip({0, 0, 9, 9});
    // The clip was popped and pushed in between, but its rectangle is equal and nothing was drawn
    // meanwhile, so no new call starts.
    renderer.drawQuads({&any, 1}, nullptr);  // the same again
    renderer.popClip();
    renderer.drawQuadsApart({&any, 1}, nullptr);  // 5, 6: always alone
    // The first of the pair would stand apart anyway because the clip has changed. This one
    // matches it in everything and still may not join it.
    renderer.drawQuadsApart({&any, 1}, nullptr);
    const Point line[] = {{0, 0}, {8, 8}};
    renderer.drawLines(line, false, {0, 255, 255, 255}, 2);  // 7
    screen.end();
    EXPECT_EQ(renderer.drawCalls(), 7);
}

TEST(GlRenderer, ColoursThroughProgramsAndLogsThoseThatDoNotCompile) {
    Screen screen;
    std::string log;
    Log::setSink([&log](const std::string& line) { log += line; });
    EXPECT_FALSE(make<Program>(Program::standardVertexSource(), "void main() { gl_FragColor = nonsense; }"));
    // The sink refers to the local string, so it is taken away before that goes out of scope.
    Log::setSink(nullptr);
    EXPECT_NE(log.find("nonsense"), std::string::npos);

    const Ref<Program> grey = make<Program>(Program::standardVertexSource(), R"(
        precision mediump float;
        varying vec2 v_texCoord;
        uniform sampler2D u_texture;
        void main() {
            vec4 color = texture2D(u_texture, v_texCoord);
            gl_FragColor = vec4(vec3(dot(color.rgb, vec3(0.299, 0.587, 0.114))), color.a);
        })");
    ASSERT_TRUE(grey);
    const Ref<Texture> red = make<Texture>(Image{1, 1, {255, 0, 0, 255}}, "red");
    const Quad all = Quad::covering({0, 0, 64, 64});
    screen.begin().drawQuads({&all, 1}, red, {}, grey);
    screen.end();
    // Pure red gives 0.299 * 255 = 76.2, which is stored as 76 in the three channels.
    expectColor(screen.at(32, 32), {76, 76, 76});
}
