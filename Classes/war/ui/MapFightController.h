#pragma once

#include "Classes/war/ui/FightController.h"

class WarCommonResultDialog;

/// A fight against a creep or a stranger on a map, to which it leads back.
class MapFightController : public FightController {
public:
    /// The enemy's id on the map; set it before the scene changes.
    static inline int s_creepId = 0;
    static void setCreepId(int id) { s_creepId = id; }

    MapFightController();
    ~MapFightController() override;
    void setUILayout() override;
    void update(float dt) override;

protected:
    void onMsg_WarStart() override;
    Json::Value packageWarStart() override;
    Json::Value packageWarEnd() override { return packageOutcome(); }
    void requestWarEndCallback(NetResponse* reply) override;
    void showWarResultDialog() override;
    void leaveBattle() override { returnToMap(); }
    void enterMapCallback(NetResponse* reply) override;

private:
    void toWarResultDiag();

    // The words before the fight against a map's last enemy. The witch changes her shape between hers.
    void guideMapTasks();
    void showMapLines(const std::string& suffix, void (MapFightController::*onRead)(engine::Object*));
    void turntoMunro(engine::Object*);
    void turntoStep2() { showMapLines("_step2", &MapFightController::turntoWitch); }
    void turntoWitch(engine::Object*);
    void turntoStep3() { showMapLines("_step3", nullptr); }
    void transform(const char* from, const char* change, const char* to, void (MapFightController::*then)());

    engine::WeakRef<WarCommonResultDialog> m_resultDialog;
    void (MapFightController::*m_afterTransforming)() = nullptr;
};
