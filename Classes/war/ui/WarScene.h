#pragma once

#include "Classes/utils/MyScene.h"

#include <memory>
#include <set>
#include <string>
#include <vector>

class ArmyInfo;
class GlobalType;
class ResourceData;
class WarController;
class WarInfoData;

/// What the scenes of fights, replays and the guard's formation share: the atlases of those who take part,
/// the music, a faster frame, and the controller that runs the screen.
class WarScene : public MyScene {
public:
    /// Null while the scene is not on stage, and in one that has refused its battle.
    [[nodiscard]] WarController* getWarContrller() const { return m_controller.get(); }

    void onEnter() override;
    void onExit() override;
    void asyncLoadAllResource() override;
    void releaseAllResource() override;

protected:
    explicit WarScene(SceneManager::SceneType type);
    ~WarScene() override;

    // For the constructors: who is going to be seen.
    void addUnitsFromArmy(const ArmyInfo* army);
    void addOwnUnits();

    /// Adds the controller, and has it build its battle and its buttons.
    void setWarContrller(WarController* controller, std::shared_ptr<WarInfoData> record);
    /// Tells the player that there is no battle to show, and leads him back. `fault` is for the log.
    void refuse(const std::string& fault);

private:
    /// Beyond those that the scene's group always has.
    [[nodiscard]] std::vector<const ResourceData*> getAtlases() const;
    void setLoadResources();
    void goBack(int button, void* value);

    std::set<const GlobalType*> m_unitTypes;
    engine::WeakRef<WarController> m_controller;
};
