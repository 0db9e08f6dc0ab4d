#pragma once

#include "engine/actions/Action.h"
#include "engine/base/Callback.h"

#include <concepts>
#include <vector>

namespace engine {

// Actions made of others, and those that only make sense among others.

/// Does nothing for a while.
class Delay : public Action {
public:
    bool init(float seconds);
    [[nodiscard]] Action* clone() const override;
    void update(float /*t*/) override {}
};

/// Calls an object, which it holds until the outermost action is done or stopped. A node is held only while
/// the one that runs the action is on stage. When the object is gone, nothing is called.
class Call : public Action {
public:
    template <std::derived_from<Object> Target, class Owner>
    bool init(Target* target, void (Owner::*member)()) {
        return init(Callback<void()>(target, member));
    }
    bool init(const Callback<void()>& call);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
    void holdCalled(Hold hold) override;

private:
    Callback<void()> m_call;
    Ref<Object> m_called;
};

/// The same with the node that runs the action, and with data of the caller's, which must live until then.
class CallWithNode : public Action {
public:
    template <std::derived_from<Object> Target, class Owner>
    bool init(Target* target, void (Owner::*member)(Node*, void*), void* data = nullptr) {
        return init(Callback<void(Node*, void*)>(target, member), data);
    }
    bool init(const Callback<void(Node*, void*)>& call, void* data);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;
    void holdCalled(Hold hold) override;

private:
    Callback<void(Node*, void*)> m_call;
    Ref<Object> m_called;
    void* m_data = nullptr;
};

/// Takes the node from its parent.
class RemoveSelf : public Action {
public:
    bool init(bool cleanup = true);
    [[nodiscard]] Action* clone() const override;
    void update(float t) override;

private:
    bool m_cleanup = true;
};

/// Actions side by side or one after the other.
class ActionGroup : public Action {
public:
    bool init(std::vector<Ref<Action>> parts);
    template <class... Parts>
    requires(std::convertible_to<Parts, Action*>&&...) bool init(Parts... parts) {
        return init(std::vector<Ref<Action>>{static_cast<Action*>(parts)...});
    }
    void update(float /*t*/) override {}
    void holdCalled(Hold hold) override;

protected:
    /// How long some parts take with one more.
    [[nodiscard]] virtual float withPart(float seconds, float part) const = 0;
    [[nodiscard]] std::vector<Ref<Action>> copyParts() const;

    std::vector<Ref<Action>> m_parts;
};

/// One after the other. What a frame leaves over when one ends counts for the next.
class Sequence : public ActionGroup {
public:
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void stop() override;
    float step(float seconds) override;

private:
    [[nodiscard]] float withPart(float seconds, float part) const override;

    std::size_t m_current = 0;
};

/// All at once; ends with the longest.
class Together : public ActionGroup {
public:
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void stop() override;
    float step(float seconds) override;

private:
    [[nodiscard]] float withPart(float seconds, float part) const override;
};

/// One action again and again; once a frame when it takes no time.
class Forever : public Action {
public:
    bool init(Action* action);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float /*t*/) override {}
    void stop() override;
    void holdCalled(Hold hold) override;
    float step(float seconds) override;

private:
    Ref<Action> m_action;
};

/// Bends the time of one action, which is neither a group nor `Forever`: ease their parts instead.
class Ease : public Action {
public:
    enum class Curve {
        In,     ///< slow at first: t ^ rate
        Out,    ///< slow at last
        InOut,  ///< slow at both ends
        ExponentialOut,
        SineOut,
        ElasticOut,  ///< swings around the end
        BounceOut,   ///< falls onto the end and bounces
    };
    /// The rate counts for the first three only; 1 changes nothing.
    bool init(Action* action, Curve curve, float rate = 1);
    [[nodiscard]] Action* clone() const override;
    void startWithTarget(Node* target) override;
    void update(float t) override;
    void stop() override;
    void holdCalled(Hold hold) override;

private:
    Ref<Action> m_action;
    Curve m_curve = Curve::In;
    float m_rate = 1;
};

}  // namespace engine
