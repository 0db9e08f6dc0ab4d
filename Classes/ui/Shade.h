#pragma once

namespace engine {
class Node;
}

/// Dims the whole screen behind a board that stands in its middle.
void addShade(engine::Node* board);
