#pragma once

#include "engine/controls/Menu.h"

/// A menu that takes every finger, also beside its items, so that nothing behind it can be touched. Its
/// position is that of its anchor. No screen has one yet.
class ModelMenu : public engine::Menu {
public:
    [[nodiscard]] static ModelMenu* create() { return engine::make<ModelMenu>(); }
    bool init();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

private:
    engine::Ref<engine::Touch> m_onItem;  // the finger that has landed on an item
};
