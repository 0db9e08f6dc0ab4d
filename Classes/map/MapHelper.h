#pragma once

#include <string>

/// What is behind the last "/" or "\" of a path.
[[nodiscard]] std::string getFileNameFromPath(const std::string& path);
