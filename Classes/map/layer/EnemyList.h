#pragma once

#include "Classes/data/EnemyItemData.h"
#include "Classes/ui/controls/ListOf.h"
#include "Classes/ui/MyWidgetLayer.h"

class ClassAvatar;

/// Units of one class in an enemy's army: their portrait, level and number.
class EnemyItem : public MyWidgetLayer {
public:
    static constexpr char kLayout[] = "enemyItem";

    bool init();
    void setData(const stUnitsInfo& units);

private:
    ClassAvatar* m_avatar = nullptr;
    MyLabel* m_count = nullptr;
};

/// An enemy's army, side by side. A tap names a class.
class EnemyList : public ListOf<EnemyItem, stUnitsInfo> {
public:
    [[nodiscard]] static EnemyList* create(engine::Size size) { return engine::make<EnemyList>(size); }
    bool init(engine::Size size);

private:
    void explain(const stUnitsInfo& units);
};
