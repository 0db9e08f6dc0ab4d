#pragma once

#include "Classes/ui/slots/MyItemUI.h"
#include "Classes/ui/slots/MyItemUIBoard.h"

/// Slots of which one has the focus, and the board that tells of it: a second base class of the node that
/// holds them. It holds neither slots, board nor partner; each reads as null once it is gone.
class MyItemUIGroupBase {
public:
    MyItemUIGroupBase();
    virtual ~MyItemUIGroupBase();

    // --- The focus ---
    /// Shows the slot's item on the board. Null focuses none, and leaves the board as it is.
    virtual void setActiveUI(MyItemUI* slot) { activate(slot, MyItemState::kFocus); }
    /// Offers the slot as the place to drop something.
    virtual void setSwitchAbleUI(MyItemUI* slot) { activate(slot, MyItemState::kSwitchAble); }
    virtual void setActiveUIByIndex(int /*index*/) {}
    virtual void setSwitchAbleUIByIndex(int /*index*/) {}
    /// Takes the focus from the slot that has it, and then empties the board.
    virtual void unFocusAll();
    [[nodiscard]] MyItemUI* getActiveUI() const { return m_active.get(); }
    /// The next data may focus an item by themselves, as the first ones may: the page opens anew, or the
    /// focused item has gone. Otherwise the player's choice stands, also that of none.
    void expectFocus() { m_expectsFocus = true; }

    [[nodiscard]] bool isActiveUIStateOnDrift() const { return m_active && m_active->isStateOnDrift(); }
    [[nodiscard]] bool isActiveUIStateOnDragOrDrift() const {
        return isItemUIStateOnDragOrDrift(getActiveUI());
    }
    [[nodiscard]] static bool isItemUIStateOnDragOrDrift(const MyItemUI* slot) {
        return slot && slot->isStateOnDragOrDrift();
    }
    /// Whether a point of the world lies in the node.
    [[nodiscard]] static bool checkTouchUI(const engine::Node* node, engine::Point point) {
        return UIHelper::hitTest(point, node);
    }

    // --- The items ---
    /// Reads them from the player's data anew. Called after a request has changed them.
    virtual void updateData() {}
    /// Draws the same items anew.
    virtual void reloadUIData() {}
    [[nodiscard]] virtual int getDataSize() const { return 0; }
    /// Takes in the item of a slot that was dropped on it.
    virtual bool switchUI(MyItemUI* /*incoming*/) { return false; }
    /// The index of the slot that would take this item of the partner group; -1 for none.
    [[nodiscard]] virtual int checkTargetIndex(const BattleItem& /*item*/) const { return -1; }

    // --- Its company ---
    /// The bag's grid and the worn slots are each other's partner.
    [[nodiscard]] MyItemUIGroupBase* getMySwitchUIGroup() const { return m_partner.get(); }
    void setMySwitchUIGroup(MyItemUIGroupBase* partner) { m_partner = partner; }
    [[nodiscard]] MyItemUIBoard* getMyUIBoard() const { return m_board.get(); }
    void setMyUIBoard(MyItemUIBoard* board) { m_board = board; }
    [[nodiscard]] bool getIsSkillUI() const { return m_isSkillUI; }
    void setIsSkillUI(bool isSkill) { m_isSkillUI = isSkill; }

    /// Holds an action whose question is open, so that the answer finds it although slot and board have gone
    /// on to other items.
    void keepAsker(MyItemUIEx* action);

protected:
    [[nodiscard]] bool expectsFocus() const { return m_expectsFocus; }

private:
    void activate(MyItemUI* slot, MyItemState::UIState state);

    engine::WeakRef<MyItemUI> m_active;
    engine::Delegate<MyItemUIGroupBase> m_partner;
    engine::WeakRef<MyItemUIBoard> m_board;
    engine::Ref<MyItemUIEx> m_asker;
    bool m_isSkillUI = false;
    bool m_expectsFocus = true;  // until a focus is set or taken away
};
