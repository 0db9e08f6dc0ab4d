#pragma once

#include "Classes/ui/slots/MyItemUIGroupBase.h"

/// A place on the hero or in the army.
class WornItemUI : public MyItemUI {
public:
    bool init(MyItemUIGroupBase* group) override { return initWorn(group); }
};

/// The few fixed slots beside a grid: what the hero wears, his skills, the army's totems. A touch on a filled
/// one focuses it, and shows the board when the finger is lifted.
class WornUIGroup : public MyWidgetLayer, public MyItemUIGroupBase {
public:
    /// Three plain slots in a row.
    bool init();

    /// Shows what is worn now. The focus stays on its slot until that is empty.
    void refill();
    /// Also focuses the first filled slot when a focus is expected.
    void updateData() override;
    /// The first empty slot.
    [[nodiscard]] int checkTargetIndex(const BattleItem& item) const override;

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;

protected:
    /// What the player has in that slot; null for nothing.
    [[nodiscard]] virtual std::shared_ptr<BattleItem> getWorn(std::size_t index) const = 0;

    /// It gets the next index, and its item.
    void addSlot(const std::string& widgetName, MyItemUI* slot);
    [[nodiscard]] const std::vector<MyItemUI*>& getSlots() const { return m_slots; }
    /// The filled slot at a point of the world, or null.
    [[nodiscard]] MyItemUI* findFilledSlot(engine::Point point) const;

private:
    std::vector<MyItemUI*> m_slots;
};
