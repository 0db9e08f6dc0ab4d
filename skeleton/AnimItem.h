#pragma once

#include "engine/base/Geometry.h"
#include "engine/base/Object.h"

#include <map>
#include <string>

class AnimationPlayer;
class AnimDelegate;
class ResourceData;
class Skeleton;

/// A skeleton whose animations are played by name, one after the other.
///
/// It is no node: add its skeleton to the scene, and call `update` every frame. It starts idle; the skeleton
/// leaves the scene with it.
class AnimItem : public engine::Object {
public:
    static constexpr char kDefaultAni[] = "animation";

    /// Without a skeleton: an item that does nothing.
    AnimItem();
    /// The same when there is no such skeleton.
    explicit AnimItem(const ResourceData& resource);
    ~AnimItem() override;

    [[nodiscard]] Skeleton* getSkeleton() const { return m_skeleton; }
    [[nodiscard]] bool hasAnimation(const std::string& name) const { return m_players.contains(name); }

    // --- States ---
    /// Starts an animation now. With `loop` it starts again at each end, unless another one is to follow.
    /// Does nothing for a name that the skeleton does not know.
    virtual void changePlayer(const std::string& name, bool reverse, bool loop);
    void replayPlayer() { changePlayer(m_curState, m_reverse, m_loop); }
    /// What to go on with when the present animation ends.
    void setToNextState(const std::string& name) { m_toNextState = name; }
    [[nodiscard]] const std::string& getToNextState() const { return m_toNextState; }
    [[nodiscard]] const std::string& getCurState() const { return m_curState; }
    [[nodiscard]] AnimationPlayer* getCurrentPlayer() const { return m_currentPlayer; }
    [[nodiscard]] bool getLoop() const { return m_loop; }
    [[nodiscard]] bool getIsReverse() const { return m_reverse; }

    void update(float seconds) override;
    /// Says that its owner may drop it; it goes on playing.
    void finish() { m_finished = true; }
    [[nodiscard]] bool getIsFinished() const { return m_finished; }

    /// Grows with each start of the present state, and is 0 when it has followed another one.
    [[nodiscard]] int getCurStateCount() const { return m_curStateCount; }
    /// Seconds in this state, through all its plays.
    [[nodiscard]] float getCurStateTotalDuration() const { return m_curStateTotalDuration; }
    /// Seconds in this play, up to its key point.
    [[nodiscard]] float getCurStateDuration() const { return m_curStateDuration; }

    /// Not owned; must take itself away before it goes.
    void setAnimDelegate(AnimDelegate* delegate) { m_delegate = delegate; }
    [[nodiscard]] AnimDelegate* getAnimDelegate() const { return m_delegate; }
    /// Seconds into each play at which the delegate is told, when that is enabled.
    void setKeyPointTime(float seconds) { m_keyPointTime = seconds; }
    void setKeyPointEnabled(bool enabled) { m_keyPointEnabled = enabled; }

    // --- Its skeleton's place; (0, 0) without one ---
    void setPosition(engine::Point position);
    void setPositionX(float x) { setPosition({x, getPosition().y}); }
    void setPositionY(float y) { setPosition({getPosition().x, y}); }
    [[nodiscard]] engine::Point getPosition() const;
    [[nodiscard]] engine::Size getSize() const;
    [[nodiscard]] bool hitTest(engine::Point point) const;
    void setZOrder(int z);
    [[nodiscard]] int getZOrder() const;
    /// On at first: what stands lower on the screen is drawn in front.
    void setUpdateZOrderEnabled(bool enabled) { m_updateZOrder = enabled; }
    void updateZOrder();

protected:
    /// For items that bring their own skeleton, which may be null.
    explicit AnimItem(Skeleton* skeleton);

    /// The present play is over: goes on with what follows.
    virtual void onPlayerOver();
    /// Tells the delegate of the end, once in a play.
    void reportOver();

private:
    engine::Ref<Skeleton> m_skeleton;
    std::map<std::string, AnimationPlayer*> m_players;  // the skeleton's
    AnimationPlayer* m_currentPlayer = nullptr;
    AnimDelegate* m_delegate = nullptr;
    std::string m_curState;
    std::string m_toNextState;
    float m_curStateTotalDuration = 0;
    float m_curStateDuration = 0;
    float m_keyPointTime = 0;
    int m_curStateCount = 0;
    bool m_loop = true;
    bool m_reverse = false;
    bool m_keyPointEnabled = false;
    bool m_keyPointPassed = false;  // in this play
    bool m_overReported = false;    // in this play
    bool m_updateZOrder = true;
    bool m_finished = false;
};
