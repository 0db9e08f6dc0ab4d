#pragma once

#include <string>

class MyTextField;

namespace engine {
class Node;
}

/// Fills a widget with a framed field for the name of a union.
MyTextField* addUnionNameField(engine::Node* box, const std::string& placeholder);
