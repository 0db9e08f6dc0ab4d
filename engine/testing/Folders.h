#pragma once

#include <string>

// Functions rather than definitions for all files: whatever names a folder is compiled anew in every clone.
namespace engine {

/// Where the project's sources lie, without a slash at the end.
[[nodiscard]] std::string sourceFolder();
/// Where this program was built, without a slash at the end.
[[nodiscard]] std::string buildFolder();

}  // namespace engine
