#pragma once

#include "Classes/configs/Price.h"
#include "Classes/data/BattleItem.h"
#include "engine/base/Delegate.h"

#include <json/forwards.h>
#include <optional>

class MyItemUI;
class MyItemUIBoard;
class MyItemUIGroupBase;
struct NetResponse;

namespace engine {
class Node;
class Sprite;
}  // namespace engine

/// Draws an item into its slot, describes it, and does with it what the player wishes: check, question,
/// request, and the screen's refresh. Subclasses give the request numbers, bodies and prices of their kind.
///
/// It belongs to one item for good. When the slot goes on to another, a board, an open question or a request
/// that holds it still acts on this one; what has gone of the screen by then is left out.
class MyItemUIEx : public engine::Object {
public:
    /// For the item that the slot has now.
    bool init(MyItemUI* slot);

    [[nodiscard]] const BattleItem& getItem() const { return *m_item; }
    [[nodiscard]] std::string getItemName() const;
    /// Of the slot in which it lies, or lay last.
    [[nodiscard]] int getIndex() const;
    [[nodiscard]] bool isWorn() const { return m_isWorn; }
    /// Each is null when there is none, or none any more.
    [[nodiscard]] MyItemUI* getSlot() const;
    [[nodiscard]] MyItemUIGroupBase* getGroup() const { return m_group.get(); }
    [[nodiscard]] MyItemUIGroupBase* getSwitchGroup() const;
    [[nodiscard]] MyItemUIBoard* getBoard() const;

    // --- For the board ---
    /// Adds the description to the parent, which takes its size; see `ItemInfo`.
    virtual void showInfo(engine::Node* /*parent*/, MyItemUIBoard* /*board*/) {}
    /// Whether the player's level is high enough for it.
    [[nodiscard]] virtual bool achieveLevel() const { return true; }
    /// Of one piece. None: that is not offered, and asking for it does nothing.
    [[nodiscard]] virtual std::optional<Price> getBuyItemPrice() const { return {}; }
    [[nodiscard]] virtual std::optional<Price> getSellItemPrice() const { return {}; }
    [[nodiscard]] virtual std::optional<Price> getUpgradeSkillPrice() const { return {}; }

    // --- What its buttons do ---
    virtual void buyItem();
    virtual void sellItem();
    virtual void useItem();
    virtual void buySkill();
    virtual void upgradeSkill();
    virtual void sellSkill(int coin);
    /// Puts it on, when `loadCheck` allows that, and takes it off.
    virtual void load();
    virtual void unload();
    [[nodiscard]] virtual bool loadCheck() { return true; }

    // --- For the slot ---
    virtual void refreshData();
    /// Takes out of the slot what `refreshData` has put there.
    virtual void restore();
    /// The slot goes on to another item.
    void leaveSlot();
    virtual void toFocusState();
    virtual void toIdelState() {}
    [[nodiscard]] virtual engine::Sprite* createUISprite();
    /// Whether an item with a count of 0 is drawn. On at first.
    [[nodiscard]] bool getZeroShownEnable() const { return m_showsZero; }
    void setZeroShownEnable(bool shown) { m_showsZero = shown; }

protected:
    /// 0 where the kind has none.
    struct RequestNumbers {
        int buy = 0;
        int sell = 0;
        int load = 0;
        int unload = 0;
    };
    [[nodiscard]] virtual RequestNumbers getRequests() const { return {}; }

    // --- Bodies; see `UIHelper::getCurTypeStr` for the kinds of payment ---
    [[nodiscard]] virtual Json::Value packageBuyData(int payKind, int count) const;
    [[nodiscard]] virtual Json::Value packageSellData(int count) const;
    [[nodiscard]] virtual Json::Value packageLoadData() const;
    [[nodiscard]] virtual Json::Value packageUnloadData() const;
    /// The skill and the payment, unless overridden.
    [[nodiscard]] virtual Json::Value skillUpgradeData(int payKind) const;

    // --- Replies ---
    virtual void buyItemNetCallback(NetResponse* reply);
    virtual void loadCallback(NetResponse* /*reply*/) {}
    virtual void unloadCallback(NetResponse* /*reply*/) {}
    /// The index of the worn slot that would take it; -1 for none.
    [[nodiscard]] int findFreePlace() const;
    /// After putting on or taking off: both groups read their items anew, and the board hides.
    void updateGroups(bool hideBoard = true);

    /// Before every question to the player, so that the answer finds this object.
    void awaitAnswer();
    void buyItemCallback(int payKind, void* count);

private:
    void send(int command, const Json::Value& body, void (MyItemUIEx::*onReply)(NetResponse*));
    void hear(NetResponse* reply);
    /// The bag has lost the item, or some of it. Nothing stays chosen: a double tap must not take another.
    void emptyBoard();
    /// `ask` is the caller.
    void confirmSkillPrice(void (MyItemUIEx::*ask)(), void (MyItemUIEx::*onConfirmed)(int, void*));

    void sellItemLimitConfirm(int button, void* count);
    void sellItemCallback(int payKind, void* count);
    void sellItemNetCallback(NetResponse* reply);
    void useGiftConfirm(int button, void* value);
    void useNetCallback(NetResponse* reply);
    void buySkillCallback(int payKind, void* count);
    void buySkillNetCallback(NetResponse* reply);
    void upgradeSkillCallback(int payKind, void* count);
    void upgradeSkillNetCallback(NetResponse* reply);
    void sellSkillCallback(int payKind, void* count);
    void sellSkillNetCallback(NetResponse* reply);

    std::shared_ptr<const BattleItem> m_item;
    engine::WeakRef<engine::Object> m_slot;
    engine::Delegate<MyItemUIGroupBase> m_group;
    int m_lastIndex = 0;
    bool m_isWorn = false;
    bool m_showsZero = true;
    void (MyItemUIEx::*m_onReply)(NetResponse*) = nullptr;
};
