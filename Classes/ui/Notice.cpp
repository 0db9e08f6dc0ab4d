/*
 * Keeps one notice at a time: `present` swaps the old for the new, and `update` moves it to the
 * end of its parent's children whenever another node has come last.
 */
#include "Classes/ui/Notice.h"

#include "Classes/ui/SceneOrder.h"
#include "Classes/ui/UIHelper.h"
#include "engine/stage/Scene.h"

namespace {

engine::WeakRef<Notice> g_current;

}  // namespace

void Notice::removeCurrent() {
    if (g_current) g_current->removeFromParent();
}

Notice* Notice::getCurrent() {
    return g_current && g_current->getParent() ? g_current.get() : nullptr;
}

void Notice::present(engine::Node* parent) {
    removeCurrent();
    if (!parent) parent = UIHelper::getScene();
    if (!parent) return;
    parent->addChild(this, SceneOrder::kNotice);
    g_current = this;
    scheduleUpdate();
}

void Notice::update(float /*seconds*/) {
    engine::Node* parent = getParent();
    if (parent->getChildren().back() == this) return;
    // The parent may hold the last reference, so this one bridges the gap until it is added again.
    const engine::Ref<Notice> held = this;
    removeFromParent(false);
    parent->addChild(this);
}
