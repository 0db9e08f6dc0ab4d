/*
 * Pushes the old scene out sideways by moving a still picture of it together with the new scene.
 * toHideOldState has to run first, as it creates the snapshot that toShowNewState moves, and it
 * asks for the switch once the picture is in place. The move then ends in toFinishState.
 */
#include "Classes/utils/MoveTransitionScene.h"

#include "Classes/configs/SPara.h"
#include "Classes/data/SharedMapManager.h"
#include "engine/actions/Flow.h"
#include "engine/actions/Motion.h"
#include "engine/draw/RenderTexture.h"
#include "engine/sprites/Sprite.h"
#include "engine/stage/Director.h"

void MoveTransitionScene::showSwitchScene(MyScene* newScene) {
    show(new MoveTransitionScene(newScene));
}

void MoveTransitionScene::toHideOldState() {
    MyTransitionScene::toHideOldState();
    const engine::Size window = engine::Director::shared().getWindowSize();
    m_snapshot = engine::make<engine::Sprite>();
    // Without a render texture the sprite stays without a picture, but it still exists, so the
    // later steps run unchanged.
    if (auto* picture = engine::make<engine::RenderTexture>(window.width, window.height)) {
        getOldScene()->visit(picture->begin());
        picture->end();
        m_snapshot->setTexture(picture->getTexture());
        m_snapshot->setFlipY(true);
    }
    // Anchored at its corner, a picture of the window's size covers the window from the sprite's
    // default position.
    m_snapshot->setAnchorPoint({0, 0});
    addChild(m_snapshot);
    toSwitchState();
}

void MoveTransitionScene::toShowNewState() {
    MyTransitionScene::toShowNewState();
    // Reading removes the value from the board, so a direction set for this transition does not
    // carry over to the next.
    const bool fromLeft = SharedMapManager::sharedManager().getAndRemoveValue<int>(SPara::kFlag) != 0;
    // The sign gives the side. With a window 960 wide and no flag, the new scene starts at 960 and
    // both move by -960, ending at 0 and -960. With the flag it starts at -960 and both move by
    // +960.
    const float width = engine::Director::shared().getWindowSize().width * (fromLeft ? -1 : 1);
    engine::Action* move = engine::make<engine::MoveBy>(0.8f, engine::Point(-width, 0));
    // The snapshot and the new scene each run an action of their own, because a running action
    // keeps the progress of one node.
    m_snapshot->runAction(move->copy());
    getNewScene()->setPositionX(width);
    // The finishing call sits behind the move in the sequence, so it comes only when the new scene
    // has arrived at 0.
    getNewScene()->runAction(engine::make<engine::Sequence>(
        move, engine::make<engine::Call>(this, &MoveTransitionScene::toFinishState)));
}
