#pragma once

#include "Classes/data/JsonSerializable.h"

#include <memory>

class ArmyData;
class CampData;
class ChatData;
class ChatDataSet;
class FinanceData;
class FriendsData;
class HeroData;
class LayoutData;
class MailData;
class MapsIdInfo;
class TaskData;
class TutorialCheckPoint;
class UserAccount;

/// All sections of one player's data: the own player's, or those of a friend whose camp is visited.
class BasicData : public JsonSerializable {
public:
    BasicData();
    ~BasicData() override;

    /// Every section reads what the server sent of it; the others stay as they are.
    void fromJson(const Json::Value& json, Json::Value* mirror) override;

    [[nodiscard]] UserAccount& getUserAccount() const;
    [[nodiscard]] TaskData& getTaskData() const;
    [[nodiscard]] HeroData& getHeroData() const;
    [[nodiscard]] FinanceData& getFinanceData() const;
    [[nodiscard]] ArmyData& getArmyData() const;
    [[nodiscard]] MapsIdInfo& getMapsIdInfo() const;
    [[nodiscard]] FriendsData& getFriendsData() const;
    [[nodiscard]] MailData& getMailData() const;
    [[nodiscard]] ChatDataSet& getChatDataSet() const;
    [[nodiscard]] LayoutData& getLayoutData() const;
    [[nodiscard]] CampData& getCampData() const;

    [[nodiscard]] int getLevel() const;
    [[nodiscard]] int getPopulation() const;
    [[nodiscard]] int getPopulationMax() const;
    [[nodiscard]] bool isAffordable(int coin, int zeus = 0) const;

private:
    struct Sections;
    std::unique_ptr<Sections> m_sections;
};
