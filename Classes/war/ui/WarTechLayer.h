#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class BattleManager;
class WarController;

/// The arms technologies of both armies, side by side as they stand on the screen.
class WarTechLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static WarTechLayer* create(WarController* controller) {
        return engine::make<WarTechLayer>(controller);
    }
    bool init(WarController* controller);

private:
    void addSide(const BattleManager& battle, bool isOnLeft);
};
