#pragma once

#include "engine/platform/Application.h"

#include <string>

/// Draws every figure at three moments of each of its animations, so that all can be looked through. Fighters
/// come first, in the looks of each class.
class ContactSheets : public engine::Application {
public:
    static constexpr int kWidth = 1920;
    static constexpr int kHeight = 1280;

    explicit ContactSheets(std::string folder) : m_folder(std::move(folder)) {}

    /// Fails when the pictures cannot be written.
    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override {}
    void applicationWillEnterForeground() override {}

private:
    std::string m_folder;
};
