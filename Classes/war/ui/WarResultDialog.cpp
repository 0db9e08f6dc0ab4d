/*
 * Builds the result screen of a fight from m_result: title, rewards, losses, buttons and sound.
 * init has the base class load the layout first, because the later steps look up their widgets by
 * name. The type of fight and the player's level decide which parts appear. After some defeats
 * there are buttons leading on, and the one for a new try asks findObstacle before it starts a
 * fight.
 */
#include "Classes/war/ui/WarResultDialog.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/EnemyItemData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/render/ResourceDataHelper.h"
#include "Classes/utils/SoundManager.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/Fights.h"
#include "Classes/war/ui/MapFightController.h"
#include "guidance/Tutorial.h"

#include <algorithm>

namespace {

using Info = WarInfoData;

/// Up to this level nobody is lost, and a defeat needs no advice.
constexpr int kLastBeginnerLevel = 3;
constexpr engine::Color3B kGuideTextColor{43, 42, 39};

// The numbers become part of widget names in addReward, so they must match the layout.
enum Slot { kExpSlot = 1, kMedalSlot = 2, kCoinSlot = 3, kItemSlot = 4 };
// Signed, so that std::min can compare it with std::ssize, which gives the same type.
constexpr std::ptrdiff_t kSlots = 4;
// Both ends of the range count as materials.
constexpr int kFirstMaterial = 11000;
constexpr int kLastMaterial = 11999;
/// Experience moves towards the coins when there are no medals between them.
constexpr float kExpShift = 100;

int playerLevel() {
    return DataManager::SharedManager().getLevel();
}

// A kPve fight is judged by the overload for its creep, and a creep that can't be found counts as
// having no chances left. For kMystery the failures are held against failMax: with a limit of 3,
// two failures still let the player in and three do not. Other types meet no obstacle here.
FightObstacle findObstacle(Info::FightingType type) {
    if (type == Info::kPve) {
        const auto creep = MapPvEData::instance().getCreepInfo(MapFightController::s_creepId);
        return creep ? findObstacle(*creep) : FightObstacle::NoChances;
    }
    const int failed = DataManager::SharedManager().getHeroData().getMysteryLand().failed;
    return type == Info::kMystery && failed >= MysteryLandConfig::_instance.failMax ? FightObstacle::NoChances
                                                                                    : FightObstacle::None;
}

}  // namespace

bool WarResultDialog::init(const WarResultData* result) {
    if (!WarCommonResultDialog::init("ui_warResult.json", result)) return false;
    if (m_result.win)
        addVictoryTitle();
    else
        addDefeatTitle();
    addRewards();
    addLossList();
    addBoardButton("replay", image_ui_replay_btn, {this, &WarResultDialog::replayCallback});
    // The handler moves the tutorial's pointer to the confirm button once this message arrives.
    listen(MyProtocal::TutoMsg_War_CloseResult, {this, &WarResultDialog::initCloseTutoData});

    SoundManager::sharedManager()->playSoundEffect(m_result.win ? sound_vic : sound_fail);
    toastOverCoin();
    return true;
}

bool WarResultDialog::isFight(std::initializer_list<int> types) const {
    return std::ranges::find(types, m_result.fightType) != types.end();
}

// Decides two things: whether a victory shows stars instead of a word, and whether the loss
// heading may carry the rate.
bool WarResultDialog::isRated() const {
    return isFight({Info::kPvp, Info::kPvpCompare, Info::kPve});
}

// --- The title ---

void WarResultDialog::addVictoryTitle() {
    // One picture serves both ends of the title; the right one is flipped.
    put("title", UIHelper::createSprite(image_war_result_title_frmae_win), Align::Left, -1);
    put("title", UIHelper::createSprite(image_war_result_title_frmae_win), Align::Right, -1)->setFlipX(true);
    setBackground("title_sign", isRated() ? image_war_result_title_back : image_war_result_title_win);
    if (!isRated()) return addTitleText("str_war_victory");
    // A star is lit when the result reaches its number: with 2, star1 and star2 are lit and star3
    // gets the back picture.
    addPicture("star1", m_result.star >= 1 ? image_war_result_big_star : image_war_result_big_star_back);
    for (const int star : {2, 3}) {
        addPicture(HString::format("star%d", star),
                   m_result.star >= star ? image_war_result_little_star : image_war_result_little_star_back);
    }
}

void WarResultDialog::addDefeatTitle() {
    setBackground("title_sign", image_war_result_title_lose);
    addTitleText("str_war_defeat");
    // The advice is for these types only, from level 4 on. A lost kPvpCompare, for instance, ends
    // with the title.
    if (playerLevel() <= kLastBeginnerLevel ||
        !isFight({Info::kPvp, Info::kTask, Info::kPve, Info::kMystery}))
        return;
    addGuideButton("guide_btn1", "str_go_to_store", [] { openStoreDialog(); });
    addGuideButton("guide_btn2", "str_open_depot", [] { openDepotDialog(); });
    addGuideButton("guide_btn3", "str_challenge_again", {this, &WarResultDialog::toChallengeAgain});
}

void WarResultDialog::addGuideButton(const std::string& name, const std::string& key, Handler handler) {
    MyLabel* label = MyLabel::createByKey(key, 20);
    label->setColor(kGuideTextColor);
    UIHelper::addNodeToCenter(addButton(name, image_text_btn2, std::move(handler)), label);
}

// --- Rewards and losses ---

void WarResultDialog::addRewards() {
    addWell("awardboard");
    // kTask is without rewards only at exactly level 3; at level 2 or 4 it goes on to the slots
    // below.
    const bool givesNothing =
        isFight({Info::kPvpCompare, Info::kTaskTutorial, Info::kNewTaskTutorial, Info::kMystery}) ||
        (isFight({Info::kTask}) && playerLevel() == kLastBeginnerLevel);
    // A single line of text takes the place of the heading and the slots, which are not touched on
    // this path.
    if (givesNothing) {
        addLabel("awardboard", LOC_STR(m_result.win ? "str_war_congratulations" : "str_war_compare_lose"),
                 20);
        return;
    }
    addHeading("war_reward_title", LOC_STR(m_result.win ? "str_war_reward_label" : "str_war_lose_punish"),
               24);

    // Only the first four rewards are looked at. With two, the range ends after the second; with
    // six, the last two are ignored whatever they are. The iterators point into m_result.rewards,
    // so the list must not change before the end of this method.
    const auto begin = m_result.rewards.begin();
    const auto end = begin + std::min(kSlots, std::ssize(m_result.rewards));
    // Takes the first entry of the type and gives 0 if there is none, so a slot can be filled with
    // a zero.
    const auto countOf = [&](const ClassType& type) {
        const auto found = std::ranges::find(begin, end, type.id, &Reward::getType);
        return found == end ? 0 : found->getCount();
    };
    addReward(kExpSlot, image_ui_exp, countOf(ClassType::exp));
    addReward(kCoinSlot, image_ui_item_101, countOf(ClassType::coin));
    // Without medals the slot between experience and coins would be a gap. The widgets named here
    // are those of kExpSlot: icon and number move together. The shift is relative to where they
    // stand, so it may be applied only once per dialog.
    if (!isFight({Info::kPvp})) {
        for (const char* name : {"war_rewards_coin1", "war_rewards_count1"})
            widget(name)->setPositionX(widget(name)->getPositionX() + kExpShift);
        return;
    }
    addReward(kMedalSlot, image_ui_item_102, countOf(ClassType::medal));
    // The first material is the one shown; further ones have no slot.
    const auto loot = std::find_if(begin, end, [](const Reward& reward) {
        return reward.getType() >= kFirstMaterial && reward.getType() <= kLastMaterial;
    });
    // The test for end must come before loot is dereferenced. Without a material, or without a
    // picture for it, the item slot is not filled.
    if (const ImageData* icon =
            loot == end ? nullptr : ResourceDataHelper::getItemUIImageData(loot->getType()))
        addReward(kItemSlot, *icon, loot->getCount());
}

// Slot 3 fills war_rewards_coin3 with the icon and war_rewards_count3 with the number, whatever
// the kind of reward.
void WarResultDialog::addReward(int slot, const ImageData& icon, int count) {
    setWarRrewards(HString::format("war_rewards_coin%d", slot), icon,
                   HString::format("war_rewards_count%d", slot), count);
}

void WarResultDialog::addLossList() {
    // This must come before the next line, which tests whether any losses remain: a beginner gets
    // an empty list and thus no rate.
    if (playerLevel() <= kLastBeginnerLevel) m_result.loss.clear();
    // A rate of 12 puts "(12%)" after the heading; a rate of 0, a defeat or an unrated fight
    // leaves the heading bare.
    const bool tellsRate = m_result.win && m_result.rate > 0 && !m_result.loss.empty() && isRated();
    addLosses(
        tellsRate ? HString::format("%s(%d%%)", LOC_STR("str_loss"), m_result.rate) : LOC_STR("str_loss"),
        "replenish");
}

// --- The tutorial ---

void WarResultDialog::toNormal() {
    // The tutorial resumes after the base class has done its part, at one of these two check
    // points.
    WarCommonResultDialog::toNormal();
    Tutorial::resumeAt({&TutorialCheckPoint::formation_tuto, &TutorialCheckPoint::war_new_soldiers});
}

void WarResultDialog::initCloseTutoData() {
    Tutorial::pointAt(getConfirmBtn());
}

// --- Ways on ---

void WarResultDialog::replayCallback() {
    Fights::watchReplay(m_result.replay, false);
}

void WarResultDialog::toChallengeAgain() {
    // The new fight is derived from the one that has just ended, so without a current
    // FightController the button does nothing.
    const auto* controller = dynamic_cast<FightController*>(WarController::getCurrentWarController());
    if (!controller) return;
    const FightInfoData& fight = *controller->getFightInfoData();
    // Asked at the moment of the tap, so it goes by the state of that moment. The two obstacles
    // end in a toast; only None starts a fight.
    switch (findObstacle(fight._fightType)) {
        case FightObstacle::NoChances:
            return ToastBox::show(LOC_STR("str_no_more_chances"));
        case FightObstacle::NoEnergy:
            return ToastBox::show(LOC_STR("str_energy_insufficient"));
        case FightObstacle::None:
            return Fights::start(fight.copyForRetry(), SceneManager::kCommon);
    }
}
