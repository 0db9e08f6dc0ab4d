#pragma once

#include <memory>
#include <string>

struct SkeletonData;

/// Reads skeleton files: JSON, enciphered in the package.
class SkeletonReader {
public:
    /// Null, with a line in the log that says what is wrong, for a file that is missing or broken: an index
    /// that names no bone, a parent behind its child, keys out of order, a missing value. Any thread.
    [[nodiscard]] static std::unique_ptr<SkeletonData> load(const std::string& path);
};
