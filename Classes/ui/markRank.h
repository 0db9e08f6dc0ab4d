#pragma once

class ClassType;

namespace engine {
class Node;
}

/// The later classes of a kind share its portrait, and are told apart by one or two stars in its upper left
/// corner. They replace all that the node holds.
void markRank(engine::Node& portrait, const ClassType* type);
