#pragma once

#include "Classes/ui/MyWidgetLayer.h"

/// The chart of who beats whom: the three kinds of attack and armour, and then each class of the player's
/// hero between those that beat it and those that it beats.
///
/// Its button removes it and posts `MyProtocal::kHideRelation`.
class RestraintRelationshipLayer : public MyWidgetLayer {
public:
    [[nodiscard]] static RestraintRelationshipLayer* create() {
        return engine::make<RestraintRelationshipLayer>();
    }
    bool init();

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;

private:
    void goBack();
};
