#pragma once

#include "Classes/ui/CloseButtonDialog.h"

#include <memory>

class EnemyItemData;

/// Shows the enemy whom the player has tapped on a map, while the hero waits with his walk: the army, what it
/// may leave behind, and what a fight costs. One that was beaten with three stars can be swept.
class EnemyBoard : public CloseButtonDialog {
public:
    bool init(std::shared_ptr<EnemyItemData> enemy);
    void refresh() override;
    void closeCallback(engine::Object* sender) override;

private:
    void addCost();
    void addChances();
    void addLists();
    /// For a creep, and for a traveller, who has no stars and cannot be swept.
    void setStars();
    void setTips();

    [[nodiscard]] int getStars() const;
    /// Whether the player has a chance and the energy left; otherwise he is offered what he lacks.
    [[nodiscard]] bool fight();
    void toFight();
    void toSweep();
    void sweepNetCallback(NetResponse* reply);
    void offerChances();
    void chanceResetCallback(int button, void*);
    void chanceResetNetCallback(NetResponse* reply);
    [[nodiscard]] Json::Value idBody() const;

    std::shared_ptr<EnemyItemData> m_enemy;
    MyLabel* m_chances = nullptr;
    RectTextButton* m_fight = nullptr;
};
