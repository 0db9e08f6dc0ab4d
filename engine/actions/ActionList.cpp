/*
 * Steps the running actions of one node and holds each by a `Ref` for as long as it runs. `run`
 * adds at the end, `step` moves the entries on and hands those that are done to `stop`. During a
 * step `stop` only sets an entry to null, so indexes stay good; the nulls are erased after the
 * loop.
 */
#include "engine/actions/ActionList.h"

#include "engine/actions/Action.h"
#include "engine/base/Log.h"

#include <algorithm>

namespace engine {
namespace {

// Off stage a call may never come. A node that waited for one to itself or to its parent would never go.
Action::Hold holdWhile(bool onStage) {
    return onStage ? Action::Hold::All : Action::Hold::AllButNodes;
}

}  // namespace

ActionList::ActionList() = default;

ActionList::~ActionList() = default;

void ActionList::run(Action* action, Node* target, unsigned pass) {
    // A target marks an action as running, here or in another list, so it must be stopped before
    // it can run again.
    if (action->m_target) {
        Log::assertion("the action runs already", __FILE__, __func__, __LINE__);
        return;
    }
    m_actions.emplace_back(action);
    action->m_pass = pass;
    action->holdCalled(holdWhile(m_onStage));
    action->startWithTarget(target);
}

void ActionList::stop(Action* action) {
    const auto found = std::find(m_actions.begin(), m_actions.end(), action);
    if (!action || found == m_actions.end()) return;
    // Until the frame's end: it may be in the middle of its own step.
    action->retain();
    action->autorelease();
    if (m_stepping) {
        *found = nullptr;
    } else {
        m_actions.erase(found);
    }
    action->holdCalled(Action::Hold::Nothing);
    action->stop();
}

void ActionList::setOnStage(bool onStage) {
    m_onStage = onStage;
    for (const Ref<Action>& action : m_actions) {
        if (action) action->holdCalled(holdWhile(onStage));
    }
}

void ActionList::stopAll() {
    // Backwards, so that erasing an entry moves none of those still to come. The size is checked
    // again because stopping one may shrink the list further.
    for (std::size_t i = m_actions.size(); i-- > 0;) {
        if (i < m_actions.size()) stop(m_actions[i]);
    }
}

Action* ActionList::find(int tag) const {
    for (const Ref<Action>& action : m_actions) {
        if (action && action->getTag() == tag) return action;
    }
    return nullptr;
}

bool ActionList::isEmpty() const {
    return std::all_of(m_actions.begin(), m_actions.end(), [](const Ref<Action>& each) { return !each; });
}

void ActionList::step(float seconds, unsigned pass) {
    m_stepping = true;
    // Actions added during the loop lie beyond this count and wait for the next step.
    const std::size_t count = m_actions.size();
    for (std::size_t i = 0; i < count; ++i) {
        Action* action = m_actions[i];
        if (!action || action->m_pass == pass) continue;
        action->step(seconds);
        // The action may have been stopped within its own step; its entry is then null and must
        // not be stopped twice.
        if (action->isDone() && m_actions[i].get() == action) stop(action);
    }
    m_stepping = false;
    std::erase(m_actions, nullptr);
}

}  // namespace engine
