#pragma once

namespace engine {
class Node;
}

/// Dims the whole screen behind a board.
void addShade(engine::Node* board);
