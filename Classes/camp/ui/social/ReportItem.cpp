/*
 * Builds the row of one fight from its report: opponent, age, result, loot and buttons. The dialog
 * is handed over in init and the report in setData, which must come before a button can be tapped,
 * as both callbacks read the two. Replays go back through the dialog, while a revenge starts
 * directly with the replay id.
 */
#include "Classes/camp/ui/social/ReportItem.h"

#include "Classes/camp/ui/social/AgeText.h"
#include "Classes/camp/ui/social/ResultBoard.h"
#include "Classes/camp/ui/social/WarReportDialog.h"
#include "Classes/data/ConquerData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/PumkinScore.h"
#include "Classes/ui/RewardPanel.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/war/ui/Revenge.h"
#include "net/GameNet.h"

#include <algorithm>

namespace {

constexpr unsigned kLootColumns = 3;

}  // namespace

bool ReportItem::init(WarReportDialog* dialog) {
    m_dialog = dialog;
    return SocialRow::init(kLayout);
}

void ReportItem::setData(const std::shared_ptr<const ConquerData>& report) {
    m_report = report;
    const UserAccount& opponent = *report->getFromUser();
    // A negative index would be no face at all, so it becomes face 0.
    addAvatar("portrait", opponent, std::max(opponent.getIconIndex(), 0));
    addCaption("name", opponent.getName(), 28);
    addCaption(
        "time",
        ageText(GameNet::instance().serverTime(), report->getTime(), report->getTimeStr(), DateStyle::Day),
        16, Align::Right);
    addResult();
    addLoot();
    addButtons();
}

void ReportItem::addResult() {
    // Shrinks the node to its widget before placing it, since the signs come in sizes of their
    // own.
    const auto putFitting = [this](const char* name, engine::Node* node) {
        UIHelper::shrinkToFit(node, widget(name)->getContentSize());
        put(name, node);
    };
    putFitting("resultBoard", ResultBoard::create(m_report->getWin()));
    // The score is shown for won attacks only; a repelled attack gets the result sign alone.
    if (m_report->getWin() && m_report->getIsAttack())
        putFitting("pumpkinScore", PumkinScore::create(m_report->getRate()));
}

void ReportItem::addLoot() {
    addWell("reward_back");
    RewardPanel* loot = RewardPanel::addTo(widget("loseReward"), kLootColumns);
    loot->setData(m_report->getRobRewards());
    // With three rewards the row is full and stays still; a fourth makes it scroll.
    loot->setScrollEnabled(loot->getCount() > kLootColumns);  // else a finger on it moves the reports
    if (loot->getCount() == 0) addCaption("loseReward", LOC_STR("str_nothing_robbed"), 20);
}

void ReportItem::addButtons() {
    // Revenge needs a lost defence whose flag is not set. Then two buttons share the row; in the
    // other cases the replay takes the single place, only_btn.
    const bool canAvenge = !m_report->getIsAttack() && !m_report->getWin() && !m_report->getFlag();
    addRowButton(canAvenge ? "replayBtn" : "only_btn", "str_replay", {this, &ReportItem::replayBtnCallback});
    if (canAvenge) addRowButton("revengeBtn", "str_revenge", {this, &ReportItem::revengeBtnCallback});
}

void ReportItem::replayBtnCallback() {
    m_dialog->replay(*m_report);
}

void ReportItem::revengeBtnCallback() {
    Revenge::start(m_dialog, m_report->getReplayId());
}
