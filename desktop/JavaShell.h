#pragma once

#include <string>

/// Gives the game the methods of its Java shell that make sense on a desktop. Call it in the launch.
/// An empty language is that of the terminal.
void provideJavaShell(const std::string& language);
