/*
 * Builds the dialog for one enemy and starts either a fight or a sweep from it. Both ways pass
 * through fight, which checks chances and energy and opens the matching offer when one is lacking.
 * A fight then closes the dialog and lets the hero finish his walk, while a sweep is a request to
 * the server whose reply brings the rewards. m_enemy is the data behind all the widgets; refresh
 * fetches it anew, and the replies change its count of fights.
 */
#include "Classes/map/layer/EnemyBoard.h"

#include "assets/catalogue.h"
#include "Classes/configs/MapItemType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/map/ground/MapGround.h"
#include "Classes/map/ground/MapInstantItemManager.h"
#include "Classes/map/layer/EnemyList.h"
#include "Classes/map/layer/MapLayer.h"
#include "Classes/map/layer/RateStars.h"
#include "Classes/map/units/MapHero.h"
#include "Classes/ui/Colors.h"
#include "Classes/ui/controls/TipsRising.h"
#include "Classes/ui/MyMessageBoxIcon.h"
#include "Classes/ui/Openers.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"
#include "Classes/worldmap/AwardsBoard.h"
#include "net/NetResponse.h"
#include "net/Requests.h"

namespace {

constexpr int kStarsToSweep = 3;
/// More chances are offered to whoever has more zeus than this, whatever they cost.
constexpr int kZeusForOffer = 10;

constexpr float kFontSize = 20;
/// Two buttons stand this share of their width to either side.
constexpr float kButtonShift = 2.0f / 3;

using DropItem = AwardsBoard;

/// What an enemy may leave behind. A tap tells what it is good for.
class DropList : public ListOf<DropItem, int> {
public:
    // Borrows the layout of EnemyItem, so a change to that layout reaches this list as well as the
    // army's.
    bool init(engine::Size size) {
        setOnTap({this, &DropList::explain});
        return ListOf::init(size, {.layout = EnemyItem::kLayout, .horizontal = true}, EnemyItem::kLayout);
    }

private:
    void explain(const int& itemId) { UIHelper::showItemToast(itemId); }
};

DataManager& player() {
    return DataManager::SharedManager();
}

}  // namespace

void openEnemyBoard(int id) {
    // An id without creep data opens nothing.
    if (auto enemy = MapPvEData::instance().getCreepInfo(id)) openDialog<EnemyBoard>(std::move(enemy));
}

bool EnemyBoard::init(std::shared_ptr<EnemyItemData> enemy) {
    // Comes before the widgets, which read their texts and lists from it.
    m_enemy = std::move(enemy);
    if (!CloseButtonDialog::init("ui_enemy_lineup.json", "str_enemy_lineup")) return false;
    setBackground("content_back", image_ui_savelineup_board);
    addCost();
    addChances();
    addLists();
    m_fight = addTextButton("begin_btn", "str_tofight", {this, &EnemyBoard::toFight}, RectTextButton::kLarge);
    // Has to come after m_fight is set, because setStars moves that button aside.
    m_enemy->getIsNPC() ? setTips() : setStars();
    return true;
}

void EnemyBoard::addCost() {
    addLabel("cost_label", LOC_STR("str_physical_exertion"), kFontSize, Align::Right)->setColor(Colors::kInk);
    addPicture("cost_eng_icon", image_bigmap_movepoint);
    addLabel("cost_eng_text", HString::format("x%d", m_enemy->getCostEnergy()), kFontSize, Align::Left);
}

void EnemyBoard::addChances() {
    addLabel("chance_text", LOC_STR("str_remaining_challenge_chance"), kFontSize, Align::Right)
        ->setColor(Colors::kInk);
    m_chances = addLabel("chance_count", "", kFontSize);
}

void EnemyBoard::addLists() {
    setBackground("units_back", image_ui_forge_showbaord);
    put("units_list", EnemyList::create(widget("units_list")->getContentSize()))
        ->setData(m_enemy->getUnitsInfo());
    addLabel("reward_title", LOC_STR("str_awards_may_be"), kFontSize, Align::Left)->setColor(Colors::kInk);
    setBackground("reward_back", image_ui_forge_showbaord);
    put("rewardlist", engine::make<DropList>(widget("rewardlist")->getContentSize()))
        ->setData(m_enemy->getDrops());
}

void EnemyBoard::setStars() {
    put("rate_star", RateStars::create())->setData(getStars());
    RectTextButton* sweep =
        addTextButton("begin_btn", "str_sweep", {this, &EnemyBoard::toSweep}, RectTextButton::kLarge);
    // Both buttons start at the place of begin_btn and part from there: at a width of 150 each
    // moves by 100, which leaves a gap of 50 between them.
    const float shift = sweep->getContentSize().width * kButtonShift;
    sweep->setPositionX(sweep->getPositionX() - shift);
    m_fight->setPositionX(m_fight->getPositionX() + shift);
}

void EnemyBoard::setTips() {
    // The title takes the place of the stars, and the fight button stays alone in the middle.
    addLabel("rate_star", LOC_STR("str_npc_title"), 24);
}

void EnemyBoard::refresh() {
    // When the map no longer knows the enemy, the old data stays, so m_enemy is never null here.
    if (auto enemy = MapPvEData::instance().getCreepInfo(m_enemy->getID())) m_enemy = std::move(enemy);
    const int most = m_enemy->getFightMax();
    // Shows what is left, not what is used: 2 fights of 5 give "3/5".
    m_chances->setString(HString::format("%d/%d", most - m_enemy->getFightedNum(), most));
}

int EnemyBoard::getStars() const {
    // The map keeps the stars won against a creep as the state of its unit.
    return MapPvEData::instance().getUnitState(m_enemy->getID());
}

Json::Value EnemyBoard::idBody() const {
    Json::Value body;
    body[SPara::kID] = m_enemy->getID();
    return body;
}

void EnemyBoard::closeCallback(engine::Object* sender) {
    CloseButtonDialog::closeCallback(sender);
    // Closing the dialog gives up the walk, so its footprints go too. There may be no ground when
    // no map is open.
    if (const MapGround* ground = MapLayer::currentGround()) ground->getInstantItemManager().clearFootPath();
}

// --- Fighting ---

bool EnemyBoard::fight() {
    // Starts no fight itself: it only clears the way, and the caller goes on when it returns true.
    const FightObstacle obstacle = findObstacle(*m_enemy);
    if (obstacle == FightObstacle::NoChances) offerChances();
    if (obstacle == FightObstacle::NoEnergy) openEnergyInsufficientDialog();
    if (obstacle != FightObstacle::None) return false;
    MapPvEData::instance().markAll(MapItemType::creep.id);
    return true;
}

void EnemyBoard::toFight() {
    if (!fight()) return;
    toFadeOut();
    // The hero has been waiting for this answer; confirming lets him go on to the enemy.
    if (const MapGround* ground = MapLayer::currentGround()) ground->getMapHero()->confirmWalk();
}

void EnemyBoard::toSweep() {
    if (player().getLevel() < ParamsConfig::sweep_start_lv) {
        // Levels are stored one lower than they are shown: a limit of 9 reads as level 10.
        ToastBox::show(HString::format(LOC_STR("str_open_level"), ParamsConfig::sweep_start_lv + 1));
    } else if (getStars() < kStarsToSweep) {
        ToastBox::show(LOC_STR("str_sweep_tips"));
    } else if (fight()) {
        // Asked last, because fight may open an offer, which would be out of place for a player
        // who cannot sweep yet.
        request(Requests::kSweep, idBody(), &EnemyBoard::sweepNetCallback);
    }
}

void EnemyBoard::sweepNetCallback(NetResponse* reply) {
    const std::vector<Reward> rewards = Reward::TryGetRegularRewards(reply->json);
    // A reply without rewards does not use up a chance.
    if (rewards.empty()) return;
    TipsRising::showRow(rewards);
    // Counted here by hand, so that the next check by fight sees the chance as used.
    m_enemy->setFightedNum(m_enemy->getFightedNum() + 1);
}

// --- More chances ---

void EnemyBoard::offerChances() {
    // Exactly kZeusForOffer is still too little: 10 gets the toast, 11 the offer.
    if (player().getZeus() <= kZeusForOffer) return ToastBox::show(LOC_STR("str_ERR_314"));
    MyMessageBoxIcon::showConfirm(LOC_STR("str_reset_more_chances"), {.zeus = m_enemy->getRecoverCost()},
                                  nullptr, {this, &EnemyBoard::chanceResetCallback});
}

void EnemyBoard::chanceResetCallback(int button, void*) {
    // Any other answer leaves everything as it was.
    if (button == BoxAnswer::kOk)
        request(Requests::kBuyMapFights, idBody(), &EnemyBoard::chanceResetNetCallback);
}

void EnemyBoard::chanceResetNetCallback(NetResponse* /*reply*/) {
    // No fights used means that all chances are back; the reply itself is not read.
    m_enemy->setFightedNum(0);
}
