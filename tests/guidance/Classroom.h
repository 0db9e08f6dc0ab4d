#pragma once

#include "assets/catalogue.h"
#include "Classes/ui/controls/CCScaleButton.h"
#include "Classes/utils/MyScene.h"
#include "engine/sprites/ColorLayer.h"
#include "engine/stage/Director.h"
#include "guidance/Tutorial.h"

#include <string>

/// The main layer of a scene that has nothing but one button. It notes the touches that reach itself.
class Classroom : public engine::ColorLayer {
public:
    /// Shows it, from the next frame on, in a scene of this kind.
    static engine::Ref<Classroom> open(SceneManager::SceneType type) {
        auto* scene = new MyScene(type);
        auto* room = engine::make<Classroom>();
        scene->addChild(room);
        engine::Director::shared().replace(scene);
        return room;
    }

    bool init() {
        engine::ColorLayer::init({96, 140, 84, 255});
        button = CCScaleButton::create(image_text_btn, {this, &Classroom::onPressed});
        button->setTouchEnabled(true);
        button->setPosition({getContentSize().width - 200, getContentSize().height - 150});
        addChild(button);
        setTouchMode(TouchMode::OneByOne);
        setTouchEnabled(true);
        scheduleUpdate();
        return true;
    }
    void update(float /*seconds*/) override {
        if (hosts && Tutorial::host(this)) Tutorial::resume();
    }

    bool ccTouchBegan(engine::Touch*, engine::Event*) override {
        touches += 'b';
        return true;
    }
    void ccTouchMoved(engine::Touch*, engine::Event*) override {
        if (!touches.ends_with('m')) touches += 'm';
    }
    void ccTouchEnded(engine::Touch*, engine::Event*) override { touches += 'e'; }
    void ccTouchCancelled(engine::Touch*, engine::Event*) override { touches += 'c'; }

    bool hosts = true;
    CCScaleButton* button = nullptr;
    int presses = 0;
    std::function<void()> whenPressed;
    /// Began, moved, ended, cancelled: a letter each.
    std::string touches;

private:
    void onPressed(engine::Object*) {
        ++presses;
        if (whenPressed) whenPressed();
    }
};
