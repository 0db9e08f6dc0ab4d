#pragma once

#include <string>

/// When the target is the widget of one of the camp's buildings ("forge", "barrack", ...), brings that to the
/// middle of the screen. Does nothing for any other target, in another scene, or under a dialog.
void scrollToBuilding(const std::string& target);
