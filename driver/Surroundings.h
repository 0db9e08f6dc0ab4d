#pragma once

#include "engine/base/Geometry.h"

#include <string>
#include <vector>

/// Something that looks as if it could be touched.
struct Spot {
    /// The same whenever this screen is shown: its class and the widgets that it lies in.
    std::string name;
    engine::Rect rect;
    /// A building of the camp, which may have to be scrolled to first; else empty.
    std::string building{};
};

/// What is in front of a player who knows no screen by heart.
struct Surroundings {
    /// Classes' names. The dialog is the topmost that is no message box; empty without one.
    std::string scene;
    std::string dialog;
    bool hasMessageBox = false;
    /// The scene and all dialogs, also those below others.
    std::vector<std::string> screens;
    /// Buttons, tabs, rows, slots, flags and the like, without those that a dialog covers.
    std::vector<Spot> controls;
    /// The same for all widgets, most of which do nothing.
    std::vector<Spot> widgets;

    [[nodiscard]] static Surroundings look();

    /// The dialog, or else the scene.
    [[nodiscard]] const std::string& screen() const { return dialog.empty() ? scene : dialog; }
};
