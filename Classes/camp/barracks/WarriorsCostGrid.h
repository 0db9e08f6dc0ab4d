#pragma once

#include "Classes/camp/ui/army/UnitCell.h"
#include "Classes/ui/controls/ListOf.h"

class RecruitDialog;

/// A class that the barracks offer, with its price or a lock.
class WarriorCost : public UnitCell {
public:
    bool init();
    void setData(ClassType* type);
    /// A locked one never has the focus.
    void setSelected(bool selected) { UnitCell::setSelected(selected && !getIsLocked()); }
    [[nodiscard]] bool getIsLocked() const { return findWidget("lock")->isVisible(); }

private:
    MyNumber* m_price = nullptr;
};

/// All classes of the player's hero. A tap recruits one soldier, or tells why it cannot.
class WarriorsCostGrid : public ListOf<WarriorCost, ClassType*> {
public:
    /// The dialog holds it.
    bool init(RecruitDialog* dialog, engine::Size viewSize);

private:
    void choose(ClassType* const& type);
    void offerMoreRoom();
    void requestAddPopu(int payKind, void* count);

    RecruitDialog* m_dialog = nullptr;
};
