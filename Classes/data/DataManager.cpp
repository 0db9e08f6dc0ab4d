/*
 * Holds the player's data and keeps them current, from the copy on this device, from the server's
 * replies, and from what ends by itself in between. Server data enter through syncData(), which
 * lets initiate() merge them into m_own, save them and recount the badges, and then posts events
 * so that listeners read finished state. While logged in, update() advances the timers and asks
 * for a new sync when the interval or the server's day is over. m_visited redirects some getters
 * to a friend's data during a visit, so code about the player himself reads m_own. reset() must
 * run before another player's data come in.
 */
#include "Classes/data/DataManager.h"

#include "Classes/configs/ArmTechConfig.h"
#include "Classes/configs/ArmTechType.h"
#include "Classes/configs/BarrackConfig.h"
#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/EngMaxConfig.h"
#include "Classes/configs/MysteryLandConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/QualityType.h"
#include "Classes/configs/SPara.h"
#include "Classes/configs/SpellConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/TechsConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/configs/TipMsgData.h"
#include "Classes/configs/TutorialCheckPoint.h"
#include "Classes/configs/UnitLabConfig.h"
#include "Classes/configs/WallConfig.h"
#include "Classes/data/ActivitiesData.h"
#include "Classes/data/AlliaManager.h"
#include "Classes/data/ArmyData.h"
#include "Classes/data/BasicData.h"
#include "Classes/data/BestEquipData.h"
#include "Classes/data/CallingUnitManager.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/CrusadeManager.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/DropData.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/GiftDatas.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/data/HeroSpellItem.h"
#include "Classes/data/LastLayoutData.h"
#include "Classes/data/LoginData.h"
#include "Classes/data/LotteryData.h"
#include "Classes/data/MapPvEData.h"
#include "Classes/data/MysteryCacheData.h"
#include "Classes/data/PvpChallengeData.h"
#include "Classes/data/PvPRankListData.h"
#include "Classes/data/PvpReports.h"
#include "Classes/data/SaveChatData.h"
#include "Classes/data/SaveUserData.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/TechLists.h"
#include "Classes/data/UpgradingUnitManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/data/VisitFriendData.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/HString.h"
#include "Classes/utils/JsonBuilder.h"
#include "Classes/utils/MyProtocal.h"
#include "engine/stage/Director.h"
#include "guidance/Tutorial.h"
#include "login/MyAsyncRequest.h"
#include "net/GameNet.h"
#include "net/Requests.h"

#include <algorithm>
#include <utility>

// The first call constructs the manager and thereby registers its listeners and the sync hook.
DataManager& DataManager::SharedManager() {
    // Never destroyed: screens ask it until the very end.
    static auto* const manager = new DataManager;
    return *manager;
}

DataManager::DataManager()
    : m_own(std::make_unique<BasicData>()),
      m_activities(std::make_unique<ActivitiesData>()),
      m_gifts(std::make_unique<GiftDatas>()),
      m_lottery(std::make_unique<LotteryData>()),
      m_tips(std::make_unique<TipMsgData>()) {
    // Recruitment may have ended while the game was in the background, so the units are brought up
    // to date on return. No listener is removed anywhere, because the manager is never destroyed.
    EventUtil::addListener(this, &DataManager::onUpdateCallingUnits, MyProtocal::kEnterForeground);
    EventUtil::addListener(this, &DataManager::onTaskDone, MyProtocal::kTaskDone);
    // The lambda keeps a bare `this`, which relies on the manager living to the end. It goes
    // through requestSync(), so a sync asked for by the net layer restarts the timer too.
    GameNet::instance().hooks().requestSync = [this] { requestSync(); };
}

// Defined here because the header only declares the types held by unique_ptr, and deleting them
// needs their full definitions.
DataManager::~DataManager() = default;

// --- The player's data ---

BasicData& DataManager::getDataOnShow() const {
    // The one place that decides between friend and player. Whatever is built on it changes its
    // answer when a visit begins or ends, so fetch the section anew rather than keep a reference.
    return m_visited ? m_visited->getFriendBasicData() : *m_own;
}

// The player's own account, also during a visit, unlike getHeroData() and the other getters that
// follow getDataOnShow(). Fetch it again after reset(), which replaces m_own.
UserAccount& DataManager::getUserAccount() const {
    return m_own->getUserAccount();
}

TaskData& DataManager::getTaskData() const {
    return m_own->getTaskData();
}

LayoutData& DataManager::getLayoutData() const {
    return m_own->getLayoutData();
}

CampData& DataManager::getCampData() const {
    return m_own->getCampData();
}

MapsIdInfo& DataManager::getMapIdInfo() const {
    return m_own->getMapsIdInfo();
}

MailData& DataManager::getMailData() const {
    return m_own->getMailData();
}

ChatDataSet& DataManager::getChatDataSet() const {
    return m_own->getChatDataSet();
}

HeroData& DataManager::getHeroData() const {
    return getDataOnShow().getHeroData();
}

FinanceData& DataManager::getFinanceData() const {
    return getDataOnShow().getFinanceData();
}

ArmyData& DataManager::getArmyData() const {
    return getDataOnShow().getArmyData();
}

FriendsData& DataManager::getFriendsData() const {
    return getDataOnShow().getFriendsData();
}

void DataManager::clearVisibleFriendData() {
    // From here on getDataOnShow() answers with the player's data again. This gives up only our
    // share of the friend's data; another holder of the shared_ptr keeps them alive.
    m_visited.reset();
    // Until now it followed the friend's recruitment.
    CallingUnitManager::getInstance().removeAllUnCommitted();
}

ActivitiesData& DataManager::getActivitiesData() const {
    return *m_activities;
}

GiftDatas& DataManager::getGiftDatas() const {
    return *m_gifts;
}

LotteryData& DataManager::getLotteryDatas() const {
    return *m_lottery;
}

// --- Values ---

int DataManager::getUid() const {
    return getUserAccount().getUid();
}

const std::string& DataManager::getUserName() const {
    return getUserAccount().getName();
}

int DataManager::getIconIndex() const {
    return getUserAccount().getIconIndex();
}

int DataManager::getLevel() const {
    return getUserAccount().getLevel();
}

int DataManager::getXp() const {
    return getUserAccount().getExp();
}

int DataManager::getMetal() const {
    return getUserAccount().getMetal();
}

ClassType* DataManager::getHeroType() const {
    return getUserAccount().getHeroClassType();
}

// Read from m_own, since getFinanceData() would give the friend's purse during a visit. The same
// holds for the values below.
int DataManager::getCoin() const {
    return m_own->getFinanceData().getCoin();
}

int DataManager::getZeus() const {
    return m_own->getFinanceData().getZeus();
}

int DataManager::getRuby() const {
    return m_own->getFinanceData().getRuby();
}

int DataManager::getPropCount(int id) const {
    return m_own->getFinanceData().getPropCount(id);
}

bool DataManager::isAffordable(int coin, int zeus) const {
    return m_own->isAffordable(coin, zeus);
}

int DataManager::getPopulation() const {
    return m_own->getPopulation();
}

int DataManager::getPopulationMax() const {
    return m_own->getPopulationMax();
}

int DataManager::getWallHp() const {
    const int level = getUserAccount().getTeckLevel(TechType::wall.name);
    // A level without a row gives null, which counts as 0 hit points.
    const TechLevelData* wall = WallConfig::sharedConfigs()->getInfoByWallLv(level);
    return wall ? wall->v : 0;
}

int DataManager::getEngLimit() const {
    const int level = getUserAccount().getTeckLevel(TechType::eng_max.name);
    const TechLevelData* energy = EngMaxConfig::sharedConfigs()->getInfoByEngMaxLv(level);
    // The VIP extra comes on top even when the level has no row. With a row value of 100 and an
    // extra of 20, a VIP gets 120 and others 100.
    return (energy ? energy->v : 0) + (getUserAccount().isVip() ? ParamsConfig::vip_extra_eng : 0);
}

int DataManager::getCointLimitRest() const {
    // Store level and coins must come from the same camp, so both are read from the data on show.
    // With room for 5000 and 4200 coins the rest is 800; with 5600 coins it is 0, not negative.
    // The subtraction is done in 64 bits so that it cannot overflow.
    const BasicData& data = getDataOnShow();
    const int level = data.getUserAccount().getTeckLevel(TechType::store.name);
    const TechLevelData* store = StoreConfig::sharedConfigs()->getInfoByStoreLv(level);
    return toInt(
        std::max<std::int64_t>(std::int64_t{store ? store->v : 0} - data.getFinanceData().getCoin(), 0));
}

TutorialCheckPoint* DataManager::getTutorialCheckPoint() const {
    return TutorialCheckPoint::Get(getUserAccount().getTutorialFlag());
}

void DataManager::setTutorialCheckPoint(const TutorialCheckPoint* checkPoint) {
    // Null leaves the flag as it is, so an unknown checkpoint cannot wipe the player's progress.
    if (checkPoint) getUserAccount().setTutorialFlag(checkPoint->id);
}

bool DataManager::isTutorialDone() const {
    // Compares by order, not equality: a flag beyond the end also counts as done. This needs
    // checkpoint ids that grow along the tutorial.
    return getUserAccount().getTutorialFlag() >= TutorialCheckPoint::end.id;
}

// --- Rules ---

bool DataManager::isUnitOpen(int heroType, const ClassType* type) const {
    return getUserAccount().getTeckLevel(TechType::arms.name) >=
           BarrackConfig::sharedConfigs()->getBarrackLvByClassType(heroType, type);
}

bool DataManager::unitCanUpgrade(ClassType* type) const {
    const UnitLabConfig& lab = *UnitLabConfig::sharedConfigs();
    const int heroType = getUserAccount().getHerotype();
    // Taken from m_own, so a visit does not mix the friend's unit levels with the player's level.
    const int level = m_own->getArmyData().getUnitLevel(type);
    // The maximum is tested first, so the opening level is looked up only for a step that exists.
    // A unit at level 4 with a maximum of 10 is judged by what level 5 demands. Cost plays no part
    // here.
    return level < lab.getMaxLv(heroType) && getLevel() >= lab.getOpenLv(heroType, type, level + 1);
}

bool DataManager::skillCanUpgrade(int skillId) const {
    const SpellConfig* spell = BattleConfigs::sharedConfigs()->getSpellConfig(skillId);
    const int next = m_own->getHeroData().getSkillLevel(skillId) + 1;
    // Levels count from 0, so a spell with 5 levels ends at 4: from 3 the next is 4 and passes,
    // from 4 it is 5 and fails. The null test must stay first, as both other conditions use the
    // spell.
    return spell && next < spell->getLevelSize() && getLevel() >= spell->getNextOpenLevel(next);
}

const ClassLevelConfig* DataManager::getClassLevelConfig(ClassType* type) const {
    // Uses the army on show, so during a visit this is the row for the friend's unit level, while
    // unitCanUpgrade() stays with the player's.
    return BattleConfigs::sharedConfigs()->getClassLevelConfig(type, getArmyData().getUnitLevel(type));
}

const RecruitLevelConfig* DataManager::getRecruitLevelConfig(ClassType* type) const {
    return BattleConfigs::sharedConfigs()->getRecruitLevelConfig(type, getArmyData().getUnitLevel(type));
}

// --- Badges ---

void DataManager::freshTodoData() {
    constexpr int kFirstLevel = 3;
    // Returns without touching the counters, so they keep their last values; it is reset() that
    // brings them back to 0.
    if (getLevel() < kFirstLevel) return;
    countHeroBadges();
    countTechBadges();
    // The sums must follow the counts they are made of: this one needs both calls above,
    // workshopBadge needs countWorkshopBadges().
    labBadge = skillUpgradeBadge + unitUpgradeBadge + armTechBadge;
    countWorkshopBadges();
    workshopBadge = forgeBadge + strengthenBadge;
    // Only a mark that there are coins to spend, not their number.
    pkCoinBadge = m_own->getFinanceData().getPkCoin() > 0 ? 1 : 0;
    countMysteryBadge();
}

namespace {

/// How many of the list are so, as an int.
template <class List, class Condition>
int countIf(const List& list, const Condition& condition) {
    return static_cast<int>(std::count_if(list.begin(), list.end(), condition));
}

/// One of what can be done is already being done.
int withoutRunning(int count, bool running) {
    // With 3 possible upgrades and one running, 2 are left to announce. The floor at 0 matters
    // when the running one was the last and is no longer counted.
    return running ? std::max(count - 1, 0) : count;
}

/// Whether the piece of equipment can still be made better.
bool canStrengthen(const HeroEquipItem& item) {
    // Qualities are compared by address, so each must exist as one shared object. A piece without
    // a look row is not counted.
    return BattleConfigs::sharedConfigs()->getEquipLookConfig(item.getLookID()) &&
           item.getQualityType() != &QualityType::qt_brilliant;
}

/// Not only the time.
bool hasSections(const Json::Value& userData) {
    // A reply with nothing but numbers and strings, such as {"time": 5}, gives false; one with an
    // "army" object gives true. initiate() uses this to spare the screens a refresh when nothing
    // they show has come.
    return std::ranges::any_of(
        userData, [](const Json::Value& member) { return member.isObject() || member.isArray(); });
}

}  // namespace

void DataManager::countHeroBadges() {
    skillUpgradeBadge = countIf(m_own->getHeroData().getAllSkill(),
                                [this](const auto& skill) { return skillCanUpgrade(skill->getID()); });
    const int heroType = getUserAccount().getHerotype();
    // The list may hold null entries, so `type` is tested before the rules use it. A unit counts
    // only if the barracks already allow it and its next level is open.
    const int units = countIf(
        BarrackConfig::sharedConfigs()->getUnitList(heroType),
        [=, this](ClassType* type) { return type && isUnitOpen(heroType, type) && unitCanUpgrade(type); });
    unitUpgradeBadge = withoutRunning(units, m_own->getArmyData().getUpgradeData().isUpgradeing());
}

void DataManager::countTechBadges() {
    ArmyData& army = m_own->getArmyData();
    // The row found under the present level decides by its `herolv`. No row means that nothing is
    // left to study, and the tech is not counted.
    const int armTechs = countIf(TechLists::war_tech_list(), [&](const ArmTechType* tech) {
        const TechLevelData* next =
            ArmTechConfig::sharedConfigs()->getLevelData(tech->id, army.getTechLevel(tech));
        return next && next->herolv <= getLevel();
    });
    armTechBadge = withoutRunning(armTechs, army.getTechUpgEnd() > 0);

    UserAccount& account = getUserAccount();
    const int userTechs = countIf(TechLists::user_tech_list(getLevel()), [&](const TechType* tech) {
        const int level = account.getTeckLevel(tech->name);
        // Tests the maximum before asking what the next level needs: a tech at 2 with a maximum of
        // 5 is judged by the need of level 3.
        return level < TechsConfig::getMaxTechLevel(tech, getLevel(), account.getHerotype()) &&
               TechsConfig::getStudyNeedLv(tech, level + 1, account.getHerotype()) <= getLevel();
    });
    // An end time above 0 means that a study is running. This badge stands alone and is not part
    // of labBadge.
    userTechBadge = withoutRunning(userTechs, account.getTeckUpgEnd() > 0);
}

void DataManager::countWorkshopBadges() {
    const FinanceData& finance = m_own->getFinanceData();
    // Cleared first, because without a hero the count below is skipped and an old number would
    // stay.
    forgeBadge = 0;
    if (const ClassType* hero = getHeroType()) {
        forgeBadge = countIf(BattleConfigs::sharedConfigs()->getHeroEquips(hero->toUnitType()),
                             [&](const EquipLooksConfig* look) { return finance.canForge(*look); });
    }
    // Adds what the hero wears and what lies in the bag. The cast is unchecked, so getAllEquips()
    // must hold nothing but HeroEquipItem.
    strengthenBadge = countIf(m_own->getHeroData().getActiveEquips(),
                              [](const auto& worn) { return canStrengthen(*worn.second); }) +
                      countIf(*finance.getAllEquips(), [](const auto& item) {
                          return canStrengthen(static_cast<const HeroEquipItem&>(*item));
                      });
}

void DataManager::countMysteryBadge() {
    const MysteryLandConfig& land = MysteryLandConfig::_instance;
    const MysteryLandData& progress = m_own->getHeroData().getMysteryLand();
    // There must be a node after the present one: of 10 nodes, `current` 8 still leaves one, 9
    // does not.
    const bool open =
        getLevel() >= land.openLevel && progress.current + 1 < static_cast<int>(land.nodes.size());
    // The tries that are left: with failMax 3 and one failure the badge shows 2, and it never
    // drops below 0.
    mysteryBadge = open ? std::max(land.failMax - progress.failed, 0) : 0;
    // A retry in hand shows as 1 even when the land is not open or the tries are used up.
    if (mysteryBadge == 0 && progress.retryN > 0) mysteryBadge = 1;
}

// --- Login and updates ---

void DataManager::setIsLogined(bool logined) {
    // The flag and the scheduled call go together; update() tests the flag as well. Set it only
    // through here, or the timers would not follow.
    m_isLogined = logined;
    engine::Scheduler& scheduler = engine::Director::shared().getScheduler();
    if (logined) {
        scheduler.schedule(this, &DataManager::update, 0);
    } else {
        scheduler.unschedule(this, &DataManager::update);
    }
}

void DataManager::reset() {
    // First, so that no timer works on data that are being thrown away below. The device's
    // language and the toast function are not the player's and survive.
    setIsLogined(false);
    m_visited.reset();
    m_own = std::make_unique<BasicData>();
    m_tips->messages.clear();
    m_guideTaskBtn = false;
    m_needNewlyDefenceData = false;
    m_syncTimer = 0;
    // With 0 the first day named after the next login counts as unknown before, so initiate() does
    // not take it for a change of day.
    m_nextDay = 0;
    m_syncedDay = 0;
    static_cast<TodoBadges&>(*this) = {};
    CallingUnitManager::getInstance().removeAllUnCommitted();
    SaveUserData::SharedUserData().reset();
    LastLayoutData::_instance.clear();
    BestEquipData::_instance.clear();

    SharedMapManager::sharedManager().clear();
    AlliaManager::SharedManager().reset();
    CrusadeManager::SharedManager().reset();
    MapPvEData::instance().reset();
    DropData::_instance.reset();
    MysteryCacheData::_instance.reset();
    MysteryCacheData::_instance = {};
    SaveChatData::SharedChatData().reset();
    PvpReports::getInstance().clear();
    PvPRankListData::getInstance().clear();
    PvpChallengeData::getInstance().clear();
    *m_activities = {};
    *m_gifts = {};
    *m_lottery = {};
}

void DataManager::update(float seconds) {
    if (!m_isLogined) return;
    // Keeps growing during a lesson, where syncWhenDue() does nothing, so an overdue sync goes out
    // as soon as the lesson ends.
    m_syncTimer += seconds;
    syncWhenDue();
    CallingUnitManager::getInstance().update();
    UpgradingUnitManager::update();
    getUserAccount().updateTeck();
    getUserAccount().updateVip();
}

void DataManager::syncWhenDue() {
    // It repeats a request whose reply was lost, and needs its button until then.
    if (Tutorial::isInLesson()) return;
    // True once for each day the server names. With m_nextDay 1000 and m_syncedDay 0, server time
    // 1001 triggers a sync and sets m_syncedDay to 1000; if the reply names 1000 again, nothing
    // more happens until the interval is over. An unknown day is 0 and never passes the first
    // test.
    const bool isDayOver = m_nextDay > m_syncedDay && m_nextDay < GameNet::instance().serverTime();
    if (isDayOver) m_syncedDay = m_nextDay;
    if (isDayOver || m_syncTimer > static_cast<float>(ParamsConfig::sync_internal)) requestSync();
}

void DataManager::requestSync() {
    // Restarted on asking, not on the answer: a lost reply is made up for after one more interval,
    // and requests do not pile up in the meantime.
    m_syncTimer = 0;
    MyAsyncRequest::getInstance().syncData();
}

void DataManager::catchUp() {
    syncGiftDatas();  // after a login the first answer brings all news, also when the sync gets none
    requestSync();
    // Id 0 means no union, and then there is nothing to ask for.
    if (getUserAccount().getAlliaID() != 0) AlliaManager::SharedManager().requestSync();
    syncRivals();
    if (m_visited) {
        // Names the host of this moment; onVisit() compares the reply with whoever is being
        // visited when it arrives.
        const int host = m_visited->getFriendBasicData().getUserAccount().getUid();
        GameNet::instance().request(Requests::kVisit, JsonBuilder().set(SPara::kPearUid, host).build(), this,
                                    &DataManager::onVisit, false);
    }
}

void DataManager::syncRivals() {
    if (PvpChallengeData::getInstance().getItems().empty()) return;
    GameNet::instance().request(Requests::kListRivals, JsonBuilder().set(SPara::kRefresh, false).build(),
                                this, &DataManager::onRivals, false);
}

void DataManager::onRivals(NetResponse* reply) {
    // Result 0 is success. A failed reply leaves the present list standing, as in onActivities()
    // and onGifts().
    if (reply->result == 0) PvpChallengeData::getInstance().fromJson(reply->json);
}

void DataManager::onVisit(NetResponse* reply) {
    const Json::Value& host = JsonUtil::member(JsonUtil::member(reply->json, "target"), "base");
    // A reply without a uid is compared as 0. If the player went from host 7 to host 9 meanwhile,
    // the late reply for 7 does not match and is dropped instead of overwriting the data of 9.
    const int uid = JsonUtil::GetWithDefault(host, "uid", 0);
    // The player may have gone on.
    if (reply->result == 0 && m_visited && m_visited->getFriendBasicData().getUserAccount().getUid() == uid)
        m_visited->fromJson(reply->json);
}

void DataManager::syncData(NetResponse* reply) {
    // A failed reply changes nothing and posts no event.
    if (reply->result == 0) syncData(reply->json);
}

void DataManager::syncData(const Json::Value& userData) {
    // Must come before the events, whose listeners read the merged data.
    initiate(userData, true);
    EventUtil::postEvent(MyProtocal::Msg_SyncData);
    if (JsonUtil::find(userData, "army")) onUpdateCallingUnits(nullptr);
}

void DataManager::initiate(const Json::Value& userData, bool fromNet) {
    SaveUserData& saved = SaveUserData::SharedUserData();
    // With the first data everything is new, and nothing worth telling.
    const bool tells = fromNet && GameNet::instance().getSyncTime() != 0;
    // This and the next three values are read before fromJson() overwrites the account and gets
    // the cache to work on. They serve to notice a new level, to put the time back, and to protect
    // the tutorial's progress.
    const int level = getLevel();
    const std::string savedTime = saved.getTimeStr();
    const int reached = getUserAccount().getTutorialFlag();
    // What the server said last, which may lag behind what the player has reached. With 5 told and
    // 7 reached, a late reply with 6 is overruled and 7 stays. A reply with 4 is below what was
    // told and is accepted, so the server can still set the player back; 8 is accepted as
    // progress.
    const int lastTold = JsonUtil::GetWithDefault(JsonUtil::member(saved.cache, "base"), "tutoria", reached);

    m_own->fromJson(userData, &saved.cache);
    // A reply that was under way when a lesson ended still tells of the one before.
    if (const int told = getUserAccount().getTutorialFlag(); told >= lastTold && told < reached)
        getUserAccount().setTutorialFlag(reached);
    if (!fromNet) m_needNewlyDefenceData = true;
    rememberOwnPassword();
    AlliaManager& alliance = AlliaManager::SharedManager();
    // `fromNet` is tested first, so kept data neither set the union's id here nor cause a request.
    if (fromNet && alliance.setAlliaID(getUserAccount().getAlliaID())) alliance.requestSync();
    if (tells && getLevel() > 0 && getLevel() != level) EventUtil::postEvent(MyProtocal::kHeroUpgrade);
    // Posted before the list is cleared, so that listeners still find the tasks in it. The
    // clearing below happens also when nothing is told, or tasks from the first data would be
    // announced with a later reply.
    if (tells && !getTaskData().getNewlyDone().empty()) EventUtil::postEvent(MyProtocal::kTaskDone);
    getTaskData().clearNewlyDone();

    if (fromNet) {
        const Json::Value* defences = JsonUtil::find(JsonUtil::member(userData, "mail"), "df");
        // The flag is taken down only when reports are really there: a reply without "df" leaves
        // it up for the next one. After that, reports no longer pass through here until kept data
        // are loaded again.
        if (defences && std::exchange(m_needNewlyDefenceData, false))
            PvpReports::getInstance().newlyDefenceFromJson(*defences);
        // Without a saved copy the server has to send the same again.
        if (!saved.save(userData)) JsonUtil::makeObject(saved.cache)["time"] = savedTime;
        // A reply without "next_day" keeps the known one. From 1000 to 87400 a new day has begun;
        // the same value again, or a first value after 0, starts nothing.
        const std::int64_t known = std::exchange(m_nextDay, timeOf(userData, "next_day", m_nextDay));
        if (known != 0 && m_nextDay > known) beginDay();
    }
    // After all merging, since the counts read level, army, purse and hero together.
    freshTodoData();
    if (hasSections(userData)) DataChanges::note();
    // Last, because `tells` above depends on the sync time still being 0 with the first data. The
    // time is read from the saved data, not the reply, so one that was put back after a failed
    // save is what the next sync starts from.
    if (JsonUtil::find(userData, "time"))
        GameNet::instance().setSyncTime(HString(saved.getTimeStr()).to<long long>());
}

void DataManager::beginDay() {
    syncActivitiesData();  // notices and sales end with the day
    syncGiftDatas();
    syncRivals();
    EventUtil::postEvent(MapPvEData::Msg_Outdated);  // enemies forget how often they were fought
}

void DataManager::rememberOwnPassword() {
    LoginGroupItem& login = LoginData::instance().getCurrent();
    const bool began = login.authType == LoginGroupItem::kChannel && login.channelType == -1;
    // Once `ownPassword` is set this returns early, so the login file is written once and not with
    // every sync.
    if (!began || login.ownPassword || !getUserAccount().getOwnPasswd()) return;
    login.ownPassword = true;
    LoginData::instance().saveFile();
}

void DataManager::syncActivitiesData() {
    GameNet::instance().request(
        Requests::kListNotices,
        JsonBuilder().set("lan", m_clientLan).set("ver", m_activities->getVer()).build(), this,
        &DataManager::onActivities, false);
}

void DataManager::onActivities(NetResponse* reply) {
    if (reply->result == 0) m_activities->syncData(reply->json);
}

void DataManager::syncGiftDatas() {
    GameNet::instance().request(Requests::kListPacks, Json::Value(Json::objectValue), this,
                                &DataManager::onGifts, false);
}

void DataManager::onGifts(NetResponse* reply) {
    if (reply->result == 0) m_gifts->fromJson(reply->json);
}

void DataManager::friendStateChange(int uid, int state) {
    // Changes m_own directly, as getFriendsData() would be the host's list during a visit. The
    // events follow the change so that listeners see the new state.
    m_own->getFriendsData().friendStateChange(uid, state);
    EventUtil::postEvent(MyProtocal::Msg_FriendOnline);
    EventUtil::postEvent(MyProtocal::kChatUpdata);
}

void DataManager::chatMessage(const Json::Value& message, bool store, bool isNew) {
    getChatDataSet().chatMessage(message, store, isNew);
}

// Works on the army on show, thus on the friend's during a visit. The units come first, then the
// manager's rebuilt data, then the event for the screens. The argument is not used, so syncData()
// may pass null.
void DataManager::onUpdateCallingUnits(engine::Object*) {
    getArmyData().updateCallingUnits();
    CallingUnitManager::getInstance().rebuldData();
    EventUtil::postEvent(MyProtocal::Msg_UpdateCallingUI);
}

void DataManager::onTaskDone(engine::Object*) {
    // The way has been shown for a task that is now done; the mark stays off until
    // setGuideTaskBtn() sets it again.
    m_guideTaskBtn = false;
}
