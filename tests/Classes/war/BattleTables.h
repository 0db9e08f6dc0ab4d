#pragma once

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/ClassType.h"
#include "Classes/configs/GlobalType.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/war/ClassActionManager.h"

#include <stdexcept>
#include <string>

/// Small battle tables with known numbers, to be changed before a fight begins.
///
/// Every class covers one cell, has one level and stands still. It has 1000 life and 100 mana; its blow falls
/// half a second into an attack of one second and does 10 damage. What it throws flies 10 cells a second.
class BattleTables {
public:
    BattleTables() {
        Json::Value weapons(Json::arrayValue);
        for (ClassType* type : *ClassType::s_enums) {
            if (!type->isUnit() && !type->isWall()) continue;
            Json::Value row = read(R"({"att": "at_normal", "dft": "dt_none", "c_l": [
                {"hp": 1000, "mp": 100, "ap": 10, "dp": 0, "rg_x": 0.5, "rg_y": 0.5, "mspd": 0, "aspd": 1}]})");
            row["t"] = type->id;
            kindOf(type->toUnitType()->id)["classes"].append(row);
            Json::Value weapon = read(R"({"spd": 10, "o_l": [{"x": 0, "y": 0}]})");
            weapon["t"] = type->name;
            weapons.append(weapon);
        }
        configs.loadWarConfig(m_kinds);
        configs.loadWeaponConfigs(weapons);
        configs.loadAttackDefenceConfig(read("[[1, 1, 1, 1], [1, 1, 1, 1], [1, 1, 1, 1], [1, 1, 1, 1]]"));
        configs.loadRedblueConfig(read(R"([
            {"t": 0, "v": 0.3, "cd": 10, "spd": 12}, {"t": 1, "v": 0.1, "cd": 8, "spd": 12},
            {"t": 10, "v": 0.3, "cd": 10, "spd": 12}, {"t": 11, "v": 0.1, "cd": 8, "spd": 12}])"));
        ClassActionManager::sharedManager()->load(read(R"([
            {"t": "orge_shield", "odd": 0.5, "v": "at_magic"}, {"t": "pikeman_shield", "odd": 0, "v": "at_normal"},
            {"t": "pikeman_sting", "v": 0.5}, {"t": "hackbuteer_sting", "pos": 2, "v": 0.5, "delay": 0.1}])"));
        loadSpells("[]");
        ParamsConfig::initiate({});
    }

    static Json::Value read(const std::string& text) {
        Json::Value value;
        if (!JsonUtil::parse(text, value)) throw std::invalid_argument(text);
        return value;
    }

    /// A number of a kind of units, or of all its classes.
    void change(GlobalType& kind, const char* key, double value) {
        Json::Value& row = kindOf(kind.id);
        for (Json::Value& type : row["classes"]) {
            Json::Value& level = type["c_l"][0];
            (level.isMember(key) ? level : row)[key] = value;
        }
        configs.loadWarConfig(m_kinds);
    }

    /// Rows as in "spell.conf". What they leave out is 0.
    void loadSpells(const std::string& rows) {
        Json::Value groups(Json::arrayValue);
        groups.append(read(rows));
        configs.loadSpellConfig({}, groups);
    }

    BattleConfigs& configs = *BattleConfigs::sharedConfigs();

private:
    Json::Value& kindOf(int id) {
        for (Json::Value& row : m_kinds) {
            if (row["t"] == id) return row;
        }
        Json::Value& row = m_kinds.append(read(R"({"wid": 1, "hei": 1, "ak_t": 1, "ak_timings": [0.5]})"));
        row["t"] = id;
        return row;
    }

    Json::Value m_kinds{Json::arrayValue};
};
