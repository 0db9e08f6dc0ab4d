/*
 * Fills the portraits of an enemy's army and explains a class when its portrait is tapped.
 */
#include "Classes/map/layer/EnemyList.h"

#include "assets/catalogue.h"
#include "Classes/configs/ClassType.h"
#include "Classes/ui/ClassAvatar.h"
#include "Classes/ui/ToastBox.h"
#include "Classes/utils/CCLocalizedString.h"
#include "Classes/utils/HString.h"

bool EnemyItem::init() {
    setRootLayout(kLayout);
    m_avatar = put("item", ClassAvatar::create(ClassAvatar::kBig));
    addPicture("description", image_subscript_bg);
    m_count = addLabel("description", "", 20);
    return true;
}

void EnemyItem::setData(const stUnitsInfo& units) {
    m_avatar->setClassType(units.type);
    // A stored level of 0 reaches the portrait as 1.
    m_avatar->setLevel(units.level + 1);
    m_count->setString(std::to_string(units.count));
}

bool EnemyList::init(engine::Size size) {
    if (!ListOf::init(size, {.layout = EnemyItem::kLayout, .pitch = 1.05f, .horizontal = true})) return false;
    setOnTap({this, &EnemyList::explain});
    return true;
}

void EnemyList::explain(const stUnitsInfo& units) {
    // The key is built from the class id: id 12 looks up "array_12". Only the first text is shown,
    // and without texts the tap does nothing, since front needs an element.
    const std::vector<std::string> texts = LOC_STR_ARRAY(HString::format("array_%d", units.type->id));
    if (!texts.empty()) ToastBox::show(texts.front());
}
