#pragma once

#include "engine/base/Object.h"

#include <memory>
#include <vector>

class EnemySkeleton;
class FightInfoData;
class RenderArmy;
class SelfSkeleton;

/// The way from a won wave to the next: the survivors walk on, the beaten fade, new enemies march in, and the
/// scene slides half a screen after them. It ends by running the next wave's scene.
class FightRoundSwitcher : public engine::Object {
public:
    FightRoundSwitcher();
    ~FightRoundSwitcher() override;
    /// Pauses the army, which must outlive it, and takes over its figures. There must be a next wave.
    bool init(RenderArmy* army, std::shared_ptr<FightInfoData> fight);

    void update(float dt) override;

private:
    void slide();
    void changeScene();

    RenderArmy* m_army = nullptr;
    std::shared_ptr<FightInfoData> m_fight;
    std::vector<SelfSkeleton> m_own;
    std::vector<EnemySkeleton> m_others;
    bool m_isSliding = false;
};
