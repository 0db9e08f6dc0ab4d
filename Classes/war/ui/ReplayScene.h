#pragma once

#include "Classes/war/ui/WarScene.h"

class ReplayInfoData;

/// A battle that is shown again. It takes the recording from the board's `MyProtocal::kAttach`, and from
/// `kReplayFlip` whether the viewer fought on the right.
class ReplayScene : public WarScene {
public:
    ReplayScene();
    void onEnter() override;
    void releaseAllResource() override;

private:
    std::shared_ptr<ReplayInfoData> m_replay;
    std::string m_fault;  ///< why the recording cannot be played
};
