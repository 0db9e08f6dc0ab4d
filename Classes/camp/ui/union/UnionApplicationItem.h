#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class AlliaBasicData;
class UnionApplicationLayer;
class UnionSign;

/// A union that the player may ask to join.
class UnionApplicationItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "union_application_item";

    /// The page sends the application.
    bool init(UnionApplicationLayer* page);

    void setData(const AlliaBasicData& alliance);
    /// Shows the button, or hides it.
    void setBtnEnable(bool enabled) { m_button->setVisible(enabled); }

private:
    UnionApplicationLayer* m_page = nullptr;
    UnionSign* m_sign = nullptr;
    MyLabel* m_name = nullptr;
    MyLabel* m_members = nullptr;
    RectTextButton* m_button = nullptr;
    MyLabel* m_applying = nullptr;
    int m_unionId = 0;
};
