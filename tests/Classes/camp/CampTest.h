/*
 * Gives the camp tests short ways to the current scene's layer and foreground. Each helper looks
 * the scene up afresh, so it may be called only while a CampScene is current, and a reference kept
 * from one camp should not be used after a test has gone on to another.
 */
#pragma once

#include "Classes/camp/CampForeground.h"
#include "Classes/camp/CampLayer.h"
#include "Classes/camp/CampScene.h"
#include "Classes/ui/CloseButtonDialog.h"
#include "driver/Driver.h"
#include "engine/stage/ParallaxNode.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

#include <algorithm>

/// The game, with the camp's parts at hand.
class CampTest : public ScreenTest {
protected:
    static CampLayer& camp() { return *CampScene::current()->getCampLayer(); }
    static CampForeground& ground() { return *camp().getCampForeground(); }
    static float scrolled() { return camp().getCCParallaxNode()->getPositionX(); }
    static void lookAt(CampBuilding::CampBuildingType type) { camp().goToBuilding(type, 0); }

    /// Whether a dialog of this class has been opened. It is closed again.
    bool hasOpened(const std::string& dialogClass) {
        for (const engine::Ref<engine::Node>& child : CampScene::current()->getChildren()) {
            auto* dialog = dynamic_cast<CloseButtonDialog*>(child.get());
            // Compares run-time type names by substring, so a class whose name contains the wanted
            // one matches too.
            if (!dialog || std::string(typeid(*dialog).name()).find(dialogClass) == std::string::npos)
                continue;
            // Closing may change the list being walked, so the loop is left right afterwards.
            dialog->leaveNow();
            settle();
            return true;
        }
        return false;
    }
};
