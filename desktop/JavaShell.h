#pragma once

/// Gives the game the methods of its Java shell that make sense on a desktop. Call it in the launch.
void provideJavaShell();
