#pragma once

/// How often this program has asked for memory by `new`.
[[nodiscard]] long countAllocations();
