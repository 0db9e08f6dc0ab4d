#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class TypeCountData;

/// One slot of the lottery's wheel.
class PrizeItem : public MyWidgetLayer {
public:
    /// Null makes an empty one.
    [[nodiscard]] static PrizeItem* create(const TypeCountData* prize) {
        return engine::make<PrizeItem>(prize);
    }
    bool init(const TypeCountData* prize);

    /// The marker comes, and goes on.
    void select() { m_marker->setVisible(true); }
    void unselect() { m_marker->setVisible(false); }

private:
    engine::Sprite* m_marker = nullptr;
};
