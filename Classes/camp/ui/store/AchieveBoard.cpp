/*
 * Draws one row of the achievement dialog and looks up the rewards of a goal. init builds the
 * parts once, and setData fills them again for each achievement that the row is given. The claim
 * button hands the row's current achievement to the dialog, which sends the request.
 */
#include "Classes/camp/ui/store/AchieveBoard.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/store/AchieveDiag.h"
#include "Classes/configs/AchieveConfig.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/MultiProgress.h"
#include "Classes/ui/RewardPanel.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

namespace {

constexpr engine::Point kCapShift{-7, 1};  // on the edge of the bar

}  // namespace

std::vector<Reward> AchieveBoard::rewardsOf(int goalId) {
    const auto& rewards = AchieveConfig::sharedConfigs()->getRewards();
    const auto found = rewards.find(goalId);
    return found == rewards.end() ? std::vector<Reward>() : found->second;
}

bool AchieveBoard::init(AchieveDiag* dialog) {
    MyWidgetLayer::init(kLayout);
    setBackground(kLayout, image_ui_savelineup_board, {45, 40, 1, 1});
    addPicture("sign", image_achieve_sign);
    m_name = addLabel("name", "", 24, Align::Left);
    m_content = addText("content", "", 22, Align::Left);
    m_content->setColor(Colors::kInk);

    addProgressBar();
    m_rewards = RewardPanel::addTo(widget("rewards"), 2);
    m_rewards->setTouchEnabled(false);
    // The lambda reads m_achievement at the tap and not when the button is built, so it claims
    // whatever setData stored last.
    addTextButton(
        "getachieve", "str_receive", [this, dialog] { dialog->claim(*m_achievement); },
        RectTextButton::kLarge);
    addLabel("finishsign", LOC_STR("str_has_received_achievement"), 24)->setColor(Colors::kInk);
    return true;
}

void AchieveBoard::addProgressBar() {
    setBackground("progress_bar", image_achieve_board_grey);
    m_progress = MultiProgress::addToParent(widget("filling"), image_recruit_process, 1);
    put("progress_bar",
        UIHelper::createNineSlice(image_recruit_process_back, widget("progress_bar")->getContentSize()));
    engine::Sprite* cap = put("progress_bar", UIHelper::createSprite(image_achieve_side), Align::Left);
    // put has already aligned the cap to the left, so the shift is added to that position: 7
    // further left and 1 up.
    cap->setPosition(cap->getPosition() + kCapShift);
    m_count = addLabel("progress_bar", "", 22);
}

void AchieveBoard::setData(const TaskData::Achievement& achievement) {
    m_achievement = achievement;
    const int goal = achievement->getMaxProcess();
    const auto texts = LOC_STR_ARRAY("array_achieve_" + std::to_string(achievement->getAchieveType()));
    // The first text is the name and the second a pattern for the goal: "Win %d fights" with a
    // goal of 10 reads "Win 10 fights". A missing text clears its label, so nothing remains from
    // the achievement shown before.
    m_name->setString(texts.empty() ? "" : texts[0]);
    m_content->setString(texts.size() > 1 ? HString::format(texts[1], goal) : std::string());

    // A negative id means that no goal of this kind is left. Exactly one of the three widgets is
    // visible: id -1 shows finishsign, id 5 when done shows getachieve, and id 5 when not done
    // shows underway.
    const bool isOver = achievement->getID() < 0;
    widget("finishsign")->setVisible(isOver);
    widget("getachieve")->setVisible(AchieveDiag::isClaimable(achievement));
    widget("underway")->setVisible(!isOver && !achievement->getIsDone());
    // The goal is set before the progress, so that the value is not put against the goal of the
    // achievement shown before.
    m_progress->setMax(static_cast<float>(goal));
    m_progress->setValue(static_cast<float>(achievement->getcurProcess()));
    m_count->setString(HString::format("%d/%d", achievement->getcurProcess(), goal));
    m_rewards->setData(rewardsOf(achievement->getID()));
}
