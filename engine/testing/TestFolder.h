#pragma once

#include "engine/data/Files.h"

#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <string>

namespace engine {

/// A package and a writable folder for a test that uses files but no stage. They vanish with it.
class TestFolder {
public:
    TestFolder() {
        std::filesystem::create_directories(package());
        std::filesystem::create_directories(writable());
        Files::setPackagePath(package());
        Files::setWritablePath(writable());
    }
    TestFolder(const TestFolder&) = delete;
    TestFolder& operator=(const TestFolder&) = delete;
    ~TestFolder() { std::filesystem::remove_all(m_folder); }

    [[nodiscard]] std::filesystem::path package() const { return m_folder / "package"; }
    [[nodiscard]] std::filesystem::path writable() const { return m_folder / "writable"; }

    /// Puts a file into the package.
    void addToPackage(const std::string& name, const std::string& content) const {
        std::filesystem::create_directories((package() / name).parent_path());
        std::ofstream(package() / name, std::ios::binary) << content;
    }

private:
    static std::filesystem::path make() {
        std::string name = std::filesystem::temp_directory_path() / "test-XXXXXX";
        return mkdtemp(name.data());
    }

    std::filesystem::path m_folder = make();
};

}  // namespace engine
