#pragma once

#include <string>

/// Stands in for the Java shell of the game's own channel. Call it in the launch. An empty language is that
/// of the terminal. Purchases say that they are tests, and cost nothing.
void provideJavaShell(const std::string& language);
