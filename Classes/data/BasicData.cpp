/*
 * Owns all sections of one player's data and hands each the part of a reply that bears its key.
 * Sections whose key is absent are not touched. The getters give out references into this one
 * object, so they are valid only as long as it lives. Questions about level, room and price are
 * passed on to the section concerned.
 */
#include "Classes/data/BasicData.h"

#include "Classes/data/ArmyData.h"
#include "Classes/data/CampData.h"
#include "Classes/data/ChatDataSet.h"
#include "Classes/data/FinanceData.h"
#include "Classes/data/FriendsData.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/LayoutData.h"
#include "Classes/data/MailData.h"
#include "Classes/data/MapsIdInfo.h"
#include "Classes/data/TaskData.h"
#include "Classes/data/UserAccount.h"

// Held behind a pointer, so that the header needs only the names of the section types.
struct BasicData::Sections {
    UserAccount account;
    TaskData tasks;
    HeroData hero;
    FinanceData finance;
    // The army keeps a reference to the account. Declared after it, it is built later and
    // destroyed earlier.
    ArmyData army{account};
    MapsIdInfo maps;
    FriendsData friends;
    MailData mails;
    ChatDataSet chat;
    LayoutData layouts;
    CampData camp;
};

BasicData::BasicData() : m_sections(std::make_unique<Sections>()) {}
// Defined here because the pointer can delete `Sections` only where the type is complete.
BasicData::~BasicData() = default;

void BasicData::fromJson(const Json::Value& json, Json::Value* mirror) {
    // What this device has kept needs no second copy.
    if (mirror == &json) mirror = nullptr;
    struct Section {
        const char* key;
        JsonSerializable& data;
    };
    // The guard of the army wears what the hero does.
    const Section sections[] = {
        {"base", m_sections->account},   {"task", m_sections->tasks},      {"hero", m_sections->hero},
        {"army", m_sections->army},      {"finance", m_sections->finance}, {"maps", m_sections->maps},
        {"social", m_sections->friends}, {"mail", m_sections->mails},      {"layout", m_sections->layouts},
        {"camp", m_sections->camp},
    };
    // Goes by the order of the table, not by that of the keys in the reply.
    for (const Section& section : sections) {
        if (const Json::Value* value = JsonUtil::find(json, section.key))
            section.data.fromJson(*value, mirror);
    }
    // The time belongs to no section, so it is copied here, and only when a copy is kept.
    const Json::Value* time = JsonUtil::find(json, "time");
    if (mirror && time) JsonUtil::makeObject(*mirror)["time"] = *time;
}

// The getters are const and still give write access, as the constness of the pointer does not
// extend to what it points to.
UserAccount& BasicData::getUserAccount() const {
    return m_sections->account;
}

TaskData& BasicData::getTaskData() const {
    return m_sections->tasks;
}

HeroData& BasicData::getHeroData() const {
    return m_sections->hero;
}

FinanceData& BasicData::getFinanceData() const {
    return m_sections->finance;
}

ArmyData& BasicData::getArmyData() const {
    return m_sections->army;
}

MapsIdInfo& BasicData::getMapsIdInfo() const {
    return m_sections->maps;
}

FriendsData& BasicData::getFriendsData() const {
    return m_sections->friends;
}

MailData& BasicData::getMailData() const {
    return m_sections->mails;
}

ChatDataSet& BasicData::getChatDataSet() const {
    return m_sections->chat;
}

CampData& BasicData::getCampData() const {
    return m_sections->camp;
}

LayoutData& BasicData::getLayoutData() const {
    return m_sections->layouts;
}

int BasicData::getLevel() const {
    return m_sections->account.getLevel();
}

// More than a plain read: the count asks `getUnitLevel`, which first checks the improvement under
// way.
int BasicData::getPopulation() const {
    return m_sections->army.getPopulation();
}

int BasicData::getPopulationMax() const {
    return m_sections->army.getPopulationMax();
}

bool BasicData::isAffordable(int coin, int zeus) const {
    // Both must suffice, and an exact match does: 100 coins pay a price of 100.
    return m_sections->finance.getCoin() >= coin && m_sections->finance.getZeus() >= zeus;
}
