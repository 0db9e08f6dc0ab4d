/*
 * Shows the arena ranking on the left and the rules and the player's own standing on the right,
 * all read from PvPRankListData while init() runs. A tap on a row asks the server about that
 * player and opens the answer in RankHeroInfo. The reward table is fetched on demand, kept in
 * m_awards, and laid over the ranking, after which the handler given to init() is told.
 */
#include "Classes/camp/ui/pvp_ranklist/PvPRankLayer.h"

#include "assets/catalogue.h"
#include "Classes/camp/ui/pvp_ranklist/AwardLayer.h"
#include "Classes/camp/ui/pvp_ranklist/PvPRankBoard.h"
#include "Classes/camp/ui/pvp_ranklist/PvpRulesLayer.h"
#include "Classes/camp/ui/pvp_ranklist/RankHeroInfo.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/UserAccount.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/controls/MyNumber.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>

namespace {

using PvPRankList = ListOf<PvPRankBoard, PvPRankItem>;

// Passes kHidePvpAward to its base. PvpDiag listens for that message and answers it by uncovering
// the ranking and setting its corner buttons again.
class PvpRankListAwardLayer : public AwardLayer {
public:
    bool init(const std::vector<stReward>& awards) {
        return AwardLayer::init("pvp_ranklist_awradlayer", "str_pvp_rankings_reward",
                                MyProtocal::kHidePvpAward, awards);
    }
};

const PvPRankListData& ranking() {
    return PvPRankListData::getInstance();
}

}  // namespace

std::string PvPRankLayer::describeRank(int rank, int wins) {
    // A rank of 7 gives "TOP-7". With -1 the wins decide: 0 wins give str_no_rank, 3 wins give
    // str_not_in_rank.
    if (rank != -1) return "TOP-" + std::to_string(rank);
    return LOC_STR(wins < 1 ? "str_no_rank" : "str_not_in_rank");
}

bool PvPRankLayer::init(Handler awardsShown) {
    MyWidgetLayer::init("ranking_list_dialog");
    // Stored for showAward(), which calls it without a check, so create() needs a handler that can
    // be called.
    m_awardsShown = std::move(awardsShown);
    addRanking();
    addRules();
    setMyRankData();
    return true;
}

void PvPRankLayer::addRanking() {
    setBackground("left_back", image_ui_board_background_deep, {30, 30, 2, 2});
    const std::vector<PvPRankItem>& all = ranking().getRankListData();
    // The configured count is limited to what there is: 50 configured and 30 players give 30, and
    // a negative count gives 0. Without this the end iterator below could leave the vector.
    // std::ssize is signed, which keeps the comparison with a negative count correct.
    const auto shown = std::clamp<std::ptrdiff_t>(ParamsConfig::pvp_rankcount, 0, std::ssize(all));
    // The rows are reused while scrolling, which works because PvPRankBoard::setData() replaces
    // everything that depends on the player.
    PvPRankList* list = PvPRankList::addTo(widget("rank_list"),
                                           {.layout = PvPRankBoard::kLayout, .pitch = 1.1f, .reused = true});
    list->setData({all.begin(), all.begin() + shown});
    list->setOnTap({this, &PvPRankLayer::askForHero});
}

void PvPRankLayer::addRules() {
    addColumn("right_back", "rule_back");
    addBanner("rules_title", "str_illustration");
    setBackground("caption_bg", image_ui_forge_showbaord);
    // The same paragraph builder as on the challenge rules page, here in size 18 instead of 22.
    PvpRulesLayer::captionInit(widget("caption"), ranking().getPvpRuleData(), 18);
}

void PvPRankLayer::setMyRankData() {
    setBackground("myrank_back", image_ui_savelineup_board);
    addBanner("my_rank_title", "str_my_rank");
    setBackground("my_rank_bg", image_ui_forge_showbaord);
    addLabel("my_rank_label", describeRank(ranking().getMyRank(), ranking().getMyWins()), 28);
    addPicture("medal_icon", image_ui_item_102);
    addNumber("medal_label", 28, Align::Left)->setNumber(ranking().getMyMedal());
    addPicture("wins_icon", image_pvp_wins);
    addNumber("wins_label", 28, Align::Left)->setNumber(ranking().getMyWins());

    const int most = DataManager::SharedManager().getUserAccount().getMaxMetal();
    addLabel("historymedal", LOC_STR("str_history_edal") + ":", 20, Align::Right)->setColor(Colors::kInk);
    addLabel("historymedal_num", std::to_string(most), 20, Align::Left);
}

void PvPRankLayer::askForHero(const PvPRankItem& player) {
    request(Requests::kDescribeHero, RankHeroInfo::askFor(static_cast<int>(player.getUid())),
            &PvPRankLayer::onOpenPvpHeroInfo);
}

void PvPRankLayer::onOpenPvpHeroInfo(NetResponse* reply) {
    RankHeroInfo::show(reply->json);
}

void PvPRankLayer::showAwardsList() {
    // A table that has arrived once is shown again without a request. An empty one counts as not
    // fetched, so the next press asks again.
    if (!m_awards.empty()) return showAward();
    request(Requests::kListRankAwards, AwardLayer::askForTable(), &PvPRankLayer::showAwardsNetCallBack);
}

void PvPRankLayer::showAwardsNetCallBack(NetResponse* reply) {
    // The table must be stored before showAward(), which builds the layer from m_awards.
    m_awards = stReward::listFromJson(JsonUtil::member(reply->json, "l"));
    showAward();
}

void PvPRankLayer::showAward() {
    cover("rank_list", engine::make<PvpRankListAwardLayer>(m_awards));
    // Comes after cover(), so the handler finds the table already in place. PvpDiag uses it to
    // hide the awards button, which therefore stays visible while the request is under way.
    m_awardsShown(this);
}
