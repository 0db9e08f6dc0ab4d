/*
 * Collects a fight in a ReplayData while it runs and turns it into JSON on request. start has to
 * come first, because recording and both JSON methods use the data it creates.
 */
#include "Classes/war/ReplayRecorder.h"

#include "Classes/war/ReplayData.h"

void ReplayRecorder::start(std::shared_ptr<ArmyInfo> leftArmy, std::shared_ptr<ArmyInfo> rightArmy, int seed,
                           const std::string& leftName, const std::string& rightName, int leftLevel,
                           int rightLevel, const std::string& bgSkin) {
    // A new object each time, so whoever still holds the previous recording keeps it unchanged.
    m_data = std::make_shared<ReplayData>();
    // The armies are shared, not copied: a change to one during the fight would show up in the
    // JSON.
    m_data->setLeftArmy(std::move(leftArmy));
    m_data->setRightArmy(std::move(rightArmy));
    m_data->setSeed(seed);
    m_data->setLeftName(leftName);
    m_data->setRightName(rightName);
    m_data->setLeftLevel(leftLevel);
    m_data->setRightLevel(rightLevel);
    m_data->setBgSkin(bgSkin);
}

void ReplayRecorder::recordInput(std::shared_ptr<BattleInput> input) {
    m_data->addInput(std::move(input));
}

Json::Value ReplayRecorder::getReplayJson() const {
    return m_data->ToJson();
}

Json::Value ReplayRecorder::getReplayInputJson() const {
    return m_data->getInputJson();
}
