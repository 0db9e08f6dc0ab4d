#pragma once

#include "Classes/ui/MyWidgetLayer.h"

class MyItemState;

/// Tells of the cell that has the focus in a group. For items of the bag or the store see `ItemDetailBoard`.
class MyItemUIBoard : public MyWidgetLayer {
public:
    /// The cell has got the focus. Keep what it shows, not the cell: its list will reuse it.
    virtual void showItem(MyItemState* /*cell*/) {}
    /// Shows nothing: hides the two buttons, takes their handlers, and empties the widget "description".
    virtual void restore();
    /// The thing that it tells of has gone. A board that covers something makes way too.
    virtual void onItemGone() { restore(); }

    /// Null on a board that has none.
    [[nodiscard]] RectTextButton* getBtn1() const { return m_btn1; }
    [[nodiscard]] CCScaleButton* getBtn2() const { return m_btn2; }
    [[nodiscard]] bool getisShowPrice() const { return m_isShowPrice; }
    /// In a store, props tell how many of them the player has.
    [[nodiscard]] bool getisStore() const { return m_isStore; }
    [[nodiscard]] bool getisIden() const { return m_isIden; }

protected:
    RectTextButton* m_btn1 = nullptr;
    CCScaleButton* m_btn2 = nullptr;
    bool m_isShowPrice = true;
    bool m_isStore = false;
    bool m_isIden = false;
};
