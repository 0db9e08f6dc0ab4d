/*
 * Ties the hero's worn equipment to seven slots through one table. A row's position is the index
 * of its slot, and that index leads back to the name under which the hero's data keeps the piece.
 * Reading what is worn and finding the slot for a new piece both rely on this, so slots are added
 * in the table's order.
 */
#include "Classes/camp/ui/items/EquipEditUIGroup.h"

#include "assets/catalogue.h"
#include "Classes/configs/HeroItemUIType.h"
#include "Classes/data/DataManager.h"
#include "Classes/data/HeroData.h"
#include "Classes/data/HeroEquipItem.h"
#include "Classes/utils/EventUtil.h"
#include "Classes/utils/MyProtocal.h"

namespace {

struct Place {
    const char* name;  ///< in the hero's data, and after "el_" in the layout
    const ImageData* emptyIcon;
};
// `EquipItemUIEx` tells the ornaments apart by their index.
constexpr Place kPlaces[] = {
    {"decorate1", &image_et_decorate}, {"pants", &image_et_pants}, {"weapon", &image_et_weapon},
    {"decorate2", &image_et_decorate}, {"shoe", &image_et_shoe},   {"cloth", &image_et_cloth},
    {"helmet", &image_et_helmet},
};

/// A slot whose back shows what belongs into it.
class EquipEditUI : public MyItemUI {
public:
    using MyItemUI::init;
    bool init(const Place& place, MyItemUIGroupBase* group) {
        // The icon must be set before `initWorn`, as `createEmptyBack` dereferences it.
        m_emptyIcon = place.emptyIcon;
        return initWorn(group);
    }

private:
    engine::Node* createEmptyBack() override {
        engine::Node* back = MyItemUI::createEmptyBack();
        // Lets the icon fade together with the back that carries it.
        back->setCascadeOpacity(true);
        UIHelper::addNodeToCenter(back, UIHelper::createSprite(*m_emptyIcon));
        return back;
    }

    const ImageData* m_emptyIcon = nullptr;
};

}  // namespace

bool EquipEditUIGroup::init() {
    MyWidgetLayer::init("equip_edit_group");
    for (const Place& place : kPlaces)
        addSlot(std::string("el_") + place.name, engine::make<EquipEditUI>(place, this));
    return true;
}

std::shared_ptr<BattleItem> EquipEditUIGroup::getWorn(std::size_t index) const {
    return DataManager::SharedManager().getHeroData().getActiveEquip(kPlaces[index].name);
}

void EquipEditUIGroup::updateData() {
    WornUIGroup::updateData();
    EventUtil::postEvent(MyProtocal::Msg_UpdateHeroLook);
}

int EquipEditUIGroup::checkTargetIndex(const BattleItem& item) const {
    const auto* piece = dynamic_cast<const HeroEquipItem*>(&item);
    if (!piece) return -1;
    int target = -1;
    for (const MyItemUI* slot : getSlots()) {
        // A filled slot of the right type is kept as a fallback while the search goes on. With
        // `decorate1` filled, the target is first 0, then 3 for `decorate2`, whether that is free
        // or not. With both free, the search stops at 0. For a type without a slot it stays -1.
        if (HeroData::stringToType(kPlaces[slot->getIndex()].name) != piece->getUIType()) continue;
        target = slot->getIndex();
        if (slot->isEmpty()) break;
    }
    return target;
}

void EquipEditUIGroup::ccTouchEnded(engine::Touch* touch, engine::Event* event) {
    const MyItemUI* slot = findFilledSlot(touch->getLocation());
    // The null test matters: without it, a finger lifted beside the slots would match when no slot
    // is active either.
    if (slot && slot == getActiveUI()) WornUIGroup::ccTouchEnded(touch, event);
}
