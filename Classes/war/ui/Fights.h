#pragma once

#include "Classes/utils/SceneManager.h"

#include <json/forwards.h>
#include <memory>
#include <string>

class FightInfoData;

/// How the other screens lead into a fight. Each asks the server for the enemy, and hands the good reply to
/// the function of its mode, which changes the scene. The requests are those of `net/Requests.h`.
namespace Fights {

/// The reply to `kShowRival`; or to `kShowRobber`, with the id of the report whose attack is avenged.
void startRobbery(const Json::Value& reply, const std::string& avengedReport = {});
/// The reply to `kShowFriend`.
void startComparison(const Json::Value& reply);
/// The reply to `kShowTaskEnemy`, for a task that is an ordinary fight.
void startTask(const Json::Value& reply, int taskId);
/// The reply to `kShowMysteryEnemy`, and the landscape of that place.
void startMystery(const Json::Value& reply, const std::string& skin);
/// The reply to `kShowBoss`.
void startWorldBoss(const Json::Value& reply);

/// Any fight, from a record that is filled in already.
void start(std::unique_ptr<FightInfoData> fight, SceneManager::TransitionType transition);

/// `mirrored` for a fight in which the player stood on the right. One that is damaged only gives a toast.
void watchReplay(const Json::Value& replay, bool mirrored,
                 SceneManager::TransitionType transition = SceneManager::kCommon);

}  // namespace Fights
