/*
 * Reads a fight from JSON and makes the copies that carry it from one wave to the next or back to
 * the first. The base reader appends the waves and names both sides; a mode's reader calls it
 * first and then adds to or replaces what it has set. The copies for the next wave and for a retry
 * go through the virtual clone(), which keeps the mode's class, and then change the army and the
 * wave index. Formations are held by shared pointers, so a copy points to the same ones.
 */
#include "Classes/war/ui/FightInfoData.h"

#include "Classes/data/BattleLayout.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/UserAccount.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/JsonUtil.h"

void FightInfoData::fromJson(const Json::Value& value) {
    for (const Json::Value& rows : JsonUtil::member(value, "guard")) {
        // The first fault stays: with a good wave and then two bad ones, the text is that of the
        // second wave. A faulty wave is appended all the same, so the wave count matches the rows
        // of "guard".
        if (m_fault.empty()) m_fault = BattleLayout::check(rows);
        _enemyLayouts.emplace_back(std::make_shared<BattleLayout>())->fromJson(rows, nullptr);
    }
    const DataManager& player = DataManager::SharedManager();
    _leftLevel = player.getLevel();
    _leftName = player.getUserName();

    const Json::Value& boss = JsonUtil::member(value, "boss");
    _rightLevel = JsonUtil::GetWithDefault(boss, "lv", _rightLevel);
    // Without an index, or with a negative one, the name stays as it was. Index 3 looks up the
    // text "array_boss_3[0]".
    if (const int index = JsonUtil::GetWithDefault(boss, "idx", -1); index >= 0) {
        _rightName = LOC_STR("array_boss_" + std::to_string(index) + "[0]");
    }
}

std::string FightInfoData::check() const {
    // A missing wave goes before a stored fault, so a reply without "guard" gives "no enemy".
    return getCurrentEnemyLayout() ? m_fault : "no enemy";
}

std::shared_ptr<BattleLayout> FightInfoData::getCurrentEnemyLayout() const {
    return _currentIndex >= 0 && _currentIndex < getEnemyLayoutCount() ? _enemyLayouts[_currentIndex]
                                                                       : nullptr;
}

// --- Copies ---

std::unique_ptr<FightInfoData> FightInfoData::getCopy() const {
    // Field by field into the base class, whatever the mode, so a new base field that should
    // survive has to be added here; clone() takes it along by itself.
    auto copy = std::make_unique<FightInfoData>();
    copy->_fightType = _fightType;
    copy->_selfLayout = _selfLayout;
    copy->_enemyLayouts = _enemyLayouts;
    copy->_currentIndex = _currentIndex;
    copy->_attach = _attach;
    copy->m_fault = m_fault;
    return copy;
}

std::unique_ptr<FightInfoData> FightInfoData::copyForNextWave(std::shared_ptr<BattleLayout> survivors) const {
    auto copy = clone();
    // Tests this record's index, before the copy's is raised. Of three waves, the step from 0 to 1
    // keeps the full army, and the step from 1 to 2 gets it through clone().
    if (_currentIndex == 0) copy->m_firstSelfLayout = _selfLayout;
    copy->_selfLayout = std::move(survivors);
    ++copy->_currentIndex;
    return copy;
}

std::unique_ptr<FightInfoData> FightInfoData::copyForRetry() const {
    auto copy = clone();
    // In the first wave _selfLayout still is the army that the fight began with, and nothing has
    // been kept yet.
    if (_currentIndex > 0) copy->_selfLayout = m_firstSelfLayout;
    copy->_currentIndex = 0;
    return copy;
}

std::unique_ptr<FightInfoData> FightInfoData::clone() const {
    // The copy constructor is protected, so std::make_unique could not call it. A mode without its
    // own clone() ends up here and loses its class and fields.
    return std::unique_ptr<FightInfoData>(new FightInfoData(*this));
}

// --- The modes ---

void PveFightInfoData::fromJson(const Json::Value& value) {
    FightInfoData::fromJson(value);
    if (const Json::Value* own = JsonUtil::find(value, "self"))
        _selfUnits = JsonUtil::getIntegerArrayArray(*own);
    _isCritical = JsonUtil::GetWithDefault(value, "is_critical", false);
}

std::unique_ptr<FightInfoData> PveFightInfoData::clone() const {
    auto copy = std::make_unique<PveFightInfoData>(*this);
    copy->_selfUnits.clear();
    return copy;
}

PlayerFightInfoData::PlayerFightInfoData()
    : _targetAccount(std::make_shared<UserAccount>()), _targetLayout(std::make_shared<BattleLayout>()) {}

void PlayerFightInfoData::fromJson(const Json::Value& value) {
    FightInfoData::fromJson(value);
    // Shares the first wave instead of copying it. Without waves the empty layout from the
    // constructor stays, so the pointer is not null.
    if (!_enemyLayouts.empty()) _targetLayout = _enemyLayouts.front();
    if (const Json::Value* account = JsonUtil::find(JsonUtil::member(value, "target"), "base")) {
        _targetAccount->fromJson(*account, nullptr);
        // Replaces the level and name that the base reader may have taken from "boss", so this has
        // to come after it.
        _rightLevel = _targetAccount->getLevel();
        _rightName = _targetAccount->getName();
    }
}

void PvpFightInfoData::fromJson(const Json::Value& value) {
    PlayerFightInfoData::fromJson(value);
    const Json::Value* loot = JsonUtil::find(value, "canrob");
    // Without this entry the three loot fields keep their values, 0 in a new record.
    if (!loot) return;
    // The coins come either as a plain value or as element 1 of an array, whose elements 2 and 3
    // are the item and its count.
    _robCoin = JsonUtil::asInt(loot->isArray() ? JsonUtil::element(*loot, 1) : *loot);
    _robItemId = JsonUtil::asInt(JsonUtil::element(*loot, 2));
    _robItemCount = JsonUtil::asInt(JsonUtil::element(*loot, 3));
}

std::unique_ptr<FightInfoData> PvpFightInfoData::clone() const {
    return std::make_unique<PvpFightInfoData>(*this);
}

std::unique_ptr<FightInfoData> MysteryFightInfoData::clone() const {
    auto copy = std::make_unique<MysteryFightInfoData>(*this);
    copy->_tag.clear();
    return copy;
}

void TaskFightInfoData::fromJson(const Json::Value& value) {
    FightInfoData::fromJson(value);
    // The enemy is shown with the player's own level, which the base reader has just set; a level
    // from "boss" is overwritten.
    _rightLevel = _leftLevel;
}

std::unique_ptr<FightInfoData> TaskFightInfoData::clone() const {
    return std::make_unique<TaskFightInfoData>(*this);
}

void WorldBossFightInfoData::fromJson(const Json::Value& value) {
    FightInfoData::fromJson(value);
    _bossHp = JsonUtil::GetWithDefault(value, "hp", _bossHp);
}

std::unique_ptr<FightInfoData> WorldBossFightInfoData::clone() const {
    return std::make_unique<WorldBossFightInfoData>(*this);
}
