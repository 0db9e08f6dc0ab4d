#pragma once

#include <json/forwards.h>
#include <memory>
#include <string>

class ArmyInfo;
class BattleInput;
class ReplayData;

/// Writes down a running fight.
class ReplayRecorder {
public:
    /// A new recording; `seed` is where the battle's generator stands now.
    void start(std::shared_ptr<ArmyInfo> leftArmy, std::shared_ptr<ArmyInfo> rightArmy, int seed,
               const std::string& leftName, const std::string& rightName, int leftLevel, int rightLevel,
               const std::string& bgSkin);
    /// After it has been stamped with its tick.
    void recordInput(std::shared_ptr<BattleInput> input);

    /// Null before the start.
    [[nodiscard]] const std::shared_ptr<ReplayData>& getReplayData() const { return m_data; }
    [[nodiscard]] Json::Value getReplayJson() const;
    [[nodiscard]] Json::Value getReplayInputJson() const;

private:
    std::shared_ptr<ReplayData> m_data;
};
