/*
 * Converts a recorded fight between JSON and objects. check and fromJson read armies and inputs
 * through the same two helpers, so what is checked is what is later loaded, with old rows already
 * raised to the current version. Writing starts from getInputJson, and ToJson adds the armies,
 * names, levels and skin to it.
 */
#include "Classes/war/ReplayData.h"

#include "Classes/configs/SPara.h"
#include "Classes/war/ArmyInfo.h"
#include "Classes/war/BattleInput.h"

namespace {

using Rows = std::vector<std::vector<int>>;

constexpr char kSeed[] = "sd";
constexpr char kInputs[] = "input";
constexpr char kSkin[] = "skin";

constexpr int kCurrentVersion = 2;

/// The rows as the current version has them: units had half as many levels before.
Rows readArmy(const Json::Value& document, const char* key) {
    Rows rows = JsonUtil::getIntegerArrayArray(JsonUtil::member(document, key));
    // Rows of the current version must be returned untouched, or their levels would be doubled a
    // second time.
    if (JsonUtil::asInt(JsonUtil::member(document, SPara::kValue)) >= kCurrentVersion) return rows;
    for (std::vector<int>& row : rows) {
        // Only rows with a first number from 10 to 89 are converted: {12, 5} becomes {12, 10},
        // while {90, 5} stays. Rows with fewer than two numbers have no level to change.
        const bool isUnit = row.size() >= 2 && row[0] >= 10 && row[0] <= 89;
        // Unsigned, since others have written these numbers.
        if (isUnit) row[1] = static_cast<int>(static_cast<unsigned>(row[1]) * 2);
    }
    return rows;
}

Rows readInputs(const Json::Value& document) {
    return JsonUtil::getIntegerArrayArray(JsonUtil::member(document, kInputs));
}

}  // namespace

ReplayData::ReplayData() = default;
ReplayData::~ReplayData() = default;

// Stops at the first fault and puts the key in front of it, as in "la: no army". fromJson does not
// call this, so a document from elsewhere has to be checked before it is loaded.
std::string ReplayData::check(const Json::Value& document) {
    if (!document.isObject()) return "no document";
    for (const char* key : {SPara::kLeftArmyKey, SPara::kRightArmyKey}) {
        const Rows rows = readArmy(document, key);
        const std::string fault = rows.empty() ? "no army" : ArmyInfo::check(rows);
        if (!fault.empty()) return std::string(key) + ": " + fault;
    }
    for (const std::vector<int>& row : readInputs(document)) {
        const std::string fault = BattleInput::check(row);
        if (!fault.empty()) return std::string(kInputs) + ": " + fault;
    }
    return {};
}

void ReplayData::fromJson(const Json::Value& value, Json::Value* /*mirror*/) {
    m_seed = JsonUtil::asInt(JsonUtil::member(value, kSeed));
    m_leftArmy = std::make_shared<ArmyInfo>();
    // The current version is passed, not the document's, because readArmy has already converted
    // the rows.
    m_leftArmy->initiate(readArmy(value, SPara::kLeftArmyKey), kCurrentVersion);
    m_rightArmy = std::make_shared<ArmyInfo>();
    m_rightArmy->initiate(readArmy(value, SPara::kRightArmyKey), kCurrentVersion);
    m_leftName = JsonUtil::GetWithDefault(value, SPara::kLeftName, std::string());
    m_rightName = JsonUtil::GetWithDefault(value, SPara::kRightName, std::string());
    m_leftLevel = JsonUtil::GetWithDefault(value, SPara::kLeftLevel, 0);
    m_rightLevel = JsonUtil::GetWithDefault(value, SPara::kRightLevel, 0);
    m_bgSkin = JsonUtil::GetWithDefault(value, kSkin, std::string("common"));
    // initInputDatas appends, so without this a second load would keep the inputs of the first
    // fight.
    m_inputs.clear();
    initInputDatas(readInputs(value));
}

Json::Value ReplayData::ToJson() const {
    Json::Value document = getInputJson();
    // An army that was never set is written as an empty list, which check reports as "no army".
    JsonUtil::saveArrayArray(document, SPara::kLeftArmyKey, m_leftArmy ? m_leftArmy->getData() : Rows{});
    JsonUtil::saveArrayArray(document, SPara::kRightArmyKey, m_rightArmy ? m_rightArmy->getData() : Rows{});
    document[SPara::kLeftName] = m_leftName;
    document[SPara::kRightName] = m_rightName;
    document[SPara::kLeftLevel] = m_leftLevel;
    document[SPara::kRightLevel] = m_rightLevel;
    document[kSkin] = m_bgSkin;
    return document;
}

Json::Value ReplayData::getInputJson() const {
    Json::Value document;
    document[kSeed] = m_seed;
    // Armies in memory have current levels whatever version they were read from, so the document
    // must say so; an older number would double them at the next load.
    document[SPara::kValue] = kCurrentVersion;
    JsonUtil::saveArrayArray(document, kInputs, getInputDatas());
    return document;
}

Rows ReplayData::getInputDatas() const {
    Rows rows;
    for (const auto& input : m_inputs)
        rows.push_back(input->getData());
    return rows;
}

void ReplayData::initInputDatas(const Rows& rows) {
    for (const std::vector<int>& row : rows) {
        // A row that gives no input is left out, and the others keep their order, which the
        // playback by tick depends on.
        if (auto input = BattleInput::load(row)) m_inputs.push_back(std::move(input));
    }
}
