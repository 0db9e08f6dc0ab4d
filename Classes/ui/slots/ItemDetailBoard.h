#pragma once

#include "Classes/ui/slots/MyItemUIBoard.h"
#include "Classes/ui/slots/MyItemUIEx.h"

class MyScrollView;

/// The board beside a group of slots: picture, name and description of the focused item. A subclass adds
/// the buttons, and says which of them an item has.
///
///     bool PropBoard::init() {
///         ItemDetailBoard::init("prop_detail");
///         m_sell = addActionButton("sell_btn", "str_sell", &MyItemUIEx::sellItem);
///         return true;
///     }
///     void PropBoard::showButtons(MyItemUIEx& action) { m_sell->setVisible(canSell(action.getItem())); }
///
/// Its buttons act on the item that it shows, whatever has become of that item's slot.
class ItemDetailBoard : public MyItemUIBoard {
public:
    /// "prop_detail", "item_detail" (which has room for a "back_btn") or "item_detail_noicon".
    bool init(const std::string& layout);

    void refresh() override { show(m_action); }
    void showItem(MyItemState* slot) override;
    /// Forgets the item too.
    void restore() override;
    /// What it says while no item is chosen; at first, to tap one.
    void setEmptyNote(const std::string& text) { m_emptyNote->setString(text); }
    /// Of the item that is shown; null when there is none.
    [[nodiscard]] MyItemUIEx* getUIEx() const { return m_action; }

protected:
    /// All that `restore` has hidden is still hidden.
    virtual void showButtons(MyItemUIEx& /*action*/) {}

    /// A button in that widget, hidden by `restore`.
    RectTextButton* addActionButton(const std::string& name, const std::string& key,
                                    void (MyItemUIEx::*act)());
    /// Hides the node now and at every `restore`: for prices, notes and other buttons.
    template <std::derived_from<engine::Node> T>
    T* hideOnRestore(T* node) {
        node->setVisible(false);
        m_perItem.emplace_back(node);
        return node;
    }

private:
    /// Null shows nothing.
    void show(const engine::Ref<MyItemUIEx>& action);
    void addHead();
    void addDescription(const std::string& name);
    void setNameAndIcon(const BattleItem& item);

    engine::Ref<MyItemUIEx> m_action;
    MyLabel* m_name = nullptr;  // these two are null on a board without a head
    engine::Node* m_picture = nullptr;
    engine::Node* m_description = nullptr;
    MyLabel* m_emptyNote = nullptr;
    MyScrollView* m_scroll = nullptr;
    std::vector<engine::Ref<engine::Node>> m_perItem;
};
