#pragma once

#include "engine/draw/GlRenderer.h"
#include "engine/platform/Window.h"
#include "engine/stage/Node.h"

#include <cstdlib>
#include <filesystem>
#include <gtest/gtest.h>
#include <memory>
#include <string>

/// A screen that nobody sees, for tests that look at pixels. Draw between `begin` and `end`, or `show` a
/// node. With PICTURES set to a folder, every picture is saved there under the test's name.
class Screen {
public:
    explicit Screen(float width = 64, float height = 64, int pixelsPerUnit = 1)
        : m_view{width, height},
          m_scale(static_cast<float>(pixelsPerUnit)),
          m_window("test", static_cast<int>(width) * pixelsPerUnit, static_cast<int>(height) * pixelsPerUnit,
                   true),
          m_renderer(std::make_unique<engine::GlRenderer>()) {}
    ~Screen() { engine::AutoreleaseScope::drain(); }
    Screen(const Screen&) = delete;
    Screen& operator=(const Screen&) = delete;

    engine::GlRenderer& begin() {
        m_renderer->beginFrame(m_view, m_view * m_scale);
        return *m_renderer;
    }
    void end() {
        m_renderer->endFrame();
        m_picture = m_renderer->readPixels();
        if (const char* folder = std::getenv("PICTURES")) {
            const auto* test = testing::UnitTest::GetInstance()->current_test_info();
            m_picture.writePng(std::string(folder) + "/" + test->name() + std::to_string(m_saved++) + ".png");
        }
    }

    void show(engine::Node& node) {
        node.visit(begin());
        end();
    }

    /// The pixel at a place in design units.
    [[nodiscard]] engine::Color4B at(float x, float y) const {
        const int column = static_cast<int>(x * m_scale);
        const int row = m_picture.height - 1 - static_cast<int>(y * m_scale);
        const std::uint8_t* pixel = &m_picture.pixels[4 * (std::size_t(row) * m_picture.width + column)];
        return {pixel[0], pixel[1], pixel[2], pixel[3]};
    }

private:
    engine::Size m_view;
    float m_scale;
    engine::Window m_window;
    std::unique_ptr<engine::GlRenderer> m_renderer;
    engine::Image m_picture;
    int m_saved = 0;
};

/// Drivers may round a colour differently.
inline void expectColor(engine::Color4B seen, engine::Color3B expected, int tolerance = 3) {
    EXPECT_NEAR(seen.r, expected.r, tolerance);
    EXPECT_NEAR(seen.g, expected.g, tolerance);
    EXPECT_NEAR(seen.b, expected.b, tolerance);
}
