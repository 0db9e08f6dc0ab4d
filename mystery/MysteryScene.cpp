/*
 * Puts the land and then the HUD, which is drawn over it, into the scene when it is entered. Every
 * frame the layer offers itself to the tutorial as host and resumes it only when that succeeds.
 */
#include "mystery/MysteryScene.h"

#include "guidance/Tutorial.h"
#include "mystery/MysteryMapLayer.h"
#include "mystery/MysteryUI.h"

namespace {

/// The land, and the HUD over it.
class MysteryLayer : public engine::Layer {
public:
    bool init() {
        addChild(engine::make<MysteryMapLayer>());
        addChild(engine::make<MysteryUI>());
        scheduleUpdate();
        return true;
    }
    void update(float /*seconds*/) override {
        if (Tutorial::host(this)) Tutorial::resume();
    }
};

}  // namespace

MysteryScene::MysteryScene() : MyScene(SceneManager::kMystery) {}

void MysteryScene::onEnter() {
    MyScene::onEnter();
    addChild(engine::make<MysteryLayer>());
}
