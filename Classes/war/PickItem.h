#pragma once

#include "Classes/war/BattleEntity.h"

/// Told when an item on the field is taken, to show it.
class PickItemListener {
public:
    virtual void onItemExecuted() = 0;

protected:
    ~PickItemListener() = default;
};

/// Something that lies on the field until it is taken or vanishes.
class PickItem : public BattleEntity {
public:
    /// Lies there with the next number of the battle.
    void start() override;
    void finish() override;
    /// Is taken.
    virtual void execute();

    /// Inputs name the item by it.
    [[nodiscard]] int getIndex() const { return m_index; }
    /// Not owned; null ends it, and so does the end of the item.
    void setPickListener(PickItemListener* listener) { m_pickListener = listener; }

private:
    int m_index = -1;
    PickItemListener* m_pickListener = nullptr;
};
