/*
 * Runs the change of scene as a chain of states, holding a reference to both scenes. show hands
 * the transition to the director, and onEnter starts Hiding; the derived animations lead on to
 * toSwitchState, update polls the new scene's loading and calls toShowNewState, and toFinishState
 * ends the chain. The director's running scene is the transition meanwhile, so the two scenes are
 * entered, exited and drawn from here.
 */
#include "Classes/utils/MyTransitionScene.h"

#include "engine/input/TouchDispatcher.h"
#include "engine/stage/Director.h"
#include "skeleton/AnimationPlayer.h"

#include <algorithm>

MyTransitionScene::MyTransitionScene(MyScene* newScene)
    : m_oldScene(SceneManager::sharedManager().getCurrentScene()), m_newScene(newScene) {
    init(newScene);
    autorelease();
}

void MyTransitionScene::show(MyTransitionScene* transition) {
    engine::Scene* next = transition;
    // toHideOldState uses the old scene without a test, so a transition that has none must not be
    // entered.
    if (!transition->m_oldScene) next = transition->m_newScene;
    engine::Director::shared().replace(next);
}

void MyTransitionScene::onEnter() {
    Node::onEnter();
    scheduleUpdate();
    toHideOldState();
}

void MyTransitionScene::onExit() {
    Node::onExit();
    unscheduleUpdate();
    engine::Director::shared().getTouchDispatcher().setDelivery(true);
    if (m_state == State::Finished) {
        m_newScene->onEnterTransitionDidFinish();
        return;
    }
    // Something else is shown instead, such as the login after an error: neither scene comes to its end in
    // the usual way. One that is entered is exited by the director, but the old one does not release itself.
    if (m_state == State::Hiding) {
        leaveOldScene();
        m_oldScene->releaseAllResource();
    } else if (m_state == State::Switching) {
        m_newScene->releaseAllResource();
    }
}

void MyTransitionScene::visit(engine::Renderer& renderer) {
    if (m_state == State::Hiding) m_oldScene->visit(renderer);
    if (m_state == State::Showing || m_state == State::Finished) m_newScene->visit(renderer);
    TransitionScene::visit(renderer);
}

void MyTransitionScene::update(float seconds) {
    if (m_state != State::Switching) return;
    displayWhenSwitch(seconds);
    if (m_newScene->resourceLoadEnd()) toShowNewState();
}

void MyTransitionScene::toHideOldState() {
    m_state = State::Hiding;
    engine::Director::shared().getTouchDispatcher().setDelivery(false);
    m_oldScene->onExitTransitionStarts();
}

void MyTransitionScene::toSwitchState() {
    // The old group goes before the new load begins. Two scenes can share a group, as fight and
    // replay do, and a release afterwards would hit what the new scene has just loaded.
    leaveOldScene();
    m_oldScene->releaseAllResource();
    m_newScene->asyncLoadAllResource();
    m_state = State::Switching;
}

void MyTransitionScene::toShowNewState() {
    m_state = State::Showing;
    enterNewScene();
}

void MyTransitionScene::toFinishState() {
    m_state = State::Finished;
    finish();
}

void MyTransitionScene::leaveOldScene() {
    m_oldScene->onExit();
    m_oldScene->setVisible(false);
}

void MyTransitionScene::enterNewScene() {
    m_newScene->onEnter();
    m_newScene->setVisible(true);
}

void MyTransitionScene::start(AnimationPlayer* player) {
    if (!player) return;
    player->reset(false);
    player->play();
}

bool MyTransitionScene::advance(AnimationPlayer* player, float seconds, float longest) {
    // With the default limit, a frame of 0.2 seconds moves the animation by 1/30 of a second.
    return player && player->update(std::min(seconds, longest));
}
