#pragma once

#include "Classes/ui/MyWidgetLayer.h"
#include "Classes/ui/slots/MyItemState.h"
#include "engine/base/Delegate.h"

#include <memory>

class BattleItem;
class LevelUI;
class MyItemUIEx;
class MyItemUIGroupBase;

/// A square that shows one item, or is empty. Its group gives it the focus; what the player can do with the
/// item is up to its `MyItemUIEx`.
class MyItemUI : public MyWidgetLayer, public MyItemState {
public:
    MyItemUI();
    ~MyItemUI() override;
    [[nodiscard]] static MyItemUI* create(MyItemUIGroupBase* group) { return engine::make<MyItemUI>(group); }
    /// A slot of a grid. The group is not held, and may be null.
    virtual bool init(MyItemUIGroupBase* group);

    // --- The item ---
    /// Null empties it.
    void setDataContext(std::shared_ptr<BattleItem> item);
    [[nodiscard]] const std::shared_ptr<BattleItem>& getDataContext() const { return m_item; }
    [[nodiscard]] virtual bool isEmpty() const { return !m_item; }
    /// Draws the same item anew.
    void refreshUI();
    /// A new one for every item; null without one.
    [[nodiscard]] MyItemUIEx* getUIEx() const { return m_action; }

    [[nodiscard]] MyItemUIGroupBase* getParentGroup() const { return m_group.get(); }
    [[nodiscard]] int getIndex() const { return m_index; }
    void setIndex(int index) { m_index = index; }
    /// Whether it stands for a place on the hero or in the army; see `initWorn`.
    [[nodiscard]] bool isWorn() const { return m_isWorn; }
    [[nodiscard]] bool getShowBtn() const { return m_showBtn; }
    void setShowBtn(bool shown) { m_showBtn = shown; }
    /// Whether things that pile up show their count. Off at first.
    [[nodiscard]] bool getShowCount() const { return m_showCount; }
    void setShowCount(bool shown) { m_showCount = shown; }

    // --- Marks; the next item takes them away ---
    /// A lock that pulses when it can be opened. It hides the count.
    void setLocked(bool locked, bool animate);
    void setEquipSkill(bool shown);

    // --- For its `MyItemUIEx` ---
    virtual void setUIEmpty(bool empty);
    void attachUISprite();
    void detachUISprite();
    void showCount(bool shown);
    /// Null in a worn slot.
    [[nodiscard]] LevelUI* getLevelUI() const { return m_level; }
    /// The icon; null while there is none.
    [[nodiscard]] engine::Sprite* getItemTexture() const { return m_icon; }

    // --- States ---
    void toIdelState() override;
    void toFocusState() override;
    void toDragState() override;
    void toSwitchAbleState() override;

    // --- Dragging ---
    /// Its lower left corner in the world.
    [[nodiscard]] engine::Point getScreenPoint() const { return convertToWorldSpace({}); }
    /// The finger is here: the drag begins when that is far enough away.
    void dragMove(int x, int y);
    /// Lets a dragged slot drift back, and then be idle.
    void restorePos();
    /// Lets the icon of one slot fly to another, and then calls the handler with the value.
    static void restoreNormalPos(MyItemUI& moving, const MyItemUI& target, Handler arrived,
                                 engine::Object* value = nullptr);

protected:
    /// In place of `init`, for a place on the hero or in the army: it keeps its frame and its back whether it
    /// is filled or not, and shows neither count nor level.
    bool initWorn(MyItemUIGroupBase* group);
    /// What is seen of an empty slot.
    [[nodiscard]] virtual engine::Node* createEmptyBack();
    /// For the item that it has just got.
    [[nodiscard]] virtual MyItemUIEx* createItemUIEx();

private:
    void setNoItemData();
    void showFocusFrame(int z);
    void removeItemMoveTexture() { setUIState(kIdle); }

    std::shared_ptr<BattleItem> m_item;
    engine::Ref<MyItemUIEx> m_action;
    engine::Delegate<MyItemUIGroupBase> m_group;
    int m_index = 0;
    bool m_isWorn = false;
    bool m_showBtn = true;
    bool m_showCount = false;

    engine::Node* m_emptyBack = nullptr;
    engine::Sprite* m_icon = nullptr;
    LevelUI* m_level = nullptr;
    MyNumber* m_count = nullptr;
    // Most slots never have these: they are made when they are needed.
    engine::Sprite* m_lock = nullptr;
    engine::Sprite* m_equipMark = nullptr;
};
