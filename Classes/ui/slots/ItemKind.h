#pragma once

#include "Classes/configs/ClassType.h"
#include "Classes/data/BattleItem.h"

/// Decides how a slot draws an item, and what the player can do with it.
enum class ItemKind { Equipment, Totem, Gift, Prop, Skill, Other };

[[nodiscard]] inline ItemKind kindOf(const BattleItem& item) {
    const int look = item.getLookID();
    if (look >= 20000 && look <= 33999) return ItemKind::Equipment;
    if (look >= 1000 && look <= 1999) return ItemKind::Skill;
    if (!ClassType::isProp(look)) return ItemKind::Other;
    if (ClassType::isTotem(item.getID())) return ItemKind::Totem;
    return item.getID() >= 19000 && item.getID() <= 19999 ? ItemKind::Gift : ItemKind::Prop;
}

/// What equipment is forged from and fed with; its pieces do not count.
[[nodiscard]] inline bool isMaterial(int id) {
    return id >= 11000 && id <= 11999;
}

/// A skill that every hero can learn, by its look.
[[nodiscard]] inline bool isPublicSkill(int look) {
    return look >= 1000 && look <= 1199;
}
