#pragma once

#include "Classes/ui/MyWidgetLayer.h"

#include <optional>

/// A list's cell with something that can be won on a map.
class AwardsBoard : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "map_awardboard";
    /// In place of an item's id.
    static constexpr int kTreasureBox = 0;

    /// The layout must have the widget "item".
    bool init(const std::string& layout = kLayout);
    /// Without an id it is empty.
    void setData(std::optional<int> itemId);

private:
    engine::Node* m_icon = nullptr;
};
