/*
 * Runs the dialog of the world boss: the boss with its life, the player's own score and attempts,
 * and a ranking. The add methods build the widgets once, and refresh() fills them from the
 * CrusadeData that the dialog shares with CrusadeManager. update() keeps the countdown going and
 * refreshes when the fight begins or ends. Requests for a fight, for a hero or for the awards are
 * answered in callbacks of the dialog.
 */
#include "Classes/camp/ui/pvp_ranklist/MonsterCrusade.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"
#include "Classes/camp/ui/pvp_ranklist/RankHeroInfo.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ScoreBar.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/utils/StringUtil.h"
#include "Classes/war/ui/Fights.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

constexpr int kFightIsOn = 2;  // of the server's states

class CrusadeAwardLayer : public AwardLayer {
public:
    // The awards are read from the data here, so they must have arrived before the page is made;
    // showAwardsList() sees to that.
    bool init(const CrusadeData& data) {
        AwardLayer::init("crusade_award", "str_crusade_award", MyProtocal::kHideAward, data.getAwards());
        addText("rules", data.getRuleStr(), 18, Align::Center)->setColor({110, 0, 0});
        return true;
    }
};

/// "01:59:59" until that second of the server's clock; it stops at nought.
std::string timeUntil(std::int64_t moment) {
    // Measured by the server's clock, not the device's. Ten seconds after the moment the
    // difference is -10, which becomes 0.
    return StringUtil::toClock(std::max(toInt(moment - GameNet::instance().serverTime()), 0));
}

}  // namespace

void openMonsterCrusade() {
    openDialog<MonsterCrusade>(CrusadeManager::SharedManager().getCrusadeData());
}

bool MonsterCrusade::init(std::shared_ptr<CrusadeData> data) {
    if (!CloseButtonDialog::init("ui_monster_crusade.json", "str_monster_crusade")) return false;
    m_data = std::move(data);
    addBoss();
    addOwnPanel();
    addRanking();
    // The opener sits in its own widget, so that showAward() can hide it while the table is open.
    addButton(widget("awards_btn"), AwardLayer::createOpener({this, &MonsterCrusade::showAwardsList}));

    // The return button of the awards page posts this event; the page does not remove itself.
    listen(MyProtocal::kHideAward, {this, &MonsterCrusade::onHideAwardLayer});
    scheduleUpdate();
    return true;
}

// The name, the number of challengers and the time start out empty: curCrusade() and
// showCountdown() write them, so these widgets must exist before either runs.
void MonsterCrusade::addBoss() {
    setBackground("cur_crusade_board", image_ui_board_background_deep);
    setBackground("boss_board", image_ui_savelineup_board);
    m_boss =
        put("monster_head", ClassAvatar::create(ClassAvatar::kBig, widget("monster_head")->getContentSize()));
    m_bossName = addLabel("cur_crusade_title", "", 28, Align::Left);
    m_bossName->setColor(Colors::kInk);
    m_challengers = addLabel("challenge_num", "", 18, Align::Left);
    addLabel("crusade_time_text", LOC_STR("str_remaining_time"), 20, Align::Left);
    m_timeLeft = addLabel("crusade_time_content", "", 20, Align::Left);
    m_timeLeft->setColor(Colors::kInk);
    m_life = ScoreBar::addTo(widget("process_bard"), image_ui_process_small_red);
}

// Makes the widgets of both states at once, the fight and the wait for it. A change of state then
// only switches which of them is visible, in myCrusade().
void MonsterCrusade::addOwnPanel() {
    setBackground("my_crusade", image_ui_board_background_deep);
    setBackground("my_board", image_ui_savelineup_board);

    setBackground("my_crusadeboard1", image_ui_forge_showbaord);
    addLabel("crusade_contribution", LOC_STR("str_combat_contribution"), 20, Align::Left)
        ->setColor(Colors::kInk);
    m_score = addLabel("contribution_num", "", 20, Align::Right);
    addLabel("crusade_count", LOC_STR("str_challenge_event"), 20, Align::Left)->setColor(Colors::kInk);
    m_attempts = addLabel("crusade_proportion", "", 20, Align::Right);
    m_challenge = addTextButton("crusade_btn", "str_challenge", {this, &MonsterCrusade::challengeRequest},
                                RectTextButton::kLarge);

    setBackground("waiting", image_ui_forge_showbaord);
    addLabel("waiting_text", LOC_STR("str_war_in_the_countdown"), 24);
    m_timeToStart = addLabel("waiting_time", "", 32);
    m_timeToStart->setColor(Colors::kInk);
}

void MonsterCrusade::addRanking() {
    setBackground("crusade_ranking", image_ui_board_background_deep);
    setBackground("titleboard", image_ui_dailytasks_board);
    setBackground("Ranking_Title", image_campbuilding_back);
    m_rankingTitle = addLabel("Ranking_Title", "", 20);
    m_ranking = MonsterCrusadeList::addTo(
        widget("ranking_list"), {.layout = MonsterCrusadeItem::kLayout, .pitch = 1.1f, .reused = true});
    // A tap on a row asks the server for that player's hero.
    m_ranking->setOnTap({this, &MonsterCrusade::askForHero});
}

// --- What is shown ---

bool MonsterCrusade::isFightOn() const {
    // Asked of the data at each call; the dialog keeps no copy of the state that could fall
    // behind.
    return m_data->getState() == kFightIsOn;
}

// The visibility of "running" serves as the memory of the state last drawn. When it differs from
// the present state, everything is refreshed, and myCrusade() sets it right, so the next frame
// needs only the countdown again.
void MonsterCrusade::update(float /*seconds*/) {
    // The fight can begin by the clock alone.
    isFightOn() == widget("running")->isVisible() ? showCountdown() : refresh();
}

void MonsterCrusade::refresh() {
    curCrusade();
    myCrusade();
    showRanking();
    showCountdown();
}

void MonsterCrusade::curCrusade() {
    m_boss->setClassType(ClassType::Get(m_data->getBossType()));
    m_bossName->setString(m_data->getBossName());
    m_challengers->setString(
        HString::format("%s:%d", LOC_STR("str_number_of_challenges"), m_data->getChallengeNum()));
    // The number of challengers stays hidden until it reaches the configured count; the count
    // itself is enough.
    m_challengers->setVisible(m_data->getChallengeNum() >= ParamsConfig::bosschall_count);
    widget("crusade_time")->setVisible(isFightOn());
    // The life bar is set in both states, while the remaining time above is for a running fight
    // alone.
    m_life->setValue(m_data->getCurHp(), m_data->getMaxHp());
}

void MonsterCrusade::myCrusade() {
    widget("running")->setVisible(isFightOn());
    widget("waiting")->setVisible(!isFightOn());
    m_score->setString(std::to_string(m_data->getMyScore()));
    m_attempts->setString(HString::format("%d/%d", m_data->getMyNum(), m_data->getMaxNum()));
}

void MonsterCrusade::showRanking() {
    // Outside a fight the same list is titled as the ranking of the last one.
    m_rankingTitle->setStringByKey(isFightOn() ? "str_crusade_ranking" : "str_the_last_time_the_boss_list");
    std::vector<MonsterCrusadeItem::Entry> entries;
    // The place comes from the order of the data: the size is read before the entry is added, so
    // the first gets 1 and the third gets 3. Nothing is sorted here.
    for (const CrusadeData::Rank& rank : m_data->getPlayerRank())
        entries.push_back({.place = static_cast<int>(entries.size()) + 1, .rank = rank});
    m_ranking->updateData(std::move(entries));
}

void MonsterCrusade::showCountdown() {
    // Each state has its own label and its own moment: the end of a running fight, or the start of
    // the next.
    MyLabel* label = isFightOn() ? m_timeLeft : m_timeToStart;
    const std::string time = timeUntil(isFightOn() ? m_data->getEndTime() : m_data->getStartTime());
    // This runs in each frame, but the text changes only about once a second, so the label is left
    // alone in between.
    if (time != label->getString()) label->setString(time);
}

// --- The fight ---

void MonsterCrusade::challengeRequest() {
    // With 2 of 3 attempts used the request goes out; with 3 of 3 the player only gets a message.
    // The number used is not raised here, but read from the data.
    if (m_data->getMyNum() < m_data->getMaxNum()) {
        UIHelper::showFailure(
            request(Requests::kShowBoss, Json::Value(), &MonsterCrusade::prepareFightCallback));
    } else {
        // The "0" can be fixed, since this branch is reached only when no attempt is left.
        ToastBox::show(UIHelper::getString(LOC_STR("str_remaining_num"), LOC_STR("str_challenge"), "0"));
    }
}

void MonsterCrusade::prepareFightCallback(NetResponse* reply) {
    // The server's reply describes the fight and is passed on whole.
    Fights::startWorldBoss(reply->json);
}

// --- Heroes and awards ---

void MonsterCrusade::askForHero(const MonsterCrusadeItem::Entry& entry) {
    // The row carries the ranked user, whose id names the hero to describe; the user must not be
    // null.
    request(Requests::kDescribeHero, RankHeroInfo::askFor(entry.rank.user->getUid()),
            &MonsterCrusade::onOpenPvpHeroInfo);
}

void MonsterCrusade::onOpenPvpHeroInfo(NetResponse* reply) {
    RankHeroInfo::show(reply->json);
}

void MonsterCrusade::showAwardsList() {
    // Awards that were loaded once stay in the shared data, so opening the table again needs no
    // request. An empty table counts as not loaded and is asked for again.
    if (!m_data->getAwards().empty()) return showAward();
    request(Requests::kListBossAwards,
            JsonBuilder().set("lan", DataManager::SharedManager().getClientLan()).build(),
            &MonsterCrusade::showAwardsNetCallBack);
}

void MonsterCrusade::showAwardsNetCallBack(NetResponse* reply) {
    // Stored before the page is made, because the page reads its awards from m_data.
    m_data->awardsFromJson(reply->json);
    showAward();
}

void MonsterCrusade::showAward() {
    // The button is hidden while the table is open, and comes back in onHideAwardLayer().
    widget("awards_btn")->setVisible(false);
    put("awards", engine::make<CrusadeAwardLayer>(*m_data));
}

void MonsterCrusade::onHideAwardLayer() {
    // Empties the whole widget, so nothing but the awards page should be put in it.
    widget("awards")->removeAllChildren();
    widget("awards_btn")->setVisible(true);
}
