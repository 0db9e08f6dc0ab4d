/*
 * Provides the fixture and the event counter that tests of player data build on. PlayerTest
 * installs a clock that moves when told to, loads small config tables and resets the DataManager
 * singleton, and then turns its toasts into a list that a test can inspect. A test sends JSON
 * through receive() and shifts time with setServerTime(). The clock, the sync time, the tables and
 * the manager are global, so the destructor undoes what would otherwise point into a dead fixture
 * or reach the next test.
 */
#pragma once

#include "Classes/configs/BattleConfigs.h"
#include "Classes/configs/BuyExtendedConfig.h"
#include "Classes/configs/DepotConfig.h"
#include "Classes/configs/EngMaxConfig.h"
#include "Classes/configs/ParamsConfig.h"
#include "Classes/configs/RecrLvConfig.h"
#include "Classes/configs/StoreConfig.h"
#include "Classes/configs/WallConfig.h"
#include "Classes/data/DataManager.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/JsonUtil.h"
#include "engine/base/Clock.h"
#include "engine/testing/TestFolder.h"
#include "net/GameNet.h"

#include <gmock/gmock.h>
#include <random>

/// Somebody who plays, with small tables, a clock that stands still, and no server.
class PlayerTest : public testing::Test {
protected:
    // In seconds. Tests write it out as 1700000000 to place an end exactly now, one second before
    // or one after.
    static constexpr std::int64_t kNow = 1'700'000'000;

    // The clock has to be in place before setServerTime(), which relies on standing time. The body
    // of a derived fixture's constructor runs after this one, so it finds the tables loaded and
    // may load files or further tables.
    PlayerTest() {
        engine::Clock::replace(&m_clock);
        setServerTime(kNow);
        loadTables();
        data.reset();
        GameNet::instance().setSyncTime(0);
        data.showToast = [this](const std::string& text) { toasts.push_back(text); };
    }
    ~PlayerTest() override {
        data.reset();
        // The toast handler captured this fixture and must be replaced before the object is gone.
        data.showToast = [](const std::string&) {};
        GameNet::instance().setSyncTime(0);
        // Members are destroyed after this body, so m_clock is still alive while it is being
        // uninstalled.
        engine::Clock::replace(nullptr);
    }

    // A parse error fails the test but does not stop it: the caller still gets whatever document
    // there is.
    static Json::Value json(const std::string& text) {
        Json::Value document;
        EXPECT_TRUE(JsonUtil::parse(text, document)) << text;
        return document;
    }
    /// Puts nonsense somewhere into a document.
    static void mangle(Json::Value& value, std::mt19937& random) {
        // Wrong types, both limits of 32 and 64 bits, a number beyond any integer, and nested
        // values that look like real lists and tables. Each entry must be valid JSON, as json()
        // parses it.
        static const char* const junk[] = {"null",
                                           "true",
                                           "-1",
                                           "0",
                                           "2147483647",
                                           "-2147483648",
                                           "9223372036854775807",
                                           "-9223372036854775808",
                                           "1e300",
                                           "\"x\"",
                                           "[]",
                                           "{}",
                                           "[[2147483647]]",
                                           "{\"20\": 2147483647}"};
        // Scalars and empty containers have size 0 and are always replaced, which ends the
        // recursion. A filled container is replaced as a whole in about one case of four;
        // otherwise one of its parts is chosen and treated the same way.
        if (value.size() == 0 || random() % 4 == 0) {
            value = json(junk[random() % std::size(junk)]);
            return;
        }
        auto part = value.begin();
        std::advance(part, random() % value.size());
        mangle(*part, random);
    }
    /// Takes in a reply of the server.
    void receive(const std::string& userData) { data.syncData(json(userData)); }
    /// Earlier tests may have learned the time of their servers.
    void setServerTime(std::int64_t seconds) {
        // With the clock at 0, serverTime64() yields the bare offset to the server in
        // milliseconds. Subtracting it makes the server time come out right: for an offset of 250
        // and second 10 the clock is set to (10000 - 250) * 1000 = 9750000 microseconds.
        m_clock.now = 0;
        m_clock.now = (seconds * 1000 - GameNet::instance().serverTime64()) * 1000;
    }

    DataManager& data = DataManager::SharedManager();
    std::vector<std::string> toasts;

private:
    struct StandingClock : engine::Clock {
        std::int64_t microseconds() const override { return now; }
        std::int64_t now = 0;
    };

    // The tables are singletons that stay filled after a test, hence they are loaded for each one.
    // Other test files depend on these ids and numbers, such as unit 20, hero 510 and equipment
    // 22000, so a change here can break expectations there.
    static void loadTables() {
        ParamsConfig::initiate(json("[]"));
        BattleConfigs& battle = *BattleConfigs::sharedConfigs();
        battle.loadWarConfig(json(R"([
            {"t": 2, "wid": 1, "hei": 1, "classes": [{"t": 20,
             "r_l": [{"r_coin": 50, "popu": 2, "r_time": 60}, {"r_coin": 80, "popu": 3, "r_time": 60}],
             "c_l": [{"hp": 300}, {"hp": 400}]}]},
            {"t": 51, "wid": 1, "hei": 1, "classes": [{"t": 510,
             "c_l": [{"hp": 1000}, {"hp": 1100}, {"hp": 1200}, {"hp": 1300, "mp": 90, "ap": 40, "rg_x": 2}]}]}])"));
        battle.loadEquipSkinConfig(json(R"([
            {"id": 22000, "g_id": 1, "e_t": "el_weapon", "metas": [11000, 2, 11001, 1]},
            {"id": 22001, "g_id": 1, "e_t": "el_decorate"}])"));
        battle.loadSpellConfig(json("[]"), json(R"([
            [{"t": 1000}], [], [{"t": 1600, "open": [{"lv": 0}, {"lv": 5}, {"lv": 9}]}, {"t": 1601, "open": [{"lv": 6}]},
                                {"t": 1602}]])"));
        // Five tables share these rows: level 0 gives 10, level 1 gives 20 and level 2 gives 30.
        const Json::Value rows =
            json(R"([{"herolv": 0, "v": 10}, {"herolv": 1, "v": 20}, {"herolv": 2, "v": 30}])");
        DepotConfig::sharedConfigs()->fromJson(rows);
        EngMaxConfig::sharedConfigs()->fromJson(rows);
        RecrLvConfig::sharedConfigs()->fromJson(rows);
        StoreConfig::sharedConfigs()->fromJson(rows);
        WallConfig::sharedConfigs()->fromJson(rows);
        BuyExtendedConfig::sharedConfigs()->fromJson(json(R"({"popu_l": [{"popu": 5}, {"popu": 7}]})"));
    }

    StandingClock m_clock;
    engine::TestFolder m_folder;
};

/// Counts how often an event is posted.
class EventCounter : public engine::Object {
public:
    // Keeps the pointer and not a copy of the name, so the name must outlive the counter. The
    // constants passed by the tests do.
    explicit EventCounter(const char* name) : m_name(name) {
        EventUtil::addListener(this, &EventCounter::onEvent, name);
    }
    // Without this the next event of that name would reach a destroyed counter.
    ~EventCounter() override { EventUtil::removeListener(this, m_name); }
    int count = 0;

private:
    void onEvent(engine::Object* /*object*/) { ++count; }
    const char* m_name;
};
