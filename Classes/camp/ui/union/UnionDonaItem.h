#pragma once

#include "Classes/data/AlliaDonatData.h"
#include "Classes/ui/MyWidgetLayer.h"

class ItemIcon;

/// A thing that the union asks for: how many the player has of it, and what giving them brings.
class UnionDonaItem : public MyWidgetLayer {
public:
    /// Gets the item's id.
    using Pressed = engine::Callback<void(int)>;
    static constexpr char kLayout[] = "dona_item";

    bool init(const Pressed& donate);
    void setdata(const AlliaDonatData::DonatItem& entry);

    [[nodiscard]] bool isOnIcon(engine::Point inWorld) { return UIHelper::hitTest(inWorld, widget("icon")); }

private:
    void setBtn(bool offered);

    int m_itemId = 0;
    ItemIcon* m_icon = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_count = nullptr;
    MyLabel* m_popularity = nullptr;
    RectTextButton* m_button = nullptr;
    engine::Sprite* m_tick = nullptr;
    MyLabel* m_lack = nullptr;
};
