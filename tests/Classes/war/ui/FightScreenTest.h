#pragma once

#include "Classes/data/BattleLayout.h"
#include "Classes/data/SharedMapManager.h"
#include "Classes/utils/JsonUtil.h"
#include "Classes/utils/MyProtocal.h"
#include "Classes/war/ui/FightController.h"
#include "Classes/war/ui/FightInfoData.h"
#include "Classes/war/ui/PrepareUI.h"
#include "Classes/war/ui/WarScene.h"
#include "server/Player.h"
#include "tests/ScreenTest.h"

#include <algorithm>

/// For tests that begin on a battlefield, without the way there. The steps "place", "deploy" and "fight" go
/// on from it.
class FightScreenTest : public ScreenTest {
protected:
    using Layout = WarController::Layout;

    /// A fight without the server. `waves` is JSON: for each wave its rows [class, level, column, row].
    static std::unique_ptr<FightInfoData> makeFight(const std::string& waves) {
        auto fight = std::make_unique<FightInfoData>();
        fight->_fightType = WarInfoData::kSimulator;
        fight->fromJson(JsonUtil::GetJsonFromString("{\"guard\": " + waves + "}"));
        fight->_skinName = "forest";
        return fight;
    }
    void openFight(std::unique_ptr<FightInfoData> fight) {
        SharedMapManager::sharedManager().putValue(MyProtocal::kFightData, fight.release());
        play("scene fight");
    }
    /// The free soldiers of the camp, by class id.
    void setReserve(const std::map<int, int>& soldiers) {
        changePlayer([&](Player& player) { player.army.reserve = soldiers; });
    }

    [[nodiscard]] static SceneManager::SceneType scene() {
        return SceneManager::sharedManager().getCurrentSceneType();
    }
    [[nodiscard]] static WarController& controller() {
        return *dynamic_cast<WarScene&>(*SceneManager::sharedManager().getCurrentScene()).getWarContrller();
    }
    /// What stands on the player's grid, in ascending order.
    [[nodiscard]] static Layout placed() {
        Layout rows = controller().getLayout();
        std::ranges::sort(rows);
        return rows;
    }
    [[nodiscard]] static int onBar(ClassType& type) {
        return controller().getPrepareUI()->getDragUIManager()->getCountByClassType(&type);
    }
};
