/*
 * Merges the server's JSON into an account: a key missing from the reply leaves its field as it
 * was, so a partial reply can update a full account. VIP time and studies end by the server's
 * clock without a reply, so they are compared with it when asked for. The getters for technologies
 * first go through `updateTeck`, which books a finished study, and such changes by time alone are
 * reported through `DataChanges`.
 */
#include "Classes/data/UserAccount.h"

#include "Classes/configs/ClassType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/RecrLvConfig.h"
#include "Classes/configs/TechType.h"
#include "Classes/data/DataChanges.h"
#include "Classes/data/ServerNumbers.h"
#include "Classes/data/ServerTexts.h"
#include "Classes/utils/CCLocalizedString.h"
#include "net/GameNet.h"

#include <algorithm>

std::shared_ptr<UserAccount> UserAccount::create(const Json::Value& json) {
    auto account = std::make_shared<UserAccount>();
    account->fromJson(json, nullptr);
    return account;
}

void UserAccount::fromJson(const Json::Value& json, Json::Value* mirror) {
    const auto take = [&json](auto& field, std::string_view key) {
        field = JsonUtil::GetWithDefault(json, key, field);
    };
    take(m_uid, "uid");
    m_name = nameOf(json, "name", m_name);
    m_iconIndex = countOf(json, "icon", m_iconIndex);
    m_level = countOf(json, "level", m_level);
    take(m_status, "status");
    m_exp = experienceOf(json, m_exp);
    take(m_herotype, "herot");
    take(m_email, "email");
    m_signature = signatureOf(json, m_signature);
    take(m_loginReward, "login_rew");
    take(m_userType, "t");
    take(m_online, "ol");
    m_pvpShield = timeOf(json, "pvp_shield", m_pvpShield);
    m_loginDays = countOf(json, "keep_login", m_loginDays);
    take(m_tutorialFlag, "tutoria");
    take(m_metal, "metal");
    take(m_inviteNum, "invite_n");
    take(m_maxMetal, "metal_max");
    take(m_paid, "paid");
    m_vipTimeEnd = timeOf(json, "vip_tend", m_vipTimeEnd);
    take(m_payDaimands, "pay_m0");
    take(m_ownPasswd, "p_set");
    take(m_alliaId, "aid");
    take(m_alliaRep, "rep");
    take(m_alliaLevel, "alv");
    take(m_buildingBroken, "bldbr");
    // Has to follow the reading of the user type, and replaces whatever name was sent.
    if (isAdmin()) m_name = LOC_STR("str_commander");
    if (const Json::Value* rewards = JsonUtil::find(json, "log_rew"))
        m_logRew = JsonUtil::AsVector<int>(*rewards);
    if (const Json::Value* worn = JsonUtil::find(json, "worn")) {
        const auto names = JsonUtil::AsVector<std::string>(*worn);
        // The new list replaces the old one, so buildings that the server no longer names drop
        // out.
        m_wornBuildings = {names.begin(), names.end()};
    }
    if (const Json::Value* techs = JsonUtil::find(json, "tech")) readTechs(*techs);
    copyToMirror(json, mirror, "base");
}

// Unlike the other fields, technologies are replaced as a whole: without "upg" nothing is being
// studied, and levels that are not listed count as 0.
void UserAccount::readTechs(const Json::Value& techs) {
    m_teckUpgEnd = timeOf(techs, "tend");
    m_teckUpgName = JsonUtil::GetWithDefault<std::string>(techs, "upg", "");
    m_teckLevels.clear();
    const Json::Value& levels = JsonUtil::member(techs, "l");
    if (!levels.isObject()) return;
    for (auto level = levels.begin(); level != levels.end(); ++level)
        m_teckLevels[level.name()] = countOf(*level);
}

ClassType* UserAccount::getHeroClassType() const {
    return ClassType::getHeroClassType(m_herotype);
}

std::string UserAccount::getInviteKey() const {
    std::string key;
    // Writes the uid in base 26 with A as 0, last digit first, hence the reversal: 28 gives C,
    // then B, and so "BC". A uid of 0 gives an empty key.
    for (auto rest = static_cast<unsigned>(m_uid); rest > 0; rest /= 26)
        key += static_cast<char>('A' + rest % 26);
    std::reverse(key.begin(), key.end());
    return key;
}

bool UserAccount::isVip() const {
    // The end second itself still counts as VIP.
    return m_vipTimeEnd != 0 && m_vipTimeEnd >= GameNet::instance().serverTime();
}

void UserAccount::updateVip() {
    // `exchange` returns the state of the last call while `m_wasVip` already holds the new one. So
    // the step from VIP to none is noted, and the start of VIP is not.
    if (std::exchange(m_wasVip, isVip()) && !m_wasVip) DataChanges::note();
}

int UserAccount::getTeckLevel(const std::string& name) {
    updateTeck();
    const auto found = m_teckLevels.find(name);
    return found == m_teckLevels.end() ? 0 : found->second;
}

std::int64_t UserAccount::getTeckUpgEnd() {
    updateTeck();
    return m_teckUpgEnd;
}

const std::string& UserAccount::getTeckUpgName() {
    updateTeck();
    return m_teckUpgName;
}

void UserAccount::updateTeck() {
    if (m_teckUpgEnd == 0 || GameNet::instance().serverTime() < m_teckUpgEnd) return;
    // With the end at 0 later calls return early, so a study raises its level once. A technology
    // without an entry starts from 0 and becomes 1.
    m_teckUpgEnd = 0;
    DataChanges::note();
    if (!m_teckUpgName.empty()) ++m_teckLevels[m_teckUpgName];
    m_teckUpgName.clear();
}

int UserAccount::recrCutPercent() {
    const TechLevelData* level =
        RecrLvConfig::sharedConfigs()->getInfoByRecrLv(getTeckLevel(TechType::recr.name));
    // The two cuts are added: 10 from the level and 5 for VIP make 15. A level without a row in
    // the table adds nothing.
    return (level ? level->v : 0) + (isVip() ? ParamsConfig::vip_recr : 0);
}
