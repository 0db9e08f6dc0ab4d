#pragma once

#include <string>

/// What an item is good for, as rich text: what a material forges, what a book teaches, or else its
/// description. Empty when there is nothing to say. Defined with the other texts in UIHelperText.cpp.
[[nodiscard]] std::string describeItemUse(int itemId);
