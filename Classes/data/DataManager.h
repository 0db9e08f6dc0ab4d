#pragma once

#include "engine/base/Object.h"

#include <cstdint>
#include <functional>
#include <json/forwards.h>
#include <memory>
#include <string>

class ActivitiesData;
class ArmyData;
class BasicData;
class CampData;
class ChatDataSet;
class ClassType;
class FinanceData;
class FriendsData;
class GiftDatas;
class HeroData;
class LayoutData;
class LotteryData;
class MailData;
class MapsIdInfo;
class TaskData;
class TutorialCheckPoint;
class UserAccount;
class VisitFriendData;
struct ClassLevelConfig;
struct NetResponse;
struct RecruitLevelConfig;
struct TipMsgData;

/// What waits to be done: the numbers on tabs and buildings.
struct TodoBadges {
    int skillUpgradeBadge = 0;
    int unitUpgradeBadge = 0;
    int armTechBadge = 0;
    int labBadge = 0;  ///< the three above together
    int userTechBadge = 0;
    int forgeBadge = 0;
    int strengthenBadge = 0;
    int workshopBadge = 0;  ///< the two above together
    int pkCoinBadge = 0;
    int mysteryBadge = 0;
};

/// All that the game knows of its player, and the one way by which the server's data get there.
///
/// Screens read the player's sections and values here and follow them in `MyWidgetLayer::refresh`. They
/// change only what a reply has just confirmed: all else the server does. What ends by itself (recruitment,
/// upgrades, studies) is completed here in time, before the server tells. Main thread only.
class DataManager : public engine::Object, public TodoBadges {
public:
    [[nodiscard]] static DataManager& SharedManager();
    ~DataManager() override;

    // --- The player's data ---

    [[nodiscard]] BasicData& getOwnData() const { return *m_own; }
    [[nodiscard]] UserAccount& getUserAccount() const;
    [[nodiscard]] TaskData& getTaskData() const;
    [[nodiscard]] LayoutData& getLayoutData() const;
    [[nodiscard]] CampData& getCampData() const;
    [[nodiscard]] MapsIdInfo& getMapIdInfo() const;
    [[nodiscard]] MailData& getMailData() const;
    [[nodiscard]] ChatDataSet& getChatDataSet() const;

    // These four are the friend's while the player visits his camp.
    [[nodiscard]] HeroData& getHeroData() const;
    [[nodiscard]] FinanceData& getFinanceData() const;
    [[nodiscard]] ArmyData& getArmyData() const;
    [[nodiscard]] FriendsData& getFriendsData() const;

    /// The friend whose camp is on the screen, or null.
    [[nodiscard]] VisitFriendData* getVisitFriendData() const { return m_visited.get(); }
    void setVisitFriendData(std::shared_ptr<VisitFriendData> friendData) {
        m_visited = std::move(friendData);
    }
    /// The player leaves the friend's camp.
    void clearVisibleFriendData();

    // Lists that are not part of the player's own data
    [[nodiscard]] ActivitiesData& getActivitiesData() const;
    [[nodiscard]] GiftDatas& getGiftDatas() const;
    [[nodiscard]] LotteryData& getLotteryDatas() const;
    [[nodiscard]] TipMsgData& getTipMsgData() const { return *m_tips; }

    // --- Values of the player, never of a friend ---

    [[nodiscard]] int getUid() const;
    [[nodiscard]] const std::string& getUserName() const;
    [[nodiscard]] int getIconIndex() const;
    /// Counted from 0; -1 before the first login.
    [[nodiscard]] int getLevel() const;
    [[nodiscard]] int getXp() const;
    [[nodiscard]] int getMetal() const;
    /// Null as long as no hero has been chosen.
    [[nodiscard]] ClassType* getHeroType() const;

    [[nodiscard]] int getCoin() const;
    [[nodiscard]] int getZeus() const;
    [[nodiscard]] int getRuby() const;
    /// How many items with this id are in the bag.
    [[nodiscard]] int getPropCount(int id) const;
    [[nodiscard]] bool isAffordable(int coin, int zeus) const;

    [[nodiscard]] int getPopulation() const;
    [[nodiscard]] int getPopulationMax() const;
    /// Negative when the camp is overfull.
    [[nodiscard]] int getPopulationLeft() const { return getPopulationMax() - getPopulation(); }
    [[nodiscard]] int getWallHp() const;
    [[nodiscard]] int getEngLimit() const;
    /// How many more coins the storehouse takes; the friend's during a visit.
    [[nodiscard]] int getCointLimitRest() const;

    /// Null when the server names one that this client does not know.
    [[nodiscard]] TutorialCheckPoint* getTutorialCheckPoint() const;
    void setTutorialCheckPoint(const TutorialCheckPoint* checkPoint);
    [[nodiscard]] bool isTutorialDone() const;

    // --- Rules ---

    /// Whether the barracks are good enough for the class. `heroType` is the hero's index.
    [[nodiscard]] bool isUnitOpen(int heroType, const ClassType* type) const;
    [[nodiscard]] bool unitCanUpgrade(ClassType* type) const;
    [[nodiscard]] bool skillCanUpgrade(int skillId) const;
    /// The class at the level that its units now have; null for a class without such a row.
    [[nodiscard]] const ClassLevelConfig* getClassLevelConfig(ClassType* type) const;
    [[nodiscard]] const RecruitLevelConfig* getRecruitLevelConfig(ClassType* type) const;

    /// Counts the badges again. Done after every update; the first levels have none.
    void freshTodoData();

    // --- Login and updates from the server ---

    /// While logged in, the timers run and the data are synced from time to time.
    [[nodiscard]] bool getIsLogined() const { return m_isLogined; }
    void setIsLogined(bool logined);
    /// Forgets the player: the login board opens.
    void reset();

    /// Asks the server for all that has changed.
    void requestSync();
    /// The server may have done what nobody knows of: asks for all that it can have changed, also the union,
    /// the offers, the rivals and the host.
    void catchUp();
    void syncData(NetResponse* reply);
    /// Takes in the "userdata" of a reply and tells the screens.
    void syncData(const Json::Value& userData);
    /// The same without telling; `fromNet` is false for the data that this device has kept.
    void initiate(const Json::Value& userData, bool fromNet);
    void syncActivitiesData();
    void syncGiftDatas();

    /// A friend has come or gone, or become one.
    void friendStateChange(int uid, int state);
    /// `store` also writes the chat to its file, `isNew` counts the message as unread.
    void chatMessage(const Json::Value& message, bool store, bool isNew);

    // --- Odds and ends ---

    /// The language of the player's device: "en", "cn", "tw", ...
    [[nodiscard]] const std::string& getClientLan() const { return m_clientLan; }
    void setClientLan(const std::string& language) { m_clientLan = language; }
    /// Whether the task that the player follows shows him the way.
    [[nodiscard]] bool getGuideTaskBtn() const { return m_guideTaskBtn; }
    void setGuideTaskBtn(bool shown) { m_guideTaskBtn = shown; }

    /// Shows a short text over whatever is on the screen. Set by the screens.
    std::function<void(const std::string& text)> showToast = [](const std::string&) {};

    void update(float seconds) override;

private:
    DataManager();
    /// The friend's data during a visit, else the player's.
    [[nodiscard]] BasicData& getDataOnShow() const;
    /// An account that the game made for the player has got a password of his own.
    void rememberOwnPassword();
    void syncWhenDue();
    /// Asks for what ends with the day. By the server's clock: ours may be ahead.
    void beginDay();
    /// Asks again for the arena's opponents, if he has seen any: a new day forgets whom he has beaten.
    void syncRivals();
    void countHeroBadges();
    void countTechBadges();
    void countWorkshopBadges();
    void countMysteryBadge();
    void onUpdateCallingUnits(engine::Object*);
    void onTaskDone(engine::Object*);
    void onActivities(NetResponse* reply);
    void onGifts(NetResponse* reply);
    void onRivals(NetResponse* reply);
    void onVisit(NetResponse* reply);

    std::string m_clientLan = "en";
    std::unique_ptr<BasicData> m_own;
    std::shared_ptr<VisitFriendData> m_visited;
    std::unique_ptr<ActivitiesData> m_activities;
    std::unique_ptr<GiftDatas> m_gifts;
    std::unique_ptr<LotteryData> m_lottery;
    std::unique_ptr<TipMsgData> m_tips;
    bool m_isLogined = false;
    bool m_guideTaskBtn = false;
    /// The defence reports that come next are news: they were not in the data that this device has kept.
    bool m_needNewlyDefenceData = false;
    float m_syncTimer = 0;
    /// Server second of the next change of day; 0 when none is known.
    std::int64_t m_nextDay = 0;
    /// The last one that was asked for. The server names it again while its clock is behind ours.
    std::int64_t m_syncedDay = 0;
};
