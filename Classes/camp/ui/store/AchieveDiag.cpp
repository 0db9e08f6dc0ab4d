/*
 * Lists the player's achievements and claims the reward for one that is done. A tap in a row leads
 * to claim, which notes the goal and sends the request; the reply's handler then shows the rewards
 * of the noted goal. refresh fills the list from the task data again.
 */
#include "Classes/camp/ui/store/AchieveDiag.h"

#include "assets/catalogue.h"
#include "Classes/data/DataManager.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/RewardShower.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/SoundManager.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

std::vector<TaskData::Achievement> sortedAchievements() {
    std::vector<TaskData::Achievement> all = DataManager::SharedManager().getTaskData().getAchievements();
    // Sorts a copy, so the order in the task data is untouched. The stable partition keeps the
    // order within both groups: with b and d claimable, a b c d becomes b d a c.
    std::ranges::stable_partition(all, AchieveDiag::isClaimable);
    return all;
}

}  // namespace

void openAchieveDiag() {
    openDialog<AchieveDiag>();
}

bool AchieveDiag::init() {
    if (!CloseButtonDialog::init("ui_achieve.json", "str_achieve")) return false;
    m_list = AchieveList::addTo(widget("list"), {.layout = AchieveBoard::kLayout, .pitch = 1.1f}, this);
    return true;
}

bool AchieveDiag::isClaimable(const TaskData::Achievement& achievement) {
    // Being done is not enough: a kind with no goal left has a negative id and offers nothing to
    // claim.
    return achievement->getIsDone() && achievement->getID() >= 0;
}

void AchieveDiag::refresh() {
    m_list->updateData(sortedAchievements());
}

void AchieveDiag::claim(const AchieveDatasubSet& achievement) {
    m_claimedGoal = achievement.getID();
    request(Requests::kClaimAchievement, JsonBuilder().set("t", achievement.getAchieveType()).build(),
            &AchieveDiag::getRewardNetCallback);
}

void AchieveDiag::getRewardNetCallback(NetResponse* /*reply*/) {
    EventUtil::postEvent(MyProtocal::Msg_UpgateAchieve);
    RewardShower::show(*this, AchieveBoard::rewardsOf(m_claimedGoal));
    SoundManager::sharedManager()->playSoundEffect(sound_done);
}

void AchieveDiag::toFadeOut() {
    CloseButtonDialog::toFadeOut();
    RewardShower::stop(*this);
}
