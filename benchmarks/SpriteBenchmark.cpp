// What the 2D layer costs beside the bare way: the same sprites with their corners computed by hand and given
// to SDL at once. All of them lie just outside the view, since software drawing would spend nearly all its
// time on filling pixels.

#include "benchmarks/Allocations.h"
#include "engine/draw/GlRenderer.h"
#include "engine/platform/Window.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"
#include "engine/stage/Scene.h"

#include <benchmark/benchmark.h>
#include <cmath>
#include <numbers>
#include <SDL.h>
#include <vector>

namespace {

using namespace engine;

constexpr int kSprites = 10'000;
constexpr int kWidth = 960;
constexpr int kHeight = 640;
constexpr float kSize = 16;
constexpr int kAtlas = 256;

/// Where sprite `index` is in frame `frame`, right of the view and turning.
struct Place {
    // Sprite 100 in frame 5 is at x = 976 + 705 % 500 = 1181, y = 1305 % 640 = 25, turned by 115
    // degrees. The smallest x is 976, and a corner of a turning 16-pixel square reaches about 11.3
    // from its centre, so even there it stays right of 960.
    Place(int index, int frame)
        : x(kWidth + kSize + static_cast<float>((index * 7 + frame) % 500)),
          y(static_cast<float>((index * 13 + frame) % kHeight)),
          degrees(static_cast<float>((index + frame * 3) % 360)) {}
    float x, y, degrees;
};

// Runs from 100 to 199 and starts again, so that the opacity differs from one frame to the next
// and is never full.
int opacityIn(int frame) {
    return 100 + frame % 100;
}

// The atlas is a grid of 16 by 16 pictures. Index 37 is column 5, row 2, at (80, 32); from index
// 256 on the pictures repeat.
Rect pictureOf(int index) {
    return {static_cast<float>(index % 16) * kSize, static_cast<float>(index / 16 % 16) * kSize, kSize,
            kSize};
}

/// Counts the allocations of the frames after the first few.
class Warm {
public:
    // To be created after the warm-up frames and right before the timed loop, because the count
    // starts here.
    explicit Warm(benchmark::State& state) : m_state(state), m_before(countAllocations()) {}
    // As the last object declared in its block, it goes first, so the release of the sprites and
    // the scene is not counted.
    ~Warm() {
        m_state.counters["allocations"] = benchmark::Counter(
            static_cast<double>(countAllocations() - m_before), benchmark::Counter::kAvgIterations);
    }

private:
    benchmark::State& m_state;
    long m_before;
};

/// `groups` parents that fade their children, or none.
void layerFrame(benchmark::State& state) {
    const int groups = static_cast<int>(state.range(0));
    Window window("benchmark", kWidth, kHeight, true);
    Director& director = Director::shared();
    director.setRenderer(std::make_unique<GlRenderer>());
    director.setFrameSize({kWidth, kHeight});
    {
        // The references to the texture and the scene live in this inner block, and so are dropped
        // before the renderer is taken away below.
        const Ref<Texture> atlas = make<Texture>(
            Image{kAtlas, kAtlas, std::vector<std::uint8_t>(4 * kAtlas * kAtlas, 255)}, "atlas");
        const Ref<Scene> scene = make<Scene>();
        std::vector<Node*> parents;
        for (int i = 0; i < groups; ++i) {
            parents.push_back(make<Node>());
            parents.back()->setCascadeOpacity(true);
            scene->addChild(parents.back());
        }
        std::vector<Sprite*> sprites;
        for (int i = 0; i < kSprites; ++i) {
            // With 100 groups each parent gets 100 neighbouring sprites: sprite 250 goes to parent
            // 2, sprite 9999 to parent 99. With none, all hang directly on the scene.
            sprites.push_back(make<Sprite>(atlas.get(), pictureOf(i)));
            (groups ? parents[i * groups / kSprites] : scene.get())->addChild(sprites.back());
        }
        director.run(scene);

        int frame = 0;
        const auto run = [&] {
            ++frame;
            for (int i = 0; i < kSprites; ++i) {
                const Place place(i, frame);
                sprites[i]->setPosition({place.x, place.y});
                sprites[i]->setRotation(place.degrees);
            }
            // Only the parents are given an opacity; it reaches the sprites through the cascade.
            // Without groups there is nothing to fade here.
            for (Node* parent : parents)
                parent->setOpacity(opacityIn(frame));
            director.frame(1 / 60.0f);
            window.present();
        };
        for (int i = 0; i < 5; ++i)
            run();
        const Warm warm(state);
        for (auto _ : state)
            run();
    }
    // An empty scene takes the place of the sprites and a frame is run with it before the renderer
    // goes. The window is still alive then, since it is declared outside the block.
    director.run(make<Scene>());
    director.frame(0);
    director.setRenderer(nullptr);
}

void bareFrame(benchmark::State& state) {
    const bool fading = state.range(0) != 0;
    // The hints must be set before SDL_Init and SDL_CreateRenderer, which read them when choosing
    // a driver.
    SDL_SetHint(SDL_HINT_VIDEODRIVER, "offscreen");
    SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
    SDL_Init(SDL_INIT_VIDEO);
    SDL_Window* window = SDL_CreateWindow("benchmark", 0, 0, kWidth, kHeight, SDL_WINDOW_OPENGL);
    SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
    SDL_Texture* atlas =
        SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, kAtlas, kAtlas);
    const std::vector<std::uint8_t> white(4 * kAtlas * kAtlas, 255);
    SDL_UpdateTexture(atlas, nullptr, white.data(), 4 * kAtlas);
    // SDL_RenderGeometry blends by the mode of the texture, and the alpha of the vertices takes
    // effect through it.
    SDL_SetTextureBlendMode(atlas, SDL_BLENDMODE_BLEND);

    std::vector<SDL_Vertex> vertices(4 * kSprites);
    std::vector<int> indices;
    for (int i = 0; i < kSprites; ++i) {
        // Two triangles that share the edge from corner 1 to corner 2. Sprite 2 gets 8, 9, 10, 9,
        // 11, 10. These never change, so they are built once and only the vertices are written in
        // each frame.
        for (const int corner : {0, 1, 2, 1, 3, 2})
            indices.push_back(4 * i + corner);
    }
    int frame = 0;
    const auto run = [&] {
        ++frame;
        const auto alpha = static_cast<std::uint8_t>(fading ? opacityIn(frame) : 255);
        for (int i = 0; i < kSprites; ++i) {
            const Place place(i, frame);
            const Rect picture = pictureOf(i);
            const float angle = place.degrees * std::numbers::pi_v<float> / 180;
            // Half the sprite's width along its turned axes. At 90 degrees right is 0 and up is 8,
            // so the corner (-1, -1) lands at (+8, -8) from the centre: a quarter turn clockwise,
            // as y grows downwards.
            const float right = std::cos(angle) * kSize / 2;
            const float up = std::sin(angle) * kSize / 2;
            SDL_Vertex* corner = &vertices[4 * i];
            // The order is top left, bottom left, top right, bottom right, and the indices above
            // rely on it.
            for (const auto& [x, y] : {std::pair{-1, -1}, {-1, 1}, {1, -1}, {1, 1}}) {
                corner->position = {place.x + x * right - y * up, place.y + x * up + y * right};
                corner->color = {255, 255, 255, alpha};
                // SDL wants texture coordinates from 0 to 1: a picture from 80 to 96 in the atlas
                // becomes 0.3125 to 0.375.
                corner->tex_coord = {(x < 0 ? picture.minX() : picture.maxX()) / kAtlas,
                                     (y < 0 ? picture.minY() : picture.maxY()) / kAtlas};
                ++corner;
            }
        }
        SDL_RenderClear(renderer);
        SDL_RenderGeometry(renderer, atlas, vertices.data(), static_cast<int>(vertices.size()),
                           indices.data(), static_cast<int>(indices.size()));
        SDL_RenderPresent(renderer);
    };
    for (int i = 0; i < 5; ++i)
        run();
    for (auto _ : state)
        run();
    SDL_DestroyTexture(atlas);
    SDL_DestroyRenderer(renderer);
    SDL_DestroyWindow(window);
    SDL_Quit();
}

BENCHMARK(bareFrame)->Name("Sprites/bare")->Arg(0)->Unit(benchmark::kMillisecond);
BENCHMARK(layerFrame)->Name("Sprites/layer")->Arg(0)->Unit(benchmark::kMillisecond);
// The argument 100 means two things: for the bare way just that it fades, for the layer the number
// of parents.
BENCHMARK(bareFrame)->Name("FadingSprites/bare")->Arg(100)->Unit(benchmark::kMillisecond);
BENCHMARK(layerFrame)->Name("FadingSprites/layer")->Arg(100)->Unit(benchmark::kMillisecond);

}  // namespace
