#pragma once

/// What lies above what in a scene: the z of whatever is added to one.
///
/// A scene's own layers, with its HUD, are at 0. Among equals, what came later lies in front; a `Notice`
/// always does.
namespace SceneOrder {

constexpr int kRestingGuide = 999;  ///< a task guide while a dialog lies over what it points at
constexpr int kDialog = 1000;       ///< also the new level's
constexpr int kNotice = 1000;       ///< toasts
constexpr int kOverDialogs = 1001;  ///< rewards that rise, the motto's box
constexpr int kTaskGuide = 2000;
constexpr int kMessageBox = 3000;     ///< what the player has to answer before anything else
constexpr int kTutorial = 4000;       ///< its overlay lets through only the touch that a step asks for
constexpr int kBoxInTutorial = 4001;  ///< a `MyMessageBox` in a scene with that overlay
constexpr int kScreenShot = 100000;   ///< stands still over the game while another program is shown
constexpr int kWaiting = 900000;      ///< nothing can be touched

}  // namespace SceneOrder
