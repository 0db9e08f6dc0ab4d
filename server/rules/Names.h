#pragma once

#include <string>

/// Whether a hero or a union may be called so. The screens are stricter.
[[nodiscard]] bool isSoundName(const std::string& name);
