#pragma once

#include "engine/testing/Folders.h"

#include <algorithm>
#include <filesystem>
#include <vector>

/// The files of the tour's errands, in the order of their names.
[[nodiscard]] inline std::vector<std::filesystem::path> listErrands() {
    std::vector<std::filesystem::path> errands;
    for (const auto& file : std::filesystem::directory_iterator(engine::sourceFolder() + "/tests/tour")) {
        if (file.path().extension() == ".steps") errands.push_back(file.path());
    }
    std::ranges::sort(errands);
    return errands;
}
